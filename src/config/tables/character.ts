/** Attributes, role levels, jobs and titles of rank. */

import { attributes, goodsList, list, num, ref, str, table, text, textId, tuple } from "../columns"

/** One attribute. */
export const Attribute = table(
  "id",
  {
    id: num,
    name: text,
    /** The column of unit tables that holds it. */
    key: str,
    /** 3: the share by which a total exceeds its base. */
    type: num,
    /** 1: every unit of a fight has it. */
    module: num,
    /** The attribute that this one raises, in parts of 10000. */
    group: num,
    /** 2 counts in parts of 10000. */
    num_type: num,
    /** 0 is no limit. */
    up_limit: num,
    add_type: num,
    desc: text,
    /** 2 is shown as a percentage, 3 as a factor. */
    show_type: num,
    details: text,
  },
  ["module", "group"],
)

/** One source of attribute values, named in the attribute comparison. */
export const Attr_source = table("id", {
  id: num,
  name: text,
  order: num,
})

/** One role level. */
export const Level = table("level", {
  level: num,
  /** Experience in all at which the level begins. */
  expend: num,
  /** The most boxes of one batch. */
  num: num,
  /** What damage between players is divided by, in parts of 10000. */
  pvp_injury_reduce: num,
  power_par: num,
})

/** One job. */
export const Jobs = table(
  "id",
  {
    id: num,
    name: text,
    /** 1 to 7; equipment is made for a type. */
    type: num,
    job_pos: text,
    desc: text,
    /** The second element of the first entry is the active skill with its level. */
    skill: list(tuple(num, tuple(ref("Skill"), num))),
    /** [role level, [skill, level]] for each slot. */
    passive_skill: list(tuple(num, tuple(ref("Skill"), num))),
    /** Imprints of its awakening, rows of `Jobs_wakeup`. */
    passive_imprint: list(num),
    /** How many transfers lead here: 0 to 5, 6 is awakened. */
    change_times: num,
    job_change: list(ref("Jobs")),
    model: ref("Unit"),
    /** [outfit, [model of gender 1, model of gender 2]] */
    fashion: list(tuple(ref("Skin"), tuple(ref("UnitModel"), ref("UnitModel")))),
    recommend_skill: list(ref("Skill")),
    recommend_pet: list(ref("Pet")),
    /** Types whose equipment it may wear as looks. */
    transmog_list: list(num),
    default_transomg: list(num),
    arms_icon: str,
    arms_name: text,
    arms_desc: text,
    job_desc: text,
    front_job: ref("Jobs"),
    /** 1 is shown in the tree, 0 is a shadow. */
    unlock: num,
    scale: num,
    /** Where its picture stands: x and y, then those of the female one. */
    position: list(num),
    job_icon: str,
    /** The hair colour of its picture. */
    skin: num,
  },
  ["type"],
)

/** One awakening level of one awakening id: its attribute bonuses, its cost and its power. */
export const Jobs_wakeup = table(["id", "level"], {
  id: num,
  level: num,
  value_plus: attributes,
  /** To the next level; empty at the top. */
  cost: goodsList,
  power: num,
})

/** One rank of the adventure title. */
export const Adventure_level = table("id", {
  id: num,
  /** 0 is the highest rank. */
  next_id: ref("Adventure_level"),
  icon: str,
  avatar_frame: list(ref("Avatar_frame")),
  effect: attributes,
  task_group: list(ref("Adventure_task")),
  language_id: textId,
})

/** One task of a title rank. */
export const Adventure_task = table("id", {
  id: num,
  /** The third element is the target. */
  condition: list(num),
  desc: text,
  reward: goodsList,
  guide: ref("Guide"),
})

/** One slot for a build plan. */
export const Program_reset = table("id", {
  id: num,
  desc: text,
  /** 0 is listed. */
  show_descition: num,
  icon: str,
})
