/*
 * Puts the control and the data cache into `ISInclude` under their class names and connects the
 * red dots of four pools to the cache.
 */
import { ActivityType } from "../../../config/contract/activities"
import { countActivityRed } from "../framework/activityReds"
import { HorseCarnivalControl } from "./HorseCarnivalControl"
import { HorseCarnivalDataCache } from "./HorseCarnivalDataCache"

ISInclude.HorseCarnivalControl = HorseCarnivalControl
ISInclude.HorseCarnivalDataCache = HorseCarnivalDataCache

const { HorseCarnival, Artifact, Artifact1, Fate } = ActivityType
// All four pools are in the cache's `QUIET` list, so owned tickets never light these dots:
// `getRedNum` gives 1 here just for a claimable reward for the number of draws.
for (const pool of [HorseCarnival, Artifact, Artifact1, Fate])
  countActivityRed(pool, () => ISN("HorseCarnivalDataCache").getRedNum(pool))
