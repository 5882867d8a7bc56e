/*
 * Puts the festival's data cache and its control on the global `ISInclude`.
 */
import { ActivityFrogControl } from "./ActivityFrogControl"
import { ActivityFrogDataCache } from "./ActivityFrogDataCache"

ISInclude.ActivityFrogDataCache = ActivityFrogDataCache
ISInclude.ActivityFrogControl = ActivityFrogControl
