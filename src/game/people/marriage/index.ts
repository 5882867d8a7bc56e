/*
 * Registers the marriage controller and both caches under the names that `ISN` calls use.
 */
import { MarryControl } from "./MarryControl"
import { MarryDataCache } from "./MarryDataCache"
import { MarryDialogDataCache } from "./MarryDialogDataCache"

ISInclude.MarryControl = MarryControl
ISInclude.MarryDataCache = MarryDataCache
ISInclude.MarryDialogDataCache = MarryDialogDataCache
