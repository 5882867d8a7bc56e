import { Goods } from "../../build/generated/goods"
import { growth, levels, tidy } from "../curve"

/** Damage goals of the whole server, and the reward for each participant. Later days use the last row. */
export default levels(30, day => ({
  day,
  total_dmg: [1, 2, 4, 7, 12].map(share => tidy(share * 1_600_000 * growth(3 * day))),
  reward_participate: [1, 2, 3, 4, 5].map(step => [[Goods.Diamond, 20 * step]]),
}))
