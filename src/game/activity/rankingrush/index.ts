/*
 * Registers the store of opened rounds and counts its mark towards the red dot of each race.
 */
import { raceTypes } from "../framework/ActivityDefine"
import { countActivityRed } from "../framework/activityReds"
import { RankingRushDataCache } from "./RankingRushDataCache"

ISInclude.RankingRushDataCache = RankingRushDataCache
for (const type of raceTypes) countActivityRed(type, () => ISN("RankingRushDataCache").getRed(type))
