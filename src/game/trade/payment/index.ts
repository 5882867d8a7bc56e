/*
 * Registers the payment classes under the names used with ISN.
 */
import { PayControl } from "./PayControl"
import { PayDataCache } from "./PayDataCache"

ISInclude.PayControl = PayControl
ISInclude.PayDataCache = PayDataCache
