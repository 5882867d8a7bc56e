/** The main chapter and its monsters. Both tables are stored in parts of 500 chapter ids. */

import { big, goodsList, list, masked, num, ref, str, table, tuple } from "../columns"
import { control, reachAndRates, resistances } from "../unitAttributes"

/** One part of the main chapter. */
export const Chapter = table(
  "id",
  {
    id: num,
    /** The stage. All rows with this index are its parts, in order. */
    index: num,
    type: num,
    /** The difficulty tier. */
    level: num,
    power: num,
    map: ref("Map"),
    chapter: num,
    /** The stage's number in its chapter. */
    section: num,
    /** The part of the map, from 1. */
    part: num,
    /** 1 marks the boss part. */
    part_type: num,
    next_part: ref("Chapter"),
    /** For each wave, the seconds between two spawns. */
    interval: list(num),
    monster_refresh1: list(tuple(ref("MainUnit"), num)),
    monster_refresh2: list(tuple(ref("MainUnit"), num)),
    monster_refresh3: list(tuple(ref("MainUnit"), num)),
    monster_refresh4: list(tuple(ref("MainUnit"), num)),
    monster_refresh5: list(tuple(ref("MainUnit"), num)),
    /** In seconds. 0: no limit. */
    time: num,
    /** [goods id, amount per minute] */
    online_reward1: goodsList,
    /** [goods id, amount per ten minutes] */
    online_reward2: goodsList,
    /** [goods id, amount per minute] */
    offline_reward1: goodsList,
    /** [goods id, amount per ten minutes] */
    offline_reward2: goodsList,
    bossModel: ref("UnitModel"),
    min_part_time: num,
  },
  ["index"],
)

/** One monster or boss of the main chapter. */
export const MainUnit = table("id", {
  id: num,
  model: ref("UnitModel"),
  type: ref("UnitType"),
  hatred_type: num,
  ai: str,
  att_skill: ref("Skill"),
  skills: list(ref("Skill")),
  passiveSkills: list(ref("Skill")),
  dead_effect: ref("Effect"),
  att: big,
  def: masked,
  hp: big,
  ...reachAndRates,
  bullet: ref("Bullet"),
  destoryTime: num,
  ...control,
  ...resistances,
  kill_reward: goodsList,
  first_kill_reward: goodsList,
  petrace: ref("Petrace"),
  /** [trigger, not read, seconds between two texts, limit, probability from 0 to 1] */
  dialogue: list(list(num)),
  /** The first list has `Dialogue` ids from its third element on. */
  dialogue_list: list(list(num)),
  apperanceID: ref("Appearance"),
  partID: num,
})
