/** The game centre, the tower game and the community rewards. */

import { goodsList, list, num, point, ref, str, table, text, tuple } from "../columns"

/** One entry of the game centre. */
export const Gamecentre = table("id", {
  id: num,
  order: num,
  icon: str,
  name: text,
  background: str,
  /** The number of steps of a video guide. */
  viewName: num,
  location: list(point),
})

/** One check-in day of the community rewards. */
export const Forum_checkin = table("id", {
  id: num,
  desc: text,
  condition: list(tuple(num, num)),
  reward: goodsList,
})

/** One community task. */
export const Forum_task = table("id", {
  id: num,
  desc: text,
  condition: list(tuple(num, num)),
  reward: goodsList,
  view: num,
})

/** One condition text. */
export const Forum_condition = table("id", {
  id: num,
  desc: text,
})

/** One round of the tower game. */
export const Towerlevel = table("id", {
  id: num,
  num: list(tuple(ref("Towermonster"), num)),
})

/** One monster type of the tower game. */
export const Towermonster = table("type", {
  type: num,
  hp: num,
  point: num,
})

/** One level of a tower upgrade. */
export const Towerdefence = table(["id", "lev"], {
  id: num,
  lev: num,
  point: num,
  num: num,
})
