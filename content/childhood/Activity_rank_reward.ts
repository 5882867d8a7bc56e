/*
 * Builds the rank rewards of the Childhood event by handing oats and two amounts to
 * `festivalPrizes`.
 */
import { Goods } from "../../build/generated/goods"
import { ActivityType } from "../../src/config/contract/activities"
import { festivalPrizes } from "../activities/rankPrizes"

export default festivalPrizes(ActivityType.Childhood, 1, Goods.Oats, [500, 300])
