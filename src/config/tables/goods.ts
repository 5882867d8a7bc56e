/** Goods, where they come from and what they drop. */

import { goods, list, mixed, num, ref, str, table, text } from "../columns"

/**
 * One goods template: name, type and subtype, quality, effect, description, icon, its ways to get it, icon group,
 * price and recycle price.
 */
export const Goods = table("id", {
  id: num,
  name: text,
  type: num,
  subtype: num,
  quality: ref("Color"),
  effect: list(mixed),
  desc: text,
  icon: str,
  getItems: list(ref("Goods_source")),
  icon_group: str,
  price: goods,
  recycle_price: goods,
})

/**
 * One way to get goods: texts, the view to open with its arguments, icon with atlas and scale, a chapter condition,
 * an activity type and a function that must be open.
 */
export const Goods_source = table("id", {
  id: num,
  name: text,
  desc: text,
  view: str,
  icon: str,
  icon_atlas: str,
  icon_scale: num,
  openArgs: list(mixed),
  chapter_id: num,
  activityType: num,
  newopen_func: ref("NewFuncOpen"),
})

/** One entry of a drop group. */
export const Output = table(
  "id",
  {
    id: num,
    groupid: num,
    item: goods,
    othergroup: list(num),
    probtype: num,
    prob: num,
  },
  ["groupid"],
)
