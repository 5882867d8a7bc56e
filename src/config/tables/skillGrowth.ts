/** Skills as the player collects and raises them, and the pools that skills and pets are drawn from. */

import { attributes, goods, goodsList, list, masked, mixed, num, ref, str, table, text, tuple } from "../columns"

/** One level of one skill. */
export const Skill_level = table(["id", "level"], {
  id: ref("Skill"),
  level: num,
  /** The price of this level; its goods are the skill's pieces. */
  expend: goodsList,
  /** What owning the skill gives. */
  ownEffect: attributes,
  attrType: list(num),
  ownDesc: text,
  ownDesc_parm: list(mixed),
  /** In parts of 10000, masked one by one. */
  skillCoefficient: list(masked),
  /** With places "##1", "##2" … for `desc_parm`. */
  desc: text,
  desc_parm: list(mixed),
  power: num,
})

/** One skill slot. */
export const Skill_pos = table("id", {
  id: num,
  condition: list(mixed),
  /** 0 doesn't count as waiting for a skill. */
  type: num,
  desc: text,
})

/** The composing rule of one shard goods. */
export const Mix = table("id", {
  /** The pieces of a skill or pet. */
  id: ref("Goods"),
  type: num,
  id2: num,
  quality: num,
  /** How many make one piece of the next quality; 0 is none. */
  cost: num,
})

/** One summon pool. */
export const Card_pool_type = table("id", {
  id: num,
  name: text,
  /** [draws, cost] for each button. */
  treasure: list(tuple(num, goods)),
  icon: str,
  condition: list(mixed),
  open_id: ref("NewFuncOpen"),
})

/** One level of one pool. */
export const Card_pool = table(["type", "level"], {
  type: num,
  level: num,
  /** Draws in all at which the level ends; 0 at the top. */
  num: num,
  /** The second element is a weight. */
  group: list(tuple(num, num)),
})
