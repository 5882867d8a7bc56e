/*
 * Builds ten levels for each fate card, with their costs, bonuses and refunds.
 */
import { Goods } from "../../build/generated/goods"
import { AttributeBonus } from "../../src/config/contract/attributes"
import { levels } from "../curve"
import { artOf, cards } from "./cards"

const TOP = 10

const price = (quality: number, level: number) => 5 * quality * level

export default cards.flatMap(({ fate_id, quality, suit }) =>
  levels(TOP, level => {
    // Quality 5 starts at 40 and gains 15 per level, which makes 175 at level 10.
    const share = 8 * quality + 3 * quality * (level - 1)
    // The dust paid to get here. For quality 5 at level 3 it is 25 + 50 = 75, so breakdown_reward
    // is 75 + 60 = 135.
    const spent = levels(level - 1, before => price(quality, before)).reduce((sum, dust) => sum + dust, 0)
    return {
      fate_id,
      level,
      expend: level < TOP ? [[Goods.FateDust, price(quality, level)]] : [],
      attr: [
        [AttributeBonus.Attack, share],
        [AttributeBonus.Health, share],
      ],
      skill: [[artOf(suit), quality + Math.floor((level - 1) / 3)]],
      breakdown_reward: [[Goods.FateDust, 3 * quality * quality + Math.floor(0.8 * spent)]],
      power: 3 * quality * (level + 2),
    }
  }),
)
