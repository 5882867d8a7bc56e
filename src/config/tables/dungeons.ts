/** Chapters of the dungeons that players enter by level. */

import { attributes, goodsList, list, num, ref, spawns, table, text, tuple } from "../columns"

/** One level of the coin dungeon (Coin 2). */
export const Coin_chapter = table(
  "id",
  {
    id: num,
    index: num,
    power: num,
    level: num,
    map: ref("Map"),
    part_type: num,
    interval: list(num),
    monster_refresh1: spawns,
    time: num,
    reward: goodsList,
    bossModel: ref("UnitModel"),
  },
  ["index"],
)

/** The levels of the diamond dungeon (`ChapterType.Diamond`). A level has several parts. */
export const Diamond_chapter = table(
  "id",
  {
    id: num,
    index: num,
    power: num,
    level: num,
    map: ref("Map"),
    part: num,
    next_part: ref("Diamond_chapter"),
    interval: list(num),
    monster_refresh1: spawns,
    time: num,
    reward: goodsList,
    bossModel: ref("UnitModel"),
  },
  ["index"],
)

/** One level of the gem dungeon (ArtifactGem 22). */
export const Artifact_gem_chapter = table(
  "id",
  {
    id: num,
    index: num,
    power: num,
    level: num,
    map: ref("Map"),
    part_type: num,
    interval: list(num),
    monster_refresh1: spawns,
    time: num,
    /** [drop group of `Output`, number of items] */
    reward: list(tuple(num, num)),
    bossModel: ref("UnitModel"),
  },
  ["index"],
)

/** The levels of the mount dungeon (`ChapterType.Mount`). After each part the player chooses one of several buffs. */
export const Mount_chapter = table(
  "id",
  {
    id: num,
    index: num,
    power: num,
    level: num,
    map: ref("Map"),
    part: num,
    next_part: ref("Mount_chapter"),
    part_type: num,
    interval: list(num),
    monster_refresh1: spawns,
    bossModel: ref("UnitModel"),
    time: num,
    reward: goodsList,
    reward_weekly: goodsList,
    debuff_pool: list(ref("Mount_chapter_bufflist")),
    /** Three of these buffs are offered after each part. */
    buff_pool: list(ref("Mount_chapter_bufflist")),
    /** The qualities of the first buffs offered, in order. */
    buff_guarantee: list(num),
  },
  ["index"],
)

/** One buff that the mount dungeon offers. */
export const Mount_chapter_bufflist = table("mount_buff_id", {
  mount_buff_id: num,
  skill_id: ref("Skill"),
  buff_desc: text,
  quality: num,
  weight: num,
})

/** The levels of the team dungeon for three players (`ChapterType.Team3`). A level has several parts. */
export const Legacy_team_chapter = table(
  "id",
  {
    id: num,
    index: num,
    power: num,
    level: num,
    diff: num,
    map: ref("Map"),
    part: num,
    next_part: ref("Legacy_team_chapter"),
    part_type: num,
    interval: list(num),
    monster_refresh1: spawns,
    bossModel: ref("UnitModel"),
    time: num,
    reward: goodsList,
    /** Defence value at the start of the fight. */
    level_defence: num,
    /** Server day on which the level unlocks. 1 is the opening day. */
    unlock_day: num,
  },
  ["index", "level", "diff"],
)

/** One level of a wing dungeon. */
export const Dark_trial_chapter = table(
  "id",
  {
    id: num,
    index: num,
    type: num,
    power: num,
    level: num,
    map: ref("Map"),
    /** The fight mode. */
    part_type: num,
    difficulty: num,
    star: num,
    interval: list(num),
    monster_refresh1: spawns,
    time: num,
    first_reward: goodsList,
    daily_reward: goodsList,
    /** [server day, attribute changes in parts of 10000] */
    difficulty_adjust: list(tuple(num, attributes)),
    bossModel: ref("UnitModel"),
    /** Server day from which the level can be played. */
    time_limit: num,
  },
  ["index"],
)

/** One level of the fate dungeon. */
export const Fate_chapter = table(
  "id",
  {
    id: num,
    index: num,
    power: num,
    level: num,
    map: ref("Map"),
    part_type: num,
    interval: list(num),
    monster_refresh1: spawns,
    time: num,
    first_reward: goodsList,
    daily_reward: goodsList,
    /** [server day, attribute changes in parts of 10000] */
    difficulty_adjust: list(tuple(num, attributes)),
    bossModel: ref("UnitModel"),
    /** Server day from which the level can be played. */
    time_limit: num,
  },
  ["index"],
)

/** One part of the artifact preview fight. */
export const Artifact_preview_chapter = table(
  "id",
  {
    id: num,
    index: num,
    power: num,
    level: num,
    map: ref("Map"),
    part_type: num,
    part: num,
    next_part: ref("Artifact_preview_chapter"),
    interval: list(num),
    monster_refresh1: spawns,
    time: num,
    reward: goodsList,
    bossModel: ref("UnitModel"),
  },
  ["index"],
)
