/** Attributes, role levels, jobs and titles of rank. */

import { attributes, goodsList, list, num, ref, str, table, text, textId, tuple } from "../columns"

/**
 * One attribute: its name, the field name key under which unit rows and unit data carry its value, its type, module
 * and group, number type, upper limit, kind of addition, and texts.
 */
export const Attribute = table(
  "id",
  {
    id: num,
    name: text,
    key: str,
    type: num,
    module: num,
    group: num,
    num_type: num,
    up_limit: num,
    add_type: num,
    desc: text,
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

/**
 * One role level: the total experience at which it is reached, the most boxes that one batch opening may open at this
 * level, and the arena injury reduction in parts of 10000.
 */
export const Level = table("level", {
  level: num,
  expend: num,
  num: num,
  pvp_injury_reduce: num,
  power_par: num,
})

/**
 * One job: names and descriptions, skills and passive skills, the transfer stage (change_times), the jobs it can
 * change into (job_change) and the job before it (front_job), model, looks (fashion, transmog_list,
 * default_transomg), recommendations, weapon icon and texts, unlock, scale, position, icon and skin.
 */
export const Jobs = table(
  "id",
  {
    id: num,
    name: text,
    type: num,
    job_pos: text,
    desc: text,
    skill: list(tuple(num, tuple(ref("Skill"), num))),
    passive_skill: list(tuple(num, tuple(ref("Skill"), num))),
    passive_imprint: list(num),
    change_times: num,
    job_change: list(ref("Jobs")),
    model: ref("Unit"),
    fashion: list(tuple(ref("Skin"), tuple(ref("UnitModel"), ref("UnitModel")))),
    recommend_skill: list(ref("Skill")),
    recommend_pet: list(ref("Pet")),
    transmog_list: list(num),
    default_transomg: list(num),
    arms_icon: str,
    arms_name: text,
    arms_desc: text,
    job_desc: text,
    front_job: ref("Jobs"),
    unlock: num,
    scale: num,
    position: list(num),
    job_icon: str,
    skin: num,
  },
  ["type"],
)

/** One awakening level of one awakening id: its attribute bonuses, its cost and its power. */
export const Jobs_wakeup = table(["id", "level"], {
  id: num,
  level: num,
  value_plus: attributes,
  cost: goodsList,
  power: num,
})

/**
 * One title rank: the next rank's id, icon, avatar frame, effects, its tasks (Adventure_task ids), and its name as a
 * Language id.
 */
export const Adventure_level = table("id", {
  id: num,
  next_id: ref("Adventure_level"),
  icon: str,
  avatar_frame: list(ref("Avatar_frame")),
  effect: attributes,
  task_group: list(ref("Adventure_task")),
  language_id: textId,
})

/** One task of a title rank: condition, description, reward and guide. */
export const Adventure_task = table("id", {
  id: num,
  condition: list(num),
  desc: text,
  reward: goodsList,
  guide: ref("Guide"),
})

/** One build-preset slot: description, a show flag and an icon. */
export const Program_reset = table("id", {
  id: num,
  desc: text,
  show_descition: num,
  icon: str,
})
