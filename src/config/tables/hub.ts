/** The main screen and the mine of its home tab. */

import { goodsList, list, mixed, num, range, ref, str, table, text, tuple } from "../columns"

/** Icons of events and features on the main screen. */
export const Mainicon = table("id", {
  id: num,
  order: num,
  icon: str,
  name: text,
  /** [view, argument] */
  viewName: list(mixed),
  effect: str,
  /** 1: hidden while the right column is folded. */
  right_button: num,
  hide_name: num,
  hide_time: num,
  hide_mainview: num,
})

/** Areas of the mine. The server chooses their order at random. */
export const Mine_template = table("id", {
  id: num,
  /** 7 rows of 6 blocks, row by row. */
  arrange: list(ref("Mine_grid")),
})

/** One kind of mine block. */
export const Mine_grid = table("id", {
  id: num,
  goods: goodsList,
  reward: num,
  icon: str,
  /** Number of hits until the block breaks. 0: an empty cell. */
  num: num,
})

/** One line of the mine's tips list. */
export const Mine_add = table("id", {
  id: num,
  range: range,
  template: list(tuple(num, num)),
})

/** One gain buff kind. */
export const Specil_buff = table("id", {
  id: num,
  name: text,
  type: num,
  /** Above 0: the buff ends at a time that the server sends. */
  time: num,
  /** Above 0: the number of uses. */
  quantity: num,
  param1: num,
  state_icon: str,
  desc: text,
})
