/*
 * Registers the control and the cache of the stores in `ISInclude`.
 */
import { MallControl } from "./MallControl"
import { MallDataCache } from "./MallDataCache"

ISInclude.MallControl = MallControl
ISInclude.MallDataCache = MallDataCache
