/*
 * Adds the terms of SevenBoss and SevenGame to those of the days. The `task_list` of SevenGame
 * holds ids of groups, not of tasks.
 */
import { ActivityType } from "../../src/config/contract/activities"
import { dayTerms } from "./days"
import { groups } from "./tasks"

export default [
  ...dayTerms,
  { id: 7201, type: ActivityType.SevenBoss, round_range: [1, 9999], group_id: 1, rank_id: 3072 },
  {
    id: 7301,
    type: ActivityType.SevenGame,
    round_range: [1, 9999],
    group_id: 1,
    task_list: groups.map(({ id }) => id),
  },
]
