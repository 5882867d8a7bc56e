/** Equipment and the treasure box. */

import { attributes, goodsList, list, num, ref, str, table, text, tuple } from "../columns"

/** One equipment template. Equipment records refer to it with `config_id`. */
export const Equipment = table("id", {
  id: num,
  name: text,
  level: num,
  /** The slot, 1 to 10. */
  part: num,
  quality: ref("Color"),
  /** Number of random attributes. */
  number: num,
  /** Group of `Equipment_attr` for re-rolled attributes. */
  advanced: num,
  multiple: list(num),
  suitId: ref("Equipment_suit"),
  icon: str,
  atlas: str,
  /** Job type of the look. */
  job: num,
  /** Job type that can wear the piece. 0: all. */
  wearable: num,
  gradeRange: list(num),
  /** [base attributes, random attributes] */
  preAttr: list(attributes),
  /** 1: selling needs a confirmation. */
  is_precious: num,
  drop_condition: text,
  unlock_level: num,
  /** 1: listed as a look only after the player has obtained it. */
  preview: num,
  /** 1: not available as a look. */
  is_hide: num,
})

/** One bonus step of an equipment set. */
export const Equipment_suit = table(["suit_id", "num"], {
  suit_id: num,
  /** Number of worn pieces that this step needs. */
  num: num,
  effect: attributes,
  desc: text,
  name: text,
})

/** One level of the treasure box. */
export const Treasure_level = table("level", {
  level: num,
  /** Cost of each step to the next level. */
  expend: goodsList,
  /** [quality, weight] */
  pro_quality: list(tuple(num, num)),
  /** Duration of the upgrade after the last step, in seconds. */
  time: num,
  ticketprob: num,
  ticketmax: num,
  skin: num,
})
