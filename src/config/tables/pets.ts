/** Pets. */

import { attributes, goodsList, list, masked, mixed, num, openRule, ref, skills, str, table, text } from "../columns"

/** One pet. */
export const Pet = table("id", {
  id: num,
  name: text,
  icon: str,
  desc: str,
  quality: ref("Color"),
  type: list(ref("Petrace")),
  unitId: ref("Unit"),
  if_activity: num,
  open_time: openRule,
})

/** One level of one pet. */
export const Petlevel = table(["id", "level"], {
  id: ref("Pet"),
  level: num,
  /** Cost of reaching this level, paid with the pet's shards. */
  expend: goodsList,
  ownEffect: attributes,
  desc: text,
  desc_parm: list(mixed),
  /** Skill that the pet gives while it is in a battle slot. */
  equipEffect: skills,
  partner_dam: masked,
  def: masked,
  hp: masked,
  att_range: masked,
  detection_range: masked,
  att_speed: masked,
  crit_rate: masked,
  crit_dam: masked,
  crit_def: masked,
  boss_dam: masked,
  double_hit: masked,
  hit: masked,
  miss: masked,
  speed: masked,
  vertigo: masked,
  suspend: masked,
  target_num: masked,
  double_hit_dam: masked,
  skill_dam_extra: masked,
  power_recovery: masked,
  att_hpsteal: masked,
  skill_hpsteal: masked,
  power: masked,
  skill_crit_rate: masked,
  skill_crit_dam: masked,
  hp_recovery: masked,
  counter: masked,
  att_resist: masked,
  skill_resist: masked,
  partner_resist: masked,
  resist: masked,
  suspend_def: masked,
  vertigo_def: masked,
  att_hpsteal_def: masked,
  skill_hpsteal_def: masked,
  vertigo_times: masked,
  vertigo_res: masked,
  counter_dam: masked,
  double_hit_def: masked,
  counter_def: masked,
  counter_suspend: masked,
  ignore_double_hit: masked,
  ignore_counter: masked,
  boss_def: masked,
  hpsteal_rate: masked,
  hpsteal_amount: masked,
  ignore_hpsteal: masked,
  hpsteal_res: masked,
  pve_dam: masked,
  pve_resist: masked,
  shield_time_extra: masked,
  shield_hp_extra: masked,
})

/** One pet race. */
export const Petrace = table("id", {
  id: num,
  name: text,
})

/** One pet battle slot. */
export const Pet_pos = table("id", {
  id: num,
  condition: list(mixed),
  desc: text,
})
