/** Goods, where they come from and what they drop. */

import { goods, list, mixed, num, ref, str, table, text } from "../columns"

/** One goods template. */
export const Goods = table("id", {
  id: num,
  name: text,
  /** 1 plain, 2 equipment, 3 skill, 4 pet, 12 fate card, 27 mount, 28 artifact, 32 wing … */
  type: num,
  subtype: num,
  quality: ref("Color"),
  /** What it stands for: the skill, the pet, the drop group … */
  effect: list(mixed),
  desc: text,
  icon: str,
  /** Ways to get it, in the order shown. */
  getItems: list(ref("Goods_source")),
  /** The icon's atlas. */
  icon_group: str,
  /** [currency, price of one]; empty is not for sale. */
  price: goods,
  recycle_price: goods,
})

/** One way to get goods. */
export const Goods_source = table("id", {
  id: num,
  name: text,
  desc: text,
  /** The view it opens; "MainView" goes to a panel. */
  view: str,
  icon: str,
  icon_atlas: str,
  icon_scale: num,
  openArgs: list(mixed),
  /** Listed once the main chapter is past it. */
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
    /** A weight within its group. */
    prob: num,
  },
  ["groupid"],
)
