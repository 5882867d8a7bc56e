/*
 * Enters the festival's two singleton classes in `ISInclude` as an import side effect.
 */
import { ActivitySakuraControl } from "./ActivitySakuraControl"
import { ActivitySakuraDataCache } from "./ActivitySakuraDataCache"

ISInclude.ActivitySakuraDataCache = ActivitySakuraDataCache
ISInclude.ActivitySakuraControl = ActivitySakuraControl
