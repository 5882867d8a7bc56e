/** Chapters of the bosses that guilds and the whole server fight. */

import { goodsList, list, num, range, ref, table, text } from "../columns"

/** The lives of the boss in the guild's den (`ChapterType.Solo`). */
export const League_solo_chapter = table(
  "id",
  {
    id: num,
    /** The boss. All rows with this index are its lives, in order. */
    index: num,
    power: num,
    map: ref("Map"),
    part_type: num,
    part: num,
    next_part: ref("League_solo_chapter"),
    bossId: ref("Unit"),
    time: num,
    reward: goodsList,
    current_reward: goodsList,
    bossModel: ref("UnitModel"),
  },
  ["index"],
)

/** The lives of the seven-day trial's bosses (`ChapterType.Seven`). */
export const Seven_trial_chapter = table(
  "id",
  {
    id: num,
    index: num,
    power: num,
    map: ref("Map"),
    part_type: num,
    part: num,
    next_part: ref("Seven_trial_chapter"),
    bossId: ref("Unit"),
    time: num,
    reward: goodsList,
    current_reward: goodsList,
    point: num,
    bossModel: ref("UnitModel"),
  },
  ["index"],
)

/** The levels of the guild's hunt (`ChapterType.Team20`). */
export const League_gve_chapter = table(
  "id",
  {
    id: num,
    index: num,
    power: num,
    level: num,
    map: ref("Map"),
    part_type: num,
    interval: list(num),
    bossID: ref("Unit"),
    bossModel: ref("UnitModel"),
    time: num,
    reward_enroll: goodsList,
    reward_participate: goodsList,
    reward_defeat: goodsList,
    family_exp_basic: goodsList,
    family_exp_defeat: goodsList,
  },
  ["index"],
)

/** One stage of the world boss (WorldBoss 13). */
export const World_boss = table(
  "id",
  {
    id: num,
    /** The boss. All rows with this index are its stages, in order. */
    index: num,
    power: num,
    level: num,
    map: ref("Map"),
    part_type: num,
    part: num,
    bossID: ref("Unit"),
    bossModel: ref("UnitModel"),
    time: num,
  },
  ["index"],
)

/** One daily world-boss buff. */
export const World_boss_bufflist = table("buff_id", {
  buff_id: num,
  skill_id: ref("Skill"),
  buff_desc: text,
  /** The unit that gets the buff. 1: the player, 2: the boss. */
  target: num,
})

/** The reward of one range of world-boss ranks. */
export const World_boss_rank = table(
  "rank",
  {
    rank: range,
    reward_rank: goodsList,
  },
  ["reward_rank"],
)

/** The shared-damage milestones of one server day. */
export const World_boss_total_dmg = table(
  "day",
  {
    /** Server day. Days after the last row use the last row. */
    day: num,
    total_dmg: list(num),
    /** One reward list per element of `total_dmg`. */
    reward_participate: list(goodsList),
  },
  ["total_dmg"],
)
