/*
 * Builds one icon per pool, with an order of 60 plus its type.
 */
import { both } from "../both"
import { pools } from "./pools"

export default pools.map(({ type, name, icon, view }) => ({
  id: type,
  order: 60 + type,
  icon,
  name: both(name),
  viewName: [view],
}))
