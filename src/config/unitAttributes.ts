/** Attribute columns that `Unit` and `MainUnit` share. Their names are the values of `key` in `Attribute`. */

import { masked } from "./columns"

export const reachAndRates = {
  att_range: masked,
  detection_range: masked,
  att_speed: masked,
  crit_rate: masked,
  crit_dam: masked,
  crit_def: masked,
  double_hit: masked,
  counter: masked,
  ignore_double_hit: masked,
  ignore_counter: masked,
  hit: masked,
  miss: masked,
  speed: masked,
  hp_recovery: masked,
  boss_dam: masked,
  att_hpsteal: masked,
  skill_hpsteal: masked,
  att_resist: masked,
  skill_resist: masked,
  partner_resist: masked,
  resist: masked,
  vertigo: masked,
  suspend: masked,
  vertigo_def: masked,
  suspend_def: masked,
  att_hpsteal_def: masked,
  skill_hpsteal_def: masked,
  target_num: masked,
}

export const control = {
  vertigo_times: masked,
  vertigo_res: masked,
  control_res: masked,
  double_hit_dam: masked,
  counter_dam: masked,
  double_hit_def: masked,
  counter_def: masked,
  counter_suspend: masked,
  skill_crit_rate: masked,
  skill_crit_dam: masked,
  att_dam: masked,
}

export const resistances = {
  boss_def: masked,
  hpsteal_rate: masked,
  hpsteal_amount: masked,
  hpsteal_res: masked,
  ignore_hpsteal: masked,
  pve_dam: masked,
  pve_resist: masked,
}
