/*
 * Sets the goods of the pass in three lists of five. BlossomBox is only in `second`, where it
 * comes twice.
 */
import { Goods } from "../../build/generated/goods"
import { passLevels } from "../passes/passLevels"

export default passLevels(15, 10, 80, {
  free: [Goods.CherryBlossom, Goods.Box, Goods.WishingLamp, Goods.Scroll, Goods.Oats],
  paid: [Goods.WishingLamp, Goods.CherryBlossom, Goods.Whetstone, Goods.WishingLamp, Goods.Diamond],
  second: [Goods.CherryBlossom, Goods.WishingLamp, Goods.BlossomBox, Goods.Whetstone, Goods.BlossomBox],
})
