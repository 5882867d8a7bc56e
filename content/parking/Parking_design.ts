/*
 * Expands each decoration into rows for the levels 0 to 5, joining its own data with the picture,
 * cost item and bonus keys of its position. Costs and bonuses grow with both quality and level.
 */
import { AttributeBonus } from "../../src/config/contract/attributes"
import { both } from "../both"
import { levels } from "../curve"
import { decorations, positions } from "./decorations"

const TOP = 5
const FLOOR = 2
const gains = {
  coin: {
    en: "Per level, mounts here earn ##1% more coins.",
    de: "Je Stufe verdienen Reittiere hier ##1 % mehr Münzen.",
  },
  exp: { en: "Per level, mounts here learn ##1% more.", de: "Je Stufe lernen Reittiere hier ##1 % mehr." },
  spec: { en: "Per level, mounts here find ##1% more.", de: "Je Stufe finden Reittiere hier ##1 % mehr." },
}

/** Level 0 is a locked decoration. */
export default decorations.flatMap(({ id, position, name, style, icon, quality }, i) => {
  const { thing, goods, bonus, defence } = positions[position]!
  // Compares with the entry before, so decorations of one position must stay together in the list.
  // A split group would get a second initial decoration.
  const isFirst = decorations[i - 1]?.position !== position
  const picture = `${thing}_${style}`
  return levels(TOP + 1, number => {
    const level = number - 1
    // Counts hundredths of the percent in the description. Quality 4 at level 3 gives 1200 for
    // `effect` and a fifth of it, 240, for `pvp_effect`.
    const share = 100 * quality * level
    return {
      id,
      level,
      position,
      // The cost of the next level.
      expend: level < TOP ? [[goods, quality * (level + 1)]] : [],
      own_attrs: [[AttributeBonus.Health, 8 * quality * level]],
      effect: level ? [[bonus, share]] : [],
      pvp_effect: level ? [[defence, share / 5]] : [],
      if_initial: Number(isFirst),
      name: both(name),
      path: picture,
      show_path: picture,
      icon,
      ...(position === FLOOR && {
        admin_path: `board_${style}`,
        park_pos: `spot_${style}`,
        park_stage: `stage_${style}`,
      }),
      desc: gains[bonus],
      desc_parm: [quality],
      power: 2 * quality * level,
    }
  })
})
