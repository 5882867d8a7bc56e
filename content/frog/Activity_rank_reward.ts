/*
 * Builds the ranking prizes tied to the frog festival's pass by handing its activity type, the
 * main goods and two amounts to `festivalPrizes`.
 */
import { Goods } from "../../build/generated/goods"
import { ActivityType } from "../../src/config/contract/activities"
import { festivalPrizes } from "../activities/rankPrizes"

/**
 * The 30 is the same number that Wartoken_reward passes to `passLevels` for this festival.
 */
export default festivalPrizes(ActivityType.FrogPass, 30, Goods.Feather, [300, 200])
