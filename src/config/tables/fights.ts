/** Fight modes, battle maps and speech bubbles. */

import { list, num, point, ref, str, table, text, tuple } from "../columns"

/** One fight mode. The id is a `ChapterType`. */
export const Chapter_type = table("id", {
  id: num,
  name: text,
  config: str,
  /** The ad offered when the player has no tickets. */
  ad: ref("Ads"),
  open_id: ref("NewFuncOpen"),
  desc: text,
  /** 1: the time limit covers all parts together. */
  time_type: num,
  /** The players' positions in shared boss fights. */
  player_points: list(point),
  /** 0: skills can't be cast by hand. */
  manual_skill: num,
  /** 1: units show speech bubbles. */
  pet_dialogue: num,
  /** 0: the attributes `pve_dam` and `pve_resist` don't apply. */
  pve: num,
  /** Position on the dungeon screen. 0: not listed. */
  order: num,
})

/** One battle map. */
// biome-ignore lint/suspicious/noShadowRestrictedNames: tables keep the names of the data files
export const Map = table("id", {
  id: num,
  path: str,
  /** Spawn points: [id, x, y]. Bosses are placed on point 1. */
  points: list(tuple(num, num, num)),
  /** Tint of the units: [red, green, blue]. */
  color: list(num),
  move: num,
})

/** One speech-bubble text of a unit. */
export const Dialogue = table("id", {
  id: num,
  text: text,
})
