/*
 * Registers the control and the data cache under the names by which `ISN` finds them.
 */
import { ActivityRechargeControl } from "./ActivityRechargeControl"
import { ActivityRechargeDataCache } from "./ActivityRechargeDataCache"

ISInclude.ActivityRechargeControl = ActivityRechargeControl
ISInclude.ActivityRechargeDataCache = ActivityRechargeDataCache
