/*
 * Registers the share classes on `ISInclude` under their own names.
 */
import { ShareControl } from "./ShareControl"
import { ShareModel } from "./ShareModel"

ISInclude.ShareControl = ShareControl
ISInclude.ShareModel = ShareModel
