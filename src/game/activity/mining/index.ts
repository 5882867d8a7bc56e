/*
 * Puts the mining control and data cache on `ISInclude` when imported.
 */
import { ActivityMiningControl } from "./ActivityMiningControl"
import { ActivityMiningDataCache } from "./ActivityMiningDataCache"

ISInclude.ActivityMiningControl = ActivityMiningControl
ISInclude.ActivityMiningDataCache = ActivityMiningDataCache
