/** Skills as the player collects and raises them, and the pools that skills and pets are drawn from. */

import { attributes, goods, goodsList, list, masked, mixed, num, ref, str, table, text, tuple } from "../columns"

/** One level of one skill: upgrade cost, owned bonus, damage coefficients and texts. */
export const Skill_level = table(["id", "level"], {
  id: ref("Skill"),
  level: num,
  expend: goodsList,
  ownEffect: attributes,
  attrType: list(num),
  ownDesc: text,
  ownDesc_parm: list(mixed),
  skillCoefficient: list(masked),
  desc: text,
  desc_parm: list(mixed),
  power: num,
})

/** One skill slot. */
export const Skill_pos = table("id", {
  id: num,
  condition: list(mixed),
  type: num,
  desc: text,
})

/** The composing rule of one shard goods. */
export const Mix = table("id", {
  id: ref("Goods"),
  type: num,
  id2: num,
  quality: num,
  cost: num,
})

/** One summon pool: name, its draw options, icon, condition, and the function that must be open for it. */
export const Card_pool_type = table("id", {
  id: num,
  name: text,
  treasure: list(tuple(num, goods)),
  icon: str,
  condition: list(mixed),
  open_id: ref("NewFuncOpen"),
})

/** One level of one pool: the total draw count at which the next level is reached, and its prize groups. */
export const Card_pool = table(["type", "level"], {
  type: num,
  level: num,
  num: num,
  group: list(tuple(num, num)),
})
