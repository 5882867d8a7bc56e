/*
 * Hands the equipment views to `enterViews` under the path of their module.
 */
import { enterViews } from "../../../ui/view/enterViews"
import { EquipAutoOpenView } from "./auto/EquipAutoOpenView"
import { EquipConditionListView } from "./auto/EquipConditionListView"
import { EquipMultiOpenView } from "./auto/EquipMultiOpenView"
import { BoxUpgradeView } from "./box/BoxUpgradeView"
import { EquipFigureView } from "./looks/EquipFigureView"
import { EquipEditView } from "./open/EquipEditView"
import { EquipTempBagView } from "./open/EquipTempBagView"
import { EquipDetailView } from "./piece/EquipDetailView"
import { EquipEditTipsView } from "./piece/EquipEditTipsView"
import { EquipSwitchView } from "./preset/EquipSwitchView"

/**
 * The shorthand makes each class name a key, and `uiMgr.openView` is called with the same names,
 * such as "EquipDetailView". Renaming a class therefore changes its key, and the calls must
 * follow.
 */
export default enterViews("ui/module/equip", {
  BoxUpgradeView,
  EquipAutoOpenView,
  EquipConditionListView,
  EquipDetailView,
  EquipEditTipsView,
  EquipEditView,
  EquipFigureView,
  EquipMultiOpenView,
  EquipSwitchView,
  EquipTempBagView,
})
