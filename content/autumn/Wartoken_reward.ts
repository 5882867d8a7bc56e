/*
 * Builds the levels of the autumn pass from five free and five paid kinds of goods.
 */
import { Goods } from "../../build/generated/goods"
import { passLevels } from "../passes/passLevels"

export default passLevels(6, 10, 180, {
  free: [Goods.Mooncake, Goods.Box, Goods.LanternTicket, Goods.Scroll, Goods.Whistle],
  paid: [Goods.LanternTicket, Goods.Mooncake, Goods.Whetstone, Goods.LanternTicket, Goods.Diamond],
})
