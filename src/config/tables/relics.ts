/** Relics, statues and science. */

import {
  attributes,
  goodsList,
  list,
  mixed,
  num,
  priceIn,
  range,
  ref,
  skills,
  str,
  table,
  text,
  tuple,
} from "../columns"
import { PlayerAttr } from "../contract/character"

/** One level of one relic. */
export const Relic = table(["id", "level"], {
  id: num,
  level: num,
  name: text,
  type: ref("Relic_pos"),
  desc: text,
  desc_parm: list(mixed),
  icon: str,
  /** [skill, level] while the relic is in its slot. */
  equip: tuple(ref("Skill"), num),
  /** Bonus for owning the relic. */
  own: attributes,
  cost: list(priceIn(PlayerAttr.ROLE_RELIC_FRAG)),
  power: num,
})

/** One relic slot. */
export const Relic_pos = table("id", {
  id: num,
  name: text,
  icon: str,
})

/** The price of one relic draw. */
export const Relic_get = table("num", {
  /** Number of the draw, from 1. */
  num: num,
  relic_pool: list(ref("Relic")),
  cost: goodsList,
})

/** One statue level. */
export const Statue_level = table("level", {
  level: num,
  /** Total experience at the start of the level. */
  expend: num,
  /** [quality, chance] */
  pro_quality: list(tuple(num, num)),
  power: num,
})

/** The lowest and the highest value of an attribute of the statue, by quality. */
export const Statue_attr = table("id", {
  id: num,
  /** Quality. */
  product: num,
  attr_id: ref("Attribute"),
  pro: num,
  value: range,
})

/** One attribute slot of the statue. */
export const Statue_pos = table("id", {
  id: num,
  level: num,
  desc: text,
})

/** The price of a draw, depending on the number of locked slots. */
export const Statue_spend = table("lock_quantity", {
  /** Number of locked slots. */
  lock_quantity: num,
  /** A count of −1: nothing can be drawn. */
  spend: priceIn(PlayerAttr.ROLE_NUTRIENTS, -1),
})

/** One level of one science. */
export const Science = table(["id", "level"], {
  id: num,
  level: num,
  name: text,
  icon: str,
  /** Number of the tree, 1 or 2. */
  type: num,
  describe: text,
  desc_parm: list(mixed),
  /** Duration in seconds. */
  time: num,
  cost: goodsList,
  condition: list(tuple(ref("Science"), num)),
  attr: attributes,
  skill: skills,
  /** The sciences above this one in the tree. Empty: this is the root. */
  display: list(ref("Science")),
  power: num,
})
