/*
 * Registers both classes under the names that callers pass to `ISN`.
 */
import { WingControl } from "./WingControl"
import { WingDataCache } from "./WingDataCache"

ISInclude.WingControl = WingControl
ISInclude.WingDataCache = WingDataCache
