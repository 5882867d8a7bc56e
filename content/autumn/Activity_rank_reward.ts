/*
 * Hands the festival's settings to the shared builder of rank prizes.
 */
import { Goods } from "../../build/generated/goods"
import { festivalPrizes } from "../activities/rankPrizes"

export default festivalPrizes(34, 1, Goods.Whetstone, [500, 300])
