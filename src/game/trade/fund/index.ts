/*
 * Registers the fund control and the fund cache by name.
 */
import { FundControl } from "./FundControl"
import { FundDataCache } from "./FundDataCache"

ISInclude.FundControl = FundControl
ISInclude.FundDataCache = FundDataCache
