/*
 * Builds the levels of the artifacts' skills; the manual and the automatic skill of a found
 * artifact get equal values.
 */
import { AttribDefine } from "../../src/config/contract/attributes"
import { both } from "../both"
import { levels } from "../curve"
import { shareOf } from "../foundLooks"
import { found } from "./artifacts"

const TOP = 15

export default [
  ...levels(10, level => shareOf(7700, level, AttribDefine.att_dam, 100 + 60 * level, 60 * level)),
  ...found.flatMap(({ skill, coefficients, desc }) =>
    [skill, skill + 10].flatMap(id =>
      levels(TOP, level => {
        // Only the first coefficient grows, by 6% of its base per level: 22000 becomes 35200 at
        // level 11, for which the text shows 352.
        const grown = coefficients.map((value, i) => (i ? value : Math.round(value * (1 + 0.06 * (level - 1)))))
        return {
          id,
          level,
          desc: both(desc),
          desc_parm: [Math.round(grown[0]! / 100)],
          skillCoefficient: grown,
          power: 20 * level,
        }
      }),
    ),
  ),
]
