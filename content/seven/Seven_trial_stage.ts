/*
 * Makes one row per slingshot stage, in list order: the second stage gets id 2, template 2 and
 * opening day 2.
 */
import { stages } from "./stages"

export default stages.map(({ limit, stars }, i) => ({
  id: i + 1,
  template: [[i + 1]],
  open_day: i + 1,
  limit,
  star_step: stars,
}))
