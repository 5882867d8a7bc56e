import { levels } from "../curve"
import { found, SKIN_TOP } from "./wings"

export default found.flatMap(({ id, goods, skill, quality }) =>
  levels(SKIN_TOP + 1, number => {
    const level = number - 1
    return {
      back_id: id,
      skin_level: level,
      power: 40 * quality * level,
      // The price of the next level.
      expend: level < SKIN_TOP ? [[goods, 1 + Math.floor(level / 3)]] : [],
      skin_skill: level ? [[skill, level]] : [],
      attr: level ? [[3002, 50 * quality * level]] : [],
    }
  }),
)
