/*
 * Registers the fate control and data cache classes on ISInclude.
 */
import { FateControl } from "./FateControl"
import { FateDataCache } from "./FateDataCache"

ISInclude.FateControl = FateControl
ISInclude.FateDataCache = FateDataCache
