import { GvGControl } from "./GvGControl"
import { GvGDataCache } from "./GvGDataCache"

ISInclude.GvGControl = GvGControl
ISInclude.GvGDataCache = GvGDataCache
