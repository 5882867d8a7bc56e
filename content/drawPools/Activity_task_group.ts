/*
 * Gives each pool six consecutive task ids, starting at type * 10000 + 1.
 */
import { pools } from "./pools"

const TASKS = 6

export default pools.map(({ type }) => ({
  id: type * 100 + 1,
  task_list: Array.from({ length: TASKS }, (_, i) => type * 10000 + i + 1),
}))
