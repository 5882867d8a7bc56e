/*
 * Expands each collectable skill into 30 levels with price, coefficients, attack bonus and power.
 */
import { AttributeBonus } from "../../src/config/contract/attributes"
import { levels, piecesFor } from "../curve"
import { panelSkills } from "./panel"

const TOP = 30

export default panelSkills.flatMap(({ id, goods, quality, coefficients, desc }) =>
  levels(TOP, level => {
    // Only the first coefficient grows, by 5 % of its base per level: 26000 becomes 28600 at level
    // 3, which the description shows as 286.
    const scaled = coefficients.map((value, i) => (i ? value : Math.round(value * (1 + 0.05 * (level - 1)))))
    // In parts of 10000: quality 2 at level 5 gives 100, shown as 1 %.
    const bonus = 10 * quality * level
    return {
      id,
      level,
      desc,
      // The price of reaching this level.
      expend: [[goods, piecesFor(level)]],
      desc_parm: [Math.round(scaled[0]! / 100)],
      skillCoefficient: scaled,
      ownEffect: [[AttributeBonus.Attack, bonus]],
      ownDesc: { en: "Attack bonus +##1%", de: "Angriffsbonus +##1 %" },
      ownDesc_parm: [bonus / 100],
      power: quality * (level + 19),
    }
  }),
)
