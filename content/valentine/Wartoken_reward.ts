/*
 * Builds the rewards of the couple pass from three tracks of goods.
 */
import { Goods } from "../../build/generated/goods"
import { passLevels } from "../passes/passLevels"

/**
 * The 19 has to match the one in the condition of `tier` in `Pay_mall.ts`.
 */
export default passLevels(19, 30, 20, {
  free: [Goods.Box, Goods.Scroll, Goods.GardenRose, Goods.Whistle, Goods.Oats],
  paid: [Goods.Oats, Goods.Whetstone, Goods.Bouquet, Goods.Scroll, Goods.Diamond],
  second: [Goods.GardenRose, Goods.Box, Goods.Whistle, Goods.Oats, Goods.Scroll],
})
