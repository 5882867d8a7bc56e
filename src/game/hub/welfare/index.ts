/*
 * Registers the control and the cache under the names by which ISN finds them.
 */
import { WelfareControl } from "./WelfareControl"
import { WelfareDataCache } from "./WelfareDataCache"

ISInclude.WelfareControl = WelfareControl
ISInclude.WelfareDataCache = WelfareDataCache
