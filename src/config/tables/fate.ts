/** Fate cards. */

import { attributes, goods, goodsList, list, num, ref, skills, str, table, text, tuple } from "../columns"

/** One fate card. */
export const Fate = table(
  "fate_id",
  {
    fate_id: num,
    name: text,
    quality: num,
    /** Cards that can't be worn together with this one. */
    mutually_exclusive: list(ref("Fate")),
    icon: str,
    /** Effect on the model of the wearer. */
    effect: ref("Effect"),
  },
  ["quality"],
)

/** One level of one fate card. */
export const Fate_level = table(["fate_id", "level"], {
  fate_id: ref("Fate"),
  level: num,
  expend: goodsList,
  attr: attributes,
  skill: skills,
  breakdown_reward: goodsList,
  power: num,
})

/** One fusion recipe. */
export const Fate_fusion = table("id", {
  id: num,
  get_fate_id: ref("Fate"),
  /** Alternative pairs of cards. The first one is shown. */
  material_fate_id: list(tuple(ref("Fate"), ref("Fate"))),
  passive_skill_group: list(num),
  desc: text,
  same_kind: list(ref("Fate")),
})

/** One entry of the wish preview. */
export const Fate_draw = table(
  "id",
  {
    id: num,
    type: num,
    reward: goods,
    /** Chance in parts of 10000. Rows with the same value form a grade. */
    weights: num,
    is_guaranteed: num,
  },
  ["weights"],
)
