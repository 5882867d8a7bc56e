/*
 * Puts EquipControl, EquipDataCache and EquipModel on ISInclude, each under its own name.
 */
import { EquipControl } from "./EquipControl"
import { EquipDataCache } from "./EquipDataCache"
import { EquipModel } from "./EquipModel"

ISInclude.EquipControl = EquipControl
ISInclude.EquipDataCache = EquipDataCache
ISInclude.EquipModel = EquipModel
