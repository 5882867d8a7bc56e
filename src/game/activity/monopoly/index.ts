/*
 * Registers the event's cache and control under the names that its code passes to ISN.
 */
import { MonopolyControl } from "./MonopolyControl"
import { MonopolyDataCache } from "./MonopolyDataCache"

ISInclude.MonopolyDataCache = MonopolyDataCache
ISInclude.MonopolyControl = MonopolyControl
