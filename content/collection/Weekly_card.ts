/*
 * Builds seven daily rewards, each made of diamonds and 15 pieces of an extra.
 */
import { Goods } from "../../build/generated/goods"
import { levels } from "../curve"

/**
 * Needs an entry for each of the seven days, in order.
 */
const extras = [Goods.Box, Goods.Scroll, Goods.Hourglass, Goods.Whistle, Goods.Box, Goods.Scroll, Goods.Whistle]

export default levels(7, day => ({
  id: day,
  act_group: 1,
  day,
  reward: [
    [Goods.Diamond, day === 7 ? 500 : 120],
    [extras[day - 1]!, 15],
  ],
}))
