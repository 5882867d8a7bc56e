/** The main screen and the mine of its home tab. */

import { goodsList, list, mixed, num, range, ref, str, table, text, tuple } from "../columns"

/** One event or feature icon of the main screen's icon column. */
export const Mainicon = table("id", {
  id: num,
  order: num,
  icon: str,
  name: text,
  /** The view and what it is opened with. */
  viewName: list(mixed),
  effect: str,
  /** 1 folds away with the right column. */
  right_button: num,
  hide_name: num,
  hide_time: num,
  hide_mainview: num,
})

/** The block layout of one area of the home mine. */
export const Mine_template = table("id", {
  id: num,
  /** 7 rows of 6 blocks. */
  arrange: list(ref("Mine_grid")),
})

/** One kind of mine block. */
export const Mine_grid = table("id", {
  id: num,
  goods: goodsList,
  reward: num,
  icon: str,
  /** How many hits it takes; 0 is empty. */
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
  /** Above 0 it ends at a time. */
  time: num,
  /** Above 0 it has so many uses. */
  quantity: num,
  param1: num,
  state_icon: str,
  desc: text,
})
