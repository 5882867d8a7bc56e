import { Goods } from "../../build/generated/goods"
import { levels } from "../curve"
import { HIGHEST_SUM } from "./Mount_ability"

/** Price and success rate of an attempt, by the sum of all talent levels. */
export default levels(HIGHEST_SUM + 1, number => {
  const total = number - 1
  return {
    total_level: total,
    cost: [[Goods.Horseshoe, 3 + Math.floor(total ** 3 / 500)]],
    success_rate: Math.max(10000 - 120 * total, 3000),
  }
})
