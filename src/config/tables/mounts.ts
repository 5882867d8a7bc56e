/** Mounts. */

import { attributes, goodsList, list, num, openRule, point, priceIn, ref, skills, str, table, text } from "../columns"
import { HORSESHOE } from "../contract/goods"

/** One mount (also a look). */
export const Mount = table("id", {
  id: num,
  name: text,
  /** Layer of the model. 1: above the rider, 2: below, 3: both. */
  type: num,
  path: str,
  /** Offset of the rider for each riding position (`mountPos` of `UnitModel`). */
  binds: list(point),
  icon: str,
  icon_small: str,
  maxNum: num,
  maxTime: num,
  quality: ref("Color"),
  min_speed: num,
  max_speed: num,
  open_time: openRule,
  /** y position of the model on the car park's mount page. 0: default. */
  mount_location_adjust: num,
})

/** One level of the player's mount track. */
export const Mount_level = table(
  "level",
  {
    level: num,
    name: text,
    /** Stage. `star` is the step within it, from 1. */
    order: num,
    star: num,
    /** Total experience at the start of the level. */
    expend_exp: num,
    expend_goods: goodsList,
    attr: attributes,
    base_skill: skills,
    /** The mount that this level unlocks. 0: none. */
    unlock: ref("Mount"),
    power: num,
  },
  ["order", "star"],
)

/** One level of one mount talent. */
export const Mount_ability = table(["id", "level"], {
  id: num,
  level: num,
  value_plus: attributes,
  power: num,
})

/** The price and the chance of an attempt to raise a mount talent. */
export const Mount_abilitycost = table("total_level", {
  /** Sum of the levels of all talents. */
  total_level: num,
  cost: list(priceIn(HORSESHOE)),
  success_rate: num,
  success_guaranteed: num,
})
