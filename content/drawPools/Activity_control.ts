/*
 * Makes an activity row for each draw pool, whose type also serves as id, group and icon.
 */
import { both } from "../both"
import { pools } from "./pools"

export default pools.map(({ type, name }) => ({
  id: type,
  type,
  name: both(name),
  activity_group: type,
  main_icon: type,
  countdown: 1,
}))
