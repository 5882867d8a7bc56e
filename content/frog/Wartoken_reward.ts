/*
 * Fills the levels of the pond pass from three lists of five goods, one free and two paid.
 */
import { Goods } from "../../build/generated/goods"
import { passLevels } from "../passes/passLevels"

/**
 * Pay_mall offers two passes for this festival, and there are two lists beside the free one.
 */
export default passLevels(30, 10, 130, {
  free: [Goods.WaterLily, Goods.Scroll, Goods.FatFly, Goods.Box, Goods.Whistle],
  paid: [Goods.FatFly, Goods.WaterLily, Goods.Feather, Goods.FatFly, Goods.Diamond],
  second: [Goods.WaterLily, Goods.FatFly, Goods.Whistle, Goods.WaterLily, Goods.FatFly],
})
