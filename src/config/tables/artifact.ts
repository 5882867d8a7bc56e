/** The artifact and its gems. */

import { attributes, goodsList, list, num, openRule, range, ref, skills, str, table, text, tuple } from "../columns"

/** One artifact (also a look). */
export const Artifact = table("id", {
  id: num,
  name: text,
  path: str,
  icon: str,
  icon_small: str,
  quality: ref("Color"),
  open_time: openRule,
  back_location_adjust: num,
})

/** One level of the player's artifact. */
export const Artifact_level = table("level", {
  level: num,
  /** Total experience at the start of the level. */
  expend_exp: num,
  expend_goods: goodsList,
  attr: attributes,
  base_skill: skills,
  /** The artifact that this level unlocks. 0: none. */
  unlock: ref("Artifact"),
  power: num,
})

/** One gem quality. */
export const Artifact_gemquality = table("id", {
  id: num,
  max_level: num,
  mainattr_groups: list(num),
  viceattr_num: list(num),
  viceattr_group: num,
  /** Base experience that a gem gives when it is used up. */
  quality_exp: num,
  frame: str,
  color: text,
})

/** One level of gems of one quality. */
export const Artifact_gemlevel = table(["quality", "level"], {
  quality: num,
  level: num,
  exp: num,
  is_strengthen: num,
  /** Share of the experience that a used-up gem passes on, in parts of 10000. */
  weaken: num,
})

/** One gem attribute entry. */
export const Artifact_gemattr = table(
  "id",
  {
    id: num,
    group_id: num,
    attr_id: ref("Attribute"),
    pro: num,
    initial_value: list(num),
    upgrade_value: list(num),
    power_rate: num,
    /** Range of values, split into six steps with one colour each. */
    color: range,
  },
  ["attr_id"],
)

/** Sets of gems. Wearing two or four gems of a set gives a bonus. */
export const Artifact_gemsets = table("id", {
  id: num,
  name: text,
  icon: str,
  get_way: text,
  bonus2_desc: text,
  bonus2_attr: attributes,
  bonus2_skill: skills,
  bonus2_power: num,
  bonus4_desc: text,
  bonus4_attr: attributes,
  bonus4_skill: skills,
  bonus4_power: num,
})

/** One gem slot. */
export const Artifact_gemslot = table("id", {
  id: num,
  main_attr_group: num,
})

/** One gem generation rule. */
export const Artifact_gemgenerate = table("id", {
  id: num,
  quality_possible: list(tuple(num, num)),
  slot_possible: list(tuple(num, num)),
  set_possible: list(tuple(num, num)),
})
