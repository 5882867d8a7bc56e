/*
 * Registers the ad control and model under the names that `ISN` looks up.
 */
import { AdControl } from "./AdControl"
import { AdModel } from "./AdModel"

ISInclude.AdControl = AdControl
ISInclude.AdModel = AdModel
