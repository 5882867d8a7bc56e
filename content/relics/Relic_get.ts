import { Goods } from "../../build/generated/goods"
import { levels } from "../curve"
import { relics } from "./relics"

/** The price rises with each found relic. */
export default levels(relics.length, num => ({
  num,
  relic_pool: relics.map(({ id }) => id),
  cost: [[Goods.RelicShard, 20 + 15 * (num - 1)]],
}))
