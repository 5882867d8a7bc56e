/*
 * Lists the pickaxes by level, then the gift. Attack doubles with each level, while the price
 * grows by about 2.2.
 */
import { GIFT_LEVEL } from "../../src/config/contract/eventGames"
import { priceOfPickaxe } from "./rules"

/** The highest level of a pickaxe. */
const BEST = 20

export default [
  ...Array.from({ length: BEST }, (_, i) => i + 1).map(level => ({
    level,
    hp: 4 + level,
    attack: 2 ** (level - 1),
    image: `pickaxe_${level}`,
    price: priceOfPickaxe(level),
  })),
  { level: GIFT_LEVEL, image: "gift", gift: 1 },
]
