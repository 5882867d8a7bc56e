/*
 * Builds the levels of a pass with a free and a paid track, each given as five goods.
 */
import { Goods } from "../../build/generated/goods"
import { passLevels } from "../passes/passLevels"

export default passLevels(8, 10, 50, {
  free: [Goods.Marble, Goods.Whistle, Goods.BalloonTicket, Goods.Box, Goods.Oats],
  paid: [Goods.BalloonTicket, Goods.Marble, Goods.Oats, Goods.BalloonTicket, Goods.Diamond],
})
