/*
 * Registers the draw classes on `ISInclude` under their own names.
 */
import { DrawControl } from "./DrawControl"
import { DrawDataCache } from "./DrawDataCache"
import { DrawModel } from "./DrawModel"

ISInclude.DrawControl = DrawControl
ISInclude.DrawDataCache = DrawDataCache
ISInclude.DrawModel = DrawModel
