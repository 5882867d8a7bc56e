import { levels } from "../curve"
import { relics } from "./relics"

/** The price rises with each found relic. */
export default levels(relics.length, num => ({
  num,
  relic_pool: relics.map(({ id }) => id),
  cost: [[7, 20 + 15 * (num - 1)]],
}))
