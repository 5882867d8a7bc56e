/** The farm. */

import { attributes, goods, goodsList, list, mixed, num, ref, str, table, text, tuple } from "../columns"

/** One farm level. */
export const Farm_level = table("level", {
  level: num,
  expend: num,
  effect: attributes,
  power: num,
})

/** One land plot. */
export const Farm_pos = table("id", {
  id: num,
  condition: list(mixed),
  desc: text,
})

/** One crop kind. */
export const Farm_greens = table("id", {
  id: num,
  time: num,
  harvest_time: num,
  /** The base yield of one plant. */
  reward: goods,
  value: num,
  try_stolen_limit: num,
  stolen_limit: num,
  /** The share that a theft takes, in parts of 10000. */
  stolen_ratio: num,
  stolen_time: num,
  help_limit: num,
  /** [share of the growth time in parts of 10000, look] */
  transformation: list(tuple(num, str)),
  desc: text,
})

/** One seed kind. */
export const Farm_seed = table("id", {
  id: num,
  harvest: goodsList,
  icon: str,
})

/** One level of a farm building. */
export const Farm_buildings = table(["id", "level"], {
  id: num,
  level: num,
  effect: attributes,
  pvp_effect: attributes,
  pvp_effect1: attributes,
  time: num,
  condition: list(tuple(ref("Farm_buildings"), num)),
  cost: goodsList,
  power: num,
})

/** One farm building. */
export const Farm_buildings_details = table("id", {
  id: num,
  name: text,
  effect: list(ref("Attribute")),
  desc: text,
})

/** One kind of farm log entry. */
export const Farm_action = table("id", {
  id: num,
  serv_macro: str,
  name: text,
  type: num,
  desc: text,
})

/** One regenerating item. */
export const Goods_refresh = table("id", {
  id: num,
  serv_macro: str,
  name: text,
  type: num,
  init: num,
  max: num,
  quantity: num,
  time: num,
  newfuncopen_id: ref("NewFuncOpen"),
  switch: num,
})
