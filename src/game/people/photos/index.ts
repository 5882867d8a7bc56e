/*
 * Puts both classes on ISInclude under the names passed to ISN.
 */
import { CustomeHeadControl } from "./CustomeHeadControl"
import { CustomeHeadDataCache } from "./CustomeHeadDataCache"

ISInclude.CustomeHeadControl = CustomeHeadControl
ISInclude.CustomeHeadDataCache = CustomeHeadDataCache
