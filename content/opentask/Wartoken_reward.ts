/*
 * Gives pass 2 ten levels of 100 experience each, with three reward tracks.
 */
import { Goods } from "../../build/generated/goods"
import { passLevels } from "../passes/passLevels"

export default passLevels(2, 10, 100, {
  free: [Goods.Box, Goods.Scroll],
  paid: [Goods.Whistle, Goods.Box],
  second: [Goods.Feather, Goods.Scroll],
})
