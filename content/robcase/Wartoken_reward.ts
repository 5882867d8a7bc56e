import { Goods } from "../../build/generated/goods"
import { passLevels } from "../passes/passLevels"

export default passLevels(31, 10, 80, {
  free: [Goods.WrappedSweet, Goods.Whistle, Goods.Battery, Goods.Box, Goods.Scroll],
  paid: [Goods.Battery, Goods.WrappedSweet, Goods.Oats, Goods.Battery, Goods.Diamond],
  second: [Goods.Scroll, Goods.Whetstone, Goods.Battery, Goods.WrappedSweet, Goods.Diamond],
})
