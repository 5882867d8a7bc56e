/** Battle attributes by their ids in the table Attribute. */
export enum AttribDefine {
  min = 1001,
  max = 1058,
  // biome-ignore lint/suspicious/noDuplicateEnumValues: the first attribute is also the lower bound
  att = 1001,
  hp = 1002,
  att_speed = 1003,
  crit_rate = 1004,
  crit_dam = 1005,
  crit_def = 1006,
  hit = 1007,
  miss = 1008,
  speed = 1009,
  detection_range = 1010,
  att_range = 1011,
  hp_recovery = 1012,
  power_recovery = 1013,
  att_hpsteal = 1014,
  skill_hpsteal = 1015,
  double_hit = 1016,
  counter = 1017,
  att_resist = 1018,
  skill_resist = 1019,
  partner_resist = 1020,
  resist = 1021,
  /** Knock-up. */
  suspend = 1022,
  /** Stun. */
  vertigo = 1023,
  def = 1024,
  suspend_def = 1025,
  vertigo_def = 1026,
  att_hpsteal_def = 1027,
  skill_hpsteal_def = 1028,
  /** Targets of one normal attack. */
  target_num = 1029,
  /** Seconds that a stun by a normal attack lasts. */
  vertigo_times = 1030,
  vertigo_res = 1031,
  double_hit_dam = 1032,
  counter_dam = 1033,
  double_hit_def = 1034,
  counter_def = 1035,
  counter_suspend = 1036,
  skill_crit_rate = 1037,
  skill_crit_dam = 1038,
  att_dam = 1039,
  /** Replaces `att_dam` for pets. */
  partner_dam = 1040,
  CONTROL_RES = 1042,
  skill_dam_extra = 1045,
  boss_dam = 1046,
  partner_dam_extra = 1047,
  ignore_double_hit = 1048,
  ignore_counter = 1049,
  shield_time_extra = 1050,
  shield_hp_extra = 1051,
  boss_def = 1052,
  /** Chance and amount of the second life steal. */
  hpsteal_rate = 1053,
  hpsteal_amount = 1054,
  hpsteal_res = 1055,
  ignore_hpsteal = 1056,
  pve_dam = 1057,
  pve_resist = 1058,
}

/** Bonuses that apply to a player's skills instead of the player. */
export enum SkillFact {
  /** Durations. */
  time = 1041,
  /** Damage. */
  value = 1043,
  /** Attribute changes by the skill. */
  attrib = 1044,
}

/** Bonuses on battle attributes, in parts of 10000. */
export enum AttributeBonus {
  Attack = 3001,
  Health = 3002,
  AttackSpeed = 3003,
  Defence = 3024,
}
