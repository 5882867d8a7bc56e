/*
 * Registers the bag's classes under the names that `ISN` takes.
 */
import { BagControl } from "./BagControl"
import { BagDataCache } from "./BagDataCache"
import { BagModel } from "./BagModel"

ISInclude.BagControl = BagControl
ISInclude.BagDataCache = BagDataCache
ISInclude.BagModel = BagModel
