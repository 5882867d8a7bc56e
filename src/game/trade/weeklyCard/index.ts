/*
 * Puts the weekly card's two singletons on `ISInclude` under their names.
 */
import { WeeklyCardControl } from "./WeeklyCardControl"
import { WeeklyCardDataCache } from "./WeeklyCardDataCache"

ISInclude.WeeklyCardControl = WeeklyCardControl
ISInclude.WeeklyCardDataCache = WeeklyCardDataCache
