/** Equipment and the treasure box that gives it. */

import { attributes, goodsList, list, num, ref, str, table, text, tuple } from "../columns"

/** One equipment template, the `config_id` of equipment records. */
export const Equipment = table("id", {
  id: num,
  name: text,
  level: num,
  /** Where it is worn, 1 to 10. */
  part: num,
  quality: ref("Color"),
  /** How many random attributes. */
  number: num,
  /** The group of `Equipment_attr` that re-rolls draw from. */
  advanced: num,
  multiple: list(num),
  suitId: ref("Equipment_suit"),
  icon: str,
  atlas: str,
  /** The type of jobs it was made for. */
  job: num,
  /** The type of jobs that may wear it; 0 is all. */
  wearable: num,
  gradeRange: list(num),
  /** Base attributes, then random ones. */
  preAttr: list(attributes),
  /** 1 asks before it is sold. */
  is_precious: num,
  drop_condition: text,
  unlock_level: num,
  /** 1 is listed as a look once obtained. */
  preview: num,
  /** 1 is never a look. */
  is_hide: num,
})

/** One bonus step of an equipment set. */
export const Equipment_suit = table(["suit_id", "num"], {
  suit_id: num,
  /** How many pieces this step needs. */
  num: num,
  effect: attributes,
  desc: text,
  name: text,
})

/** One level of the treasure box. */
export const Treasure_level = table("level", {
  level: num,
  /** The steps to the next level, each paid on its own. */
  expend: goodsList,
  /** [quality, weight] */
  pro_quality: list(tuple(num, num)),
  /** Seconds of the upgrade after the last step. */
  time: num,
  ticketprob: num,
  ticketmax: num,
  skin: num,
})
