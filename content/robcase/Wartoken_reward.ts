/*
 * Sets the goods of the pass in three lists of five. In `paid` and `second`, the fifth is Diamond.
 */
import { Goods } from "../../build/generated/goods"
import { passLevels } from "../passes/passLevels"

export default passLevels(31, 10, 80, {
  free: [Goods.WrappedSweet, Goods.Whistle, Goods.Flashlight, Goods.Box, Goods.Scroll],
  paid: [Goods.Flashlight, Goods.WrappedSweet, Goods.Oats, Goods.Flashlight, Goods.Diamond],
  second: [Goods.Scroll, Goods.Whetstone, Goods.Flashlight, Goods.WrappedSweet, Goods.Diamond],
})
