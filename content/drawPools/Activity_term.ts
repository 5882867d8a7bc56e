/*
 * Gives each pool one term, whose task_list names its row in Activity_task_group.ts.
 */
import { pools } from "./pools"

export default pools.map(({ type }) => ({
  id: type * 100 + 1,
  type,
  round_range: [1, 9999],
  group_id: 1,
  task_list: [type * 100 + 1],
}))
