/** Chapters of the fights between players. All have the same columns. Only `map`, `part` and `time` are read. */

import { goodsList, list, num, ref, spawns, table } from "../columns"

const duel = {
  id: num,
  index: num,
  power: num,
  level: num,
  map: ref("Map"),
  part_type: num,
  part: num,
  next_part: num,
  interval: list(num),
  monster_refresh1: spawns,
  monster_refresh2: spawns,
  monster_refresh3: spawns,
  monster_refresh4: spawns,
  monster_refresh5: spawns,
  time: num,
  reward: goodsList,
}

/** Fights in the arena and in Halloween's den (`ChapterType.Arena`, `HalloweenPvp`). */
export const Pvp_chapter = table("id", duel, ["index"])

/** The duel with another player (RoleSolo 12). */
export const Pk_chapter = table("id", duel, ["index"])

/** The fight against a farm thief (Farm 10). */
export const Farm_pvp_chapter = table("id", duel, ["index"])

/** The car-park robbing fight (ParkPvp 19). */
export const Park_pvp_chapter = table("id", duel, ["index"])

/** The cross-server competition fight (CrossPvp 15). */
export const Cross_pvp_chapter = table("id", duel, ["index"])

/** The guild-war fight (Gvg 14). */
export const Family_brawl_chapter = table("id", duel, ["index"])

/** Fights between players in the realm war (`ChapterType.CrossWarPvp`). */
export const Kf_war_chapter = table("id", duel, ["index"])

/** Fights against monsters in the realm war (`ChapterType.CrossWarMonster`). */
export const Kf_war_chapter_monster = table("id", duel, ["index"])

/** The capture fight (Slave 25). */
export const Capture_slave = table("id", duel, ["index"])
