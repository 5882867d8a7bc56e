/*
 * Registers the statue's control, under two names, and its cache.
 */
import { StatueControl } from "./StatueControl"
import { StatueDataCache } from "./StatueDataCache"

ISInclude.StatueCotrol = StatueControl
ISInclude.StatueControl = StatueControl
ISInclude.StatueDataCache = StatueDataCache
