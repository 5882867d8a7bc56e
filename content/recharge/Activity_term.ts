/*
 * Builds one term per activity, with an empty task list for the last two.
 */
import { ActivityType } from "../../src/config/contract/activities"
import { goals } from "./goals"

const term = (type: ActivityType, task_list: number[] = []) => ({
  id: type * 100 + 1,
  type,
  round_range: [1, 9999],
  group_id: 1,
  task_list,
})

/**
 * The listed id is that of the group: type 4 has term 401 and group 400.
 */
export default [
  ...Object.keys(goals).map(type => term(Number(type), [Number(type) * 100])),
  term(ActivityType.LuckyCat),
  term(ActivityType.PayRebate),
]
