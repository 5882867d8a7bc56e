import { countActivityRed } from "../framework/activityReds"
import { RankingRushDataCache } from "./RankingRushDataCache"
import { raceTypes } from "./races"

ISInclude.RankingRushDataCache = RankingRushDataCache
for (const type of raceTypes) countActivityRed(type, () => ISN("RankingRushDataCache").getRed(type))
