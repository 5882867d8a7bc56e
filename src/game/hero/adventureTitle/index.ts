/*
 * Registers the adventure title's control and data cache on `ISInclude`.
 */
import { AdventureTitleControl } from "./AdventureTitleControl"
import { AdventureTitleDataCache } from "./AdventureTitleDataCache"

ISInclude.AdventureTitleControl = AdventureTitleControl
ISInclude.AdventureTitleDataCache = AdventureTitleDataCache
