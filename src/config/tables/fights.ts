/** Fight modes, the places they are fought in and what units say. */

import { list, num, point, ref, str, table, text, tuple } from "../columns"

/**
 * One fight mode, keyed by its ChapterType id: name and description, ad, opening function, timing rule, player
 * positions and switches.
 */
export const Chapter_type = table("id", {
  id: num,
  name: text,
  config: str,
  ad: ref("Ads"),
  open_id: ref("NewFuncOpen"),
  desc: text,
  time_type: num,
  player_points: list(point),
  manual_skill: num,
  pet_dialogue: num,
  pve: num,
  order: num,
})

/** One battle map: background prefab, spawn points, colour and background movement. */
// biome-ignore lint/suspicious/noShadowRestrictedNames: tables bear the names that the data gives them
export const Map = table("id", {
  id: num,
  path: str,
  points: list(tuple(num, num, num)),
  color: list(num),
  move: num,
})

/** One speech-bubble text of a unit. */
export const Dialogue = table("id", {
  id: num,
  text: text,
})
