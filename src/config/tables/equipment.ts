/** Equipment and the treasure box that gives it. */

import { attributes, goodsList, list, num, ref, str, table, text, tuple } from "../columns"

/**
 * One equipment template (the config_id of an equipment record): name, level, part, quality, set, icon, job, wear and
 * grade rules, preset attributes, drop condition, unlock level, preview and hide flags.
 */
export const Equipment = table("id", {
  id: num,
  name: text,
  level: num,
  part: num,
  quality: ref("Color"),
  number: num,
  advanced: num,
  multiple: list(num),
  suitId: ref("Equipment_suit"),
  icon: str,
  atlas: str,
  job: num,
  wearable: num,
  gradeRange: list(num),
  preAttr: list(attributes),
  is_precious: num,
  drop_condition: text,
  unlock_level: num,
  preview: num,
  is_hide: num,
})

/** One bonus step of an equipment set: the number of pieces needed, its effect, description and set name. */
export const Equipment_suit = table(["suit_id", "num"], {
  suit_id: num,
  num: num,
  effect: attributes,
  desc: text,
  name: text,
})

/**
 * One treasure-box level: the upgrade steps from this level, the quality weights of the equipment it gives, the
 * upgrade time in seconds, the ticket columns and the box skin.
 */
export const Treasure_level = table("level", {
  level: num,
  expend: goodsList,
  pro_quality: list(tuple(num, num)),
  time: num,
  ticketprob: num,
  ticketmax: num,
  skin: num,
})
