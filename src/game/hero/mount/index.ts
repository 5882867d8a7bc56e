/*
 * Registers the classes under the names that `ISN` is called with.
 */
import { HorseControl } from "./HorseControl"
import { HorseDataCache } from "./HorseDataCache"

ISInclude.HorseControl = HorseControl
ISInclude.HorseDataCache = HorseDataCache
