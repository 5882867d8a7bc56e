/*
 * Enters the classes in `ISInclude` under the names that `ISN` is called with.
 */
import { GvGControl } from "./GvGControl"
import { GvGDataCache } from "./GvGDataCache"
import { GvGModel } from "./GvGModel"

ISInclude.GvGControl = GvGControl
ISInclude.GvGDataCache = GvGDataCache
ISInclude.GvGModel = GvGModel
