import { Goods } from "../../build/generated/goods"
import { levels, tidy } from "../curve"
import { found, tamed } from "../mounts/mounts"

const TOP = 10
/** Attack, health and defence, by shares of 10000. */
const [ATTACK, HEALTH, DEFENCE] = [3001, 3002, 3024]

/** All mounts can be parked. Higher parking levels raise the income and the player's attributes. */
export default [...tamed, ...found].flatMap(({ id, quality }) =>
  levels(TOP, level => ({
    id,
    level,
    // Total experience. A parked mount earns about 5000 a day, and a book gives 2000.
    expend: tidy(2000 * (level - 1) ** 3),
    own_attrs: [
      [ATTACK, 4 * quality * (level - 1)],
      [HEALTH, 6 * quality * (level - 1)],
      [DEFENCE, 4 * quality * (level - 1)],
    ],
    rate: 3 + quality + level,
    drop_show: [Goods.Gold, Goods.Oats, Goods.Box, ...(quality > 4 ? [Goods.Horseshoe] : [])],
    power: 4 * quality * (level - 1),
  })),
)
