/*
 * Registers the activity control and the data cache by name.
 */
import { ActivityControl } from "./ActivityControl"
import { ActivityDataCache } from "./ActivityDataCache"

ISInclude.ActivityControl = ActivityControl
ISInclude.ActivityDataCache = ActivityDataCache
