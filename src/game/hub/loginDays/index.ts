/*
 * Enters the control and the cache in `ISInclude` by name.
 */
import { SevenLoginControl } from "./SevenLoginControl"
import { SevenLoginDataCache } from "./SevenLoginDataCache"

ISInclude.SevenLoginControl = SevenLoginControl
ISInclude.SevenLoginDataCache = SevenLoginDataCache
