/*
 * Registers the three relic classes in `ISInclude` under their singleton names.
 */
import { RelicControl } from "./RelicControl"
import { RelicDataCache } from "./RelicDataCache"
import { RelicModel } from "./RelicModel"

ISInclude.RelicControl = RelicControl
ISInclude.RelicDataCache = RelicDataCache
ISInclude.RelicModel = RelicModel
