import { levels, priceOfPickaxe, soldIn } from "./rules"

const GIFT = 21

/** Each level starts with coins for six pickaxes, and two gifts. */
export default levels.map(level => ({
  id: level,
  level,
  initial_coin: 6 * priceOfPickaxe(soldIn(level)),
  initial_pick: [GIFT, GIFT],
}))
