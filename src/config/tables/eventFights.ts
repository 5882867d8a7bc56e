/** The reverse war, the strategy event, the trick-or-treat arena and the partner event's flowers. */

import { goodsList, list, masked, mixed, num, ref, spawns, str, table, text, tuple } from "../columns"

/** One chapter of the reverse war. */
export const Reversion_war_chapter = table(
  "id",
  {
    id: num,
    desc: text,
    index: num,
    power: num,
    level: num,
    diff: num,
    map: ref("Map"),
    bossList: list(ref("Reversion_war_boss")),
    bossModel: ref("UnitModel"),
    time: num,
    task_group: ref("Activity_task_group"),
    unlock_day: num,
  },
  ["index", "level", "diff"],
)

/** One boss that defends a chapter. */
export const Reversion_war_boss = table("id", {
  id: num,
  name: text,
  desc: text,
  unitId: ref("Unit"),
  range: text,
})

/** Monsters that the player commands in the war of reversed roles. */
export const Reversion_war_chess = table("id", {
  id: num,
  name: text,
  spend: goodsList,
  unlock_day: num,
  /** In milliseconds. */
  initialCd: masked,
  /** In milliseconds. */
  maxCd: masked,
  icon: str,
  desc: text,
  quality: ref("Color"),
  unitId: ref("Unit"),
  speed: text,
  range: text,
  scaling: num,
  adjust_location: num,
})

/** One star milestone of one day. */
export const Reversion_war_reward = table("id", {
  id: num,
  day: num,
  star_num: num,
  /** Empty: free, [1]: for an ad, [2, bundle id]: with a purchase. */
  get_way: list(num),
  reward: goodsList,
  desc: text,
  desc_parm: list(mixed),
})

/** One chapter of the strategy event's dungeon. */
export const Strategy_activity_chapter = table(
  "id",
  {
    id: num,
    name: text,
    index: num,
    power: num,
    level: num,
    diff: num,
    map: ref("Map"),
    part_type: num,
    interval_between_wave: list(num),
    interval_in_wave: list(num),
    monster_refresh1: spawns,
    monster_refresh2: spawns,
    monster_refresh3: spawns,
    monster_refresh4: spawns,
    monster_refresh5: spawns,
    time: num,
    reward: goodsList,
    score_bonus: num,
    extra_supply: goodsList,
  },
  ["index"],
)

/** The hero of the strategy event after a number of won chapters. `refresh_cost` is the price of new attributes. */
export const Strategy_activity_level = table(["chapter_progress", "level"], {
  chapter_progress: num,
  level: num,
  equipments: list(num),
  refresh_cost: num,
})

/** One milestone reward of the strategy event. */
export const Strategy_activity_milestone = table(
  "id",
  {
    id: num,
    condition: tuple(num, num),
    get_way: list(num),
    reward: goodsList,
  },
  ["reward"],
)

/** One pet of the strategy event. */
export const Strategy_activity_pet = table("id", {
  id: num,
  level: num,
  chapter_progress: num,
  open_day: num,
  unlock_cost: num,
  is_unlock: num,
})

/** One skill of the strategy event. */
export const Strategy_activity_skill = table("id", {
  id: num,
  level: num,
  chapter_progress: num,
  open_day: num,
  unlock_cost: num,
  is_unlock: num,
})

/** One attribute that an equipment re-roll can give. */
export const Equipment_attr = table("id", {
  id: num,
  group_id: num,
  attr_id: ref("Attribute"),
  type: num,
  pro: num,
  value: list(num),
})

/** One chapter of the trick-or-treat arena. */
export const Trick_or_treat_chapter = table(
  "chapter_id",
  {
    chapter_id: num,
    type: num,
    name: text,
    skills: list(ref("Skill")),
    reward: goodsList,
  },
  ["type"],
)

/** One kind of flower that can be given. */
export const Tanabata_flower = table("id", {
  id: ref("Goods"),
  flower_number: num,
  giftflower_number: num,
  lovesickness_number: list(num),
  is_show: num,
})

/** A sign-in reward of the partner event. */
export const Tanabata_checkin = table("id", {
  id: num,
  type: num,
  group_id: num,
  reward: goodsList,
})
