/** Fight modes, the places they are fought in and what units say. */

import { list, num, point, ref, str, table, text, tuple } from "../columns"

/** One fight mode; the ids are those of `ChapterType`. */
export const Chapter_type = table("id", {
  id: num,
  name: text,
  config: str,
  /** Offered when the tickets are used up. */
  ad: ref("Ads"),
  open_id: ref("NewFuncOpen"),
  desc: text,
  /** 1 keeps the clock from part to part. */
  time_type: num,
  /** Where each player stands in fights of many. */
  player_points: list(point),
  /** 0: skills are never cast by hand. */
  manual_skill: num,
  /** 1: units speak. */
  pet_dialogue: num,
  /** 0: bonuses against monsters don't count. */
  pve: num,
  /** Its place among the dungeons; 0 isn't listed. */
  order: num,
})

/** One battle map. */
// biome-ignore lint/suspicious/noShadowRestrictedNames: tables bear the names that the data gives them
export const Map = table("id", {
  id: num,
  path: str,
  /** [id, x, y]; a boss stands on point 1. */
  points: list(tuple(num, num, num)),
  /** Red, green and blue that tint the units. */
  color: list(num),
  move: num,
})

/** One speech-bubble text of a unit. */
export const Dialogue = table("id", {
  id: num,
  text: text,
})
