/*
 * Groups the task ids. The second group follows `levels`, so a new puzzle joins it by itself.
 */
import { levels } from "./levels"

export default [
  { id: 500201, task_list: [5002_001, 5002_002, 5002_003, 5002_004, 5002_005] },
  { id: 500401, task_list: levels.map(({ id }) => 5004_000 + id) },
]
