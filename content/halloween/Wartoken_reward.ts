/*
 * Fills the levels of the night pass from one free and one paid list of five goods.
 */
import { Goods } from "../../build/generated/goods"
import { passLevels } from "../passes/passLevels"

/**
 * The 11 equals the `group_id` of the pass in Activity_term.
 */
export default passLevels(11, 10, 100, {
  free: [Goods.MidnightSweet, Goods.Whetstone, Goods.CandleStub, Goods.Box, Goods.Scroll],
  paid: [Goods.CandleStub, Goods.MidnightSweet, Goods.Whistle, Goods.CandleStub, Goods.Diamond],
})
