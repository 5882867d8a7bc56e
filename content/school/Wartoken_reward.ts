/*
 * Sets the goods of the pass in two lists of five, without a `second` list.
 */
import { Goods } from "../../build/generated/goods"
import { passLevels } from "../passes/passLevels"

export default passLevels(5, 10, 50, {
  free: [Goods.PaperClip, Goods.Scroll, Goods.HallPass, Goods.Box, Goods.Oats],
  paid: [Goods.HallPass, Goods.PaperClip, Goods.PencilCase, Goods.HallPass, Goods.Diamond],
})
