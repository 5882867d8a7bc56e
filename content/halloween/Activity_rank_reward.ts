/*
 * Builds the ranking prizes of the Halloween festival from its main goods, whetstones, and two
 * amounts.
 */
import { Goods } from "../../build/generated/goods"
import { ActivityType } from "../../src/config/contract/activities"
import { festivalPrizes } from "../activities/rankPrizes"

/**
 * Activity_term gives the row of this activity type the same group, 1.
 */
export default festivalPrizes(ActivityType.Halloween, 1, Goods.Whetstone, [1000, 600])
