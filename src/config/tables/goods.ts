/** Goods, their sources and drop groups. */

import { goods, list, mixed, num, ref, str, table, text } from "../columns"

/** One goods template. */
export const Goods = table("id", {
  id: num,
  name: text,
  /** `GoodsType`. */
  type: num,
  subtype: num,
  quality: ref("Color"),
  /** Depends on the type: the id of a skill, pet, drop group … */
  effect: list(mixed),
  desc: text,
  icon: str,
  /** Sources, in the order in which they are listed. */
  getItems: list(ref("Goods_source")),
  /** Atlas of the icon. */
  icon_group: str,
  /** [currency, unit price]. Empty: not for sale. */
  price: goods,
  recycle_price: goods,
})

/** One way to get goods. */
export const Goods_source = table("id", {
  id: num,
  name: text,
  desc: text,
  /** The view to open. "MainView": the panel of the main screen that `openArgs` names. */
  view: str,
  icon: str,
  icon_atlas: str,
  icon_scale: num,
  openArgs: list(mixed),
  /** Listed when the current main chapter is greater than this. */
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
    /** Weight within the group. */
    prob: num,
  },
  ["groupid"],
)
