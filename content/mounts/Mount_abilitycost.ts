import { levels } from "../curve"
import { MOST_TALENTS } from "./Mount_ability"

/** The more a mount knows, the dearer and the less certain the next trick. */
export default levels(MOST_TALENTS + 1, number => {
  const total = number - 1
  return {
    total_level: total,
    cost: [[1025, 3 + Math.floor(total / 3)]],
    success_rate: Math.max(10000 - 120 * total, 3000),
  }
})
