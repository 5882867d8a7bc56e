import { Goods } from "../../build/generated/goods"
import { AttributeBonus } from "../../src/config/contract/attributes"
import { levels } from "../curve"

/** Dresses. `share` is the percentage bonus on attack and health per level, `first` the factor of the first level. */
const outfits: [id: number, share: number, first: number][] = [
  [9, 50, 0],
  [10, 150, 1],
  [11, 100, 1],
  [12, 120, 1],
  [13, 120, 1],
]
const TOP = 5
/** The default dress has one level. */
const DEFAULT = 9

export default outfits.flatMap(([skin_id, share, first]) =>
  levels(skin_id === DEFAULT ? 1 : TOP, skin_level => ({
    skin_id,
    skin_level,
    power: 20 * (skin_level - 1 + first),
    expend: skin_id !== DEFAULT && skin_level < TOP ? [[Goods.Oats, 100 * skin_level ** 2]] : [],
    attr: [
      [AttributeBonus.Attack, share * (skin_level - 1 + first)],
      [AttributeBonus.Health, share * (skin_level - 1 + first)],
    ],
  })),
)
