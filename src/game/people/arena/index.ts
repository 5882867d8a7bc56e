/*
 * Registers both classes under the names that callers pass to `ISN`.
 */
import { PvpControl } from "./PvpControl"
import { PvpDataCache } from "./PvpDataCache"

ISInclude.PvpControl = PvpControl
ISInclude.PvpDataCache = PvpDataCache
