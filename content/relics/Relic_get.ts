import { levels } from "../curve"
import { relics } from "./relics"

/** Every find costs a little more than the one before. */
export default levels(relics.length, num => ({
  num,
  relic_pool: relics.map(({ id }) => id),
  cost: [[7, 20 + 15 * (num - 1)]],
}))
