/** Attributes, role levels, jobs and adventure titles. */

import { attributes, goodsList, list, num, ref, str, table, text, textId, tuple } from "../columns"

/** One attribute. */
export const Attribute = table(
  "id",
  {
    id: num,
    name: text,
    /** The column of the unit tables with the base value. */
    key: str,
    /** 3: the share by which a total exceeds its base value. */
    type: num,
    /** 1: all units in fights have the attribute. */
    module: num,
    /** The attribute that this one increases, in parts of 10000. */
    group: num,
    /** 2: the value is in parts of 10000. */
    num_type: num,
    /** Maximum value. 0: no limit. */
    up_limit: num,
    add_type: num,
    desc: text,
    /** 2: shown as a percentage, 3: shown as a factor. */
    show_type: num,
    details: text,
  },
  ["module", "group"],
)

/** Where attributes come from, as the comparison of two players lists it. */
export const Attr_source = table("id", {
  id: num,
  name: text,
  order: num,
})

/** One role level. */
export const Level = table("level", {
  level: num,
  /** Total experience at the start of the level. */
  expend: num,
  /** Maximum number of boxes opened at once. */
  num: num,
  /** Divisor of the damage between players, in parts of 10000. */
  pvp_injury_reduce: num,
  power_par: num,
})

/** One job. */
export const Jobs = table(
  "id",
  {
    id: num,
    name: text,
    /** 1 to 7. Equipment is restricted to a type. */
    type: num,
    job_pos: text,
    desc: text,
    /** The first entry holds the active skill: [number, [skill, level]]. */
    skill: list(tuple(num, tuple(ref("Skill"), num))),
    /** [role level, [skill, level]] for each slot. */
    passive_skill: list(tuple(num, tuple(ref("Skill"), num))),
    /** Ids of the awakening imprints in `Jobs_wakeup`. */
    passive_imprint: list(num),
    /** Number of job transfers before this job: 0 to 5. 6: awakened. */
    change_times: num,
    job_change: list(ref("Jobs")),
    model: ref("Unit"),
    /** [skin, [model for gender 1, model for gender 2]] */
    fashion: list(tuple(ref("Skin"), tuple(ref("UnitModel"), ref("UnitModel")))),
    recommend_skill: list(ref("Skill")),
    recommend_pet: list(ref("Pet")),
    /** Job types whose equipment can be worn as looks. */
    transmog_list: list(num),
    default_transomg: list(num),
    arms_icon: str,
    arms_name: text,
    arms_desc: text,
    job_desc: text,
    front_job: ref("Jobs"),
    /** 1: shown in the job tree, 0: shown as a shadow. */
    unlock: num,
    scale: num,
    /** Position of the picture: [x, y, x for females, y for females]. */
    position: list(num),
    job_icon: str,
    /** Hair colour in the picture. */
    skin: num,
  },
  ["type"],
)

/** Levels of the awakening's imprints. */
export const Jobs_wakeup = table(["id", "level"], {
  id: num,
  level: num,
  value_plus: attributes,
  /** Cost of the next level. Empty at the highest level. */
  cost: goodsList,
  power: num,
})

/** One rank of the adventure title. */
export const Adventure_level = table("id", {
  id: num,
  /** 0: this is the highest rank. */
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
  /** 0: listed. */
  show_descition: num,
  icon: str,
})
