import { Goods } from "../../build/generated/goods"
import { AttributeBonus } from "../../src/config/contract/attributes"
import { levels, tidy } from "../curve"
import { found, tamed } from "../mounts/mounts"

const TOP = 10

/** All mounts can be parked. Higher parking levels raise the income and the player's attributes. */
export default [...tamed, ...found].flatMap(({ id, quality }) =>
  levels(TOP, level => ({
    id,
    level,
    // Total experience. A parked mount earns about 5000 a day, and a book gives 2000.
    expend: tidy(2000 * (level - 1) ** 3),
    own_attrs: [
      [AttributeBonus.Attack, 4 * quality * (level - 1)],
      [AttributeBonus.Health, 6 * quality * (level - 1)],
      [AttributeBonus.Defence, 4 * quality * (level - 1)],
    ],
    rate: 3 + quality + level,
    drop_show: [Goods.Gold, Goods.Oats, Goods.Box, ...(quality > 4 ? [Goods.Horseshoe] : [])],
    power: 4 * quality * (level - 1),
  })),
)
