/*
 * Enters the cache class in `ISInclude` under the name that `ISN` is called with.
 */
import { ActivityHalloweenDataCache } from "./ActivityHalloweenDataCache"

ISInclude.ActivityHalloweenDataCache = ActivityHalloweenDataCache
