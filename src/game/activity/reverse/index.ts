/*
 * Registers the event's data cache and control on `ISInclude` under their class names.
 */
import { ActivityReverseControl } from "./ActivityReverseControl"
import { ActivityReverseDataCache } from "./ActivityReverseDataCache"

ISInclude.ActivityReverseDataCache = ActivityReverseDataCache
ISInclude.ActivityReverseControl = ActivityReverseControl
