/*
 * Leaves the rank prizes to `festivalPrizes`, with Whetstone and its two amounts.
 */
import { Goods } from "../../build/generated/goods"
import { ActivityType } from "../../src/config/contract/activities"
import { festivalPrizes } from "../activities/rankPrizes"

export default festivalPrizes(ActivityType.SakuraPass, 15, Goods.Whetstone, [500, 300])
