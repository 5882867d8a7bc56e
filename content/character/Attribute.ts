/** Attributes with plain values. All others are in parts of 10000. */
const amounts = "att hp speed detection_range att_range def target_num shield_time_extra".split(" ")
/** Shown as a factor and not as a percentage. */
const factors = ["att_speed"]

/** Battle attributes. */
const battle: [id: number, key: string, en: string, de: string][] = [
  [1001, "att", "Attack", "Angriff"],
  [1002, "hp", "Health", "Leben"],
  [1003, "att_speed", "Attack speed", "Angriffstempo"],
  [1004, "crit_rate", "Critical chance", "Kritische Chance"],
  [1005, "crit_dam", "Critical damage", "Kritischer Schaden"],
  [1006, "crit_def", "Critical guard", "Kritischer Schutz"],
  [1007, "hit", "Accuracy", "Treffsicherheit"],
  [1008, "miss", "Dodge", "Ausweichen"],
  [1009, "speed", "Pace", "Lauftempo"],
  [1010, "detection_range", "Sight", "Sichtweite"],
  [1011, "att_range", "Reach", "Reichweite"],
  [1012, "hp_recovery", "Regeneration", "Regeneration"],
  [1013, "power_recovery", "Skill recovery", "Fertigkeitserholung"],
  [1014, "att_hpsteal", "Life steal", "Lebensraub"],
  [1015, "skill_hpsteal", "Skill life steal", "Lebensraub durch Fertigkeiten"],
  [1016, "double_hit", "Double strike", "Doppelschlag"],
  [1017, "counter", "Counter", "Konter"],
  [1018, "att_resist", "Strike guard", "Schlagschutz"],
  [1019, "skill_resist", "Skill guard", "Fertigkeitsschutz"],
  [1020, "partner_resist", "Pet guard", "Begleiterschutz"],
  [1021, "resist", "Damage guard", "Schadensschutz"],
  [1022, "suspend", "Knock-up", "Hochschleudern"],
  [1023, "vertigo", "Stun", "Betäubung"],
  [1024, "def", "Defence", "Abwehr"],
  [1025, "suspend_def", "Footing", "Standfestigkeit"],
  [1026, "vertigo_def", "Clear head", "Klarer Kopf"],
  [1027, "att_hpsteal_def", "Life ward", "Lebenssiegel"],
  [1028, "skill_hpsteal_def", "Skill life ward", "Siegel gegen Fertigkeitsraub"],
  [1029, "target_num", "Targets", "Ziele"],
  [1030, "vertigo_times", "Stun length", "Betäubungsdauer"],
  [1031, "vertigo_res", "Quick recovery", "Rasche Erholung"],
  [1032, "double_hit_dam", "Double strike damage", "Doppelschlagschaden"],
  [1033, "counter_dam", "Counter damage", "Konterschaden"],
  [1034, "double_hit_def", "Double strike guard", "Doppelschlagschutz"],
  [1035, "counter_def", "Counter guard", "Konterschutz"],
  [1036, "counter_suspend", "Counter knock-up", "Konterwurf"],
  [1037, "skill_crit_rate", "Skill critical chance", "Kritische Fertigkeit"],
  [1038, "skill_crit_dam", "Skill critical damage", "Krit. Fertigkeitsschaden"],
  [1039, "att_dam", "Strike damage", "Schlagschaden"],
  [1040, "partner_dam", "Pet strength", "Begleiterstärke"],
  [1042, "control_res", "Free will", "Freier Wille"],
  [1045, "skill_dam_extra", "Skill damage", "Fertigkeitsschaden"],
  [1046, "boss_dam", "Damage to bosses", "Schaden an Bossen"],
  [1047, "partner_dam_extra", "Pet damage", "Begleiterschaden"],
  [1048, "ignore_double_hit", "Steady guard", "Ruhige Hand"],
  [1049, "ignore_counter", "Feint", "Finte"],
  [1050, "shield_time_extra", "Shield time", "Schilddauer"],
  [1051, "shield_hp_extra", "Shield strength", "Schildstärke"],
  [1052, "boss_def", "Guard against bosses", "Schutz vor Bossen"],
  [1053, "hpsteal_rate", "Chance to drink life", "Chance auf Lebenstrunk"],
  [1054, "hpsteal_amount", "Life drunk", "Lebenstrunk"],
  [1055, "hpsteal_res", "Bitter blood", "Bitteres Blut"],
  [1056, "ignore_hpsteal", "Dry throat", "Trockene Kehle"],
  [1057, "pve_dam", "Damage to monsters", "Schaden an Monstern"],
  [1058, "pve_resist", "Guard against monsters", "Schutz vor Monstern"],
]

/** Attributes of single skills. */
const skills: [id: number, key: string, en: string, de: string][] = [
  [1041, "skill_time", "Skill length", "Fertigkeitsdauer"],
  [1043, "skill_value", "Skill power", "Fertigkeitskraft"],
  [1044, "skill_attrib", "Skill blessing", "Fertigkeitssegen"],
]

/** Final values, including all bonuses. Each belongs to the battle attribute whose id is 1000 higher. */
const totals: [id: number, en: string, de: string][] = [
  [1, "Total attack", "Angriff gesamt"],
  [2, "Total health", "Leben gesamt"],
  [3, "Total attack speed", "Angriffstempo gesamt"],
  [24, "Total defence", "Abwehr gesamt"],
]

/** Percentage bonuses on battle attributes. */
const shares: [id: number, attribute: number, en: string, de: string][] = [
  // Only gems of artifacts have these.
  [2008, 1024, "Defence bonus", "Abwehrbonus"],
  [2010, 1005, "Critical damage", "Kritischer Schaden"],
  [2017, 1033, "Counter damage", "Konterschaden"],
  [2018, 1002, "Health bonus", "Lebensbonus"],
  [2022, 1032, "Double strike damage", "Doppelschlagschaden"],

  [3001, 1001, "Attack bonus", "Angriffsbonus"],
  [3002, 1002, "Health bonus", "Lebensbonus"],
  [3003, 1003, "Attack speed bonus", "Tempobonus"],
  [3024, 1024, "Defence bonus", "Abwehrbonus"],
  [3040, 1040, "Pet strength bonus", "Stärkebonus der Begleiter"],
]

/** The percentage bonuses above by source. */
const sharesBySource: [id: number, attribute: number, en: string, de: string][] = [
  [2001, 1001, "Attack bonus", "Angriffsbonus"],
  [2003, 1002, "Health bonus", "Lebensbonus"],
  [2005, 1024, "Defence bonus", "Abwehrbonus"],
  [2007, 1003, "Attack speed bonus", "Tempobonus"],
]

/** Descriptions of the extra attributes of equipment. All other attributes are described by their name. */
const explained: Record<number, { en: string; de: string }> = {
  1004: { en: "How often strikes hurt more", de: "Wie oft Schläge mehr schaden" },
  1008: { en: "How often strikes miss you", de: "Wie oft Schläge dich verfehlen" },
  1012: { en: "Health regained over time", de: "Leben, das mit der Zeit nachwächst" },
  1016: { en: "How often you strike twice", de: "Wie oft du zweimal zuschlägst" },
  1017: { en: "How often you strike back", de: "Wie oft du zurückschlägst" },
  1023: { en: "How often strikes stun", de: "Wie oft Schläge betäuben" },
  1037: { en: "How often skills hurt more", de: "Wie oft Fertigkeiten mehr schaden" },
}

/**
 * Only the battle attributes pass their id. The default 0 has no entry in `explained`, so the
 * other groups are described by their name. With an id, 1004 gets "How often strikes hurt more",
 * while 1001 has no entry and falls back to "Attack".
 */
const named = (en: string, de: string, id = 0) => ({ name: { en, de }, desc: explained[id] ?? { en, de } })

/**
 * `num_type` is 1 for plain values and 2 for parts of 10000; `show_type` adds 3 for factors. So
 * `att` gets 1 and 1, `crit_rate` 2 and 2, and `att_speed` 2 and 3. A battle key that is renamed
 * here but not in `amounts` or `factors` silently becomes a percentage. For bonuses, `group` holds
 * the id of the battle attribute they raise. It can't be worked out from the bonus id: 2018, 2003
 * and 3002 all point to 1002. Their keys contain the id because several bonuses share an attribute
 * and even a name.
 */
export default [
  ...battle.map(([id, key, en, de]) => ({
    id,
    ...named(en, de, id),
    key,
    type: 1,
    module: 1,
    num_type: amounts.includes(key) ? 1 : 2,
    show_type: amounts.includes(key) ? 1 : factors.includes(key) ? 3 : 2,
  })),
  ...skills.map(([id, key, en, de]) => ({
    id,
    ...named(en, de),
    key,
    type: 1,
    module: 3,
    num_type: 2,
    show_type: 2,
  })),
  ...totals.map(([id, en, de]) => ({
    id,
    ...named(en, de),
    key: `total_${id}`,
    type: 2,
    module: 2,
    num_type: 1,
    show_type: id === 3 ? 3 : 1,
  })),
  ...shares.map(([id, group, en, de]) => ({
    id,
    ...named(en, de),
    key: `share_${id}`,
    type: 3,
    module: 2,
    group,
    num_type: 2,
    show_type: 2,
  })),
  ...sharesBySource.map(([id, group, en, de]) => ({
    id,
    ...named(en, de),
    key: `special_${id}`,
    type: 1,
    module: 2,
    group,
    num_type: 2,
    show_type: 2,
  })),
]
