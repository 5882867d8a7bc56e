/*
 * Registers the event's control and data cache on `ISInclude` when imported.
 */
import { ActivityStrategyControl } from "./ActivityStrategyControl"
import { ActivityStrategyDataCache } from "./ActivityStrategyDataCache"

ISInclude.ActivityStrategyControl = ActivityStrategyControl
ISInclude.ActivityStrategyDataCache = ActivityStrategyDataCache
