/*
 * Builds one term per race. Its `task_list` holds group ids, not task ids, and is empty for guild
 * races.
 */
import { races, rankOfRace } from "./races"
import { groupsOf } from "./tasks"

export default races.map(race => ({
  id: race.type * 100 + 1,
  type: race.type,
  round_range: [1, 9999],
  group_id: 1,
  rank_id: rankOfRace(race.type),
  task_list: groupsOf(race).map(({ id }) => id),
}))
