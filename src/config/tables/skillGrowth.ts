/** Levels and slots of skills, and the summon pools for skills and pets. */

import { attributes, goods, goodsList, list, masked, mixed, num, ref, str, table, text, tuple } from "../columns"

/** One level of one skill. */
export const Skill_level = table(["id", "level"], {
  id: ref("Skill"),
  level: num,
  /** Cost of reaching this level, paid with the skill's shards. */
  expend: goodsList,
  /** Bonus for owning the skill. */
  ownEffect: attributes,
  attrType: list(num),
  ownDesc: text,
  ownDesc_parm: list(mixed),
  /** Damage coefficients in parts of 10000. Reading code unmasks each element. */
  skillCoefficient: list(masked),
  /** The placeholders "##1", "##2" … stand for the values in `desc_parm`. */
  desc: text,
  desc_parm: list(mixed),
  power: num,
})

/** One skill slot. */
export const Skill_pos = table("id", {
  id: num,
  condition: list(mixed),
  /** 0: no red dot while the slot is empty. */
  type: num,
  desc: text,
})

/** The composing rule of one shard goods. */
export const Mix = table("id", {
  /** The shard of a skill or pet. */
  id: ref("Goods"),
  type: num,
  id2: num,
  quality: num,
  /** Number of shards for one item of the next quality. 0: not possible. */
  cost: num,
})

/** One summon pool. */
export const Card_pool_type = table("id", {
  id: num,
  name: text,
  /** [number of draws, cost] of each button. */
  treasure: list(tuple(num, goods)),
  icon: str,
  condition: list(mixed),
  open_id: ref("NewFuncOpen"),
})

/** One level of one pool. */
export const Card_pool = table(["type", "level"], {
  type: num,
  level: num,
  /** Total draws at which the next level begins. 0 at the highest level. */
  num: num,
  /** [group, weight] */
  group: list(tuple(num, num)),
})
