/*
 * Gathers the view classes of the farm in one object and hands them to `enterViews` together with
 * the path "ui/module/plant".
 */
import { enterViews } from "../../../ui/view/enterViews"
import { FarmBuildingUpgradeView } from "./buildings/FarmBuildingUpgradeView"
import { FertilizeSelectView } from "./crops/FertilizeSelectView"
import { PlantDetailView } from "./crops/PlantDetailView"
import { PlantShopView } from "./crops/PlantShopView"
import { SeedSelectView } from "./crops/SeedSelectView"
import { PlantBattleLogView } from "./logs/PlantBattleLogView"
import { PlantDetailLogView } from "./logs/PlantDetailLogView"
import { PlantLogView } from "./logs/PlantLogView"
import { PlantMainView } from "./PlantMainView"
import { FarmHelpShareDetailView } from "./thieves/FarmHelpShareDetailView"
import { FarmHelpView } from "./thieves/FarmHelpView"
import { PlantThiefView } from "./thieves/PlantThiefView"
import { FarmFriendView } from "./visits/FarmFriendView"
import { PlantFriendView } from "./visits/PlantFriendView"
import { PlantStealView } from "./visits/PlantStealView"
import { ThiefGetView } from "./visits/ThiefGetView"

/**
 * The shorthand properties make the class names the keys. Views are opened by the same names as
 * strings, such as `uiMgr.openView("PlantFriendView", ...)`, so renaming a class also changes its
 * key and the strings have to follow. A new farm view needs an import and an entry here.
 */
export default enterViews("ui/module/plant", {
  PlantShopView,
  PlantMainView,
  PlantLogView,
  PlantDetailLogView,
  PlantBattleLogView,
  FarmBuildingUpgradeView,
  SeedSelectView,
  PlantDetailView,
  PlantStealView,
  FertilizeSelectView,
  PlantThiefView,
  PlantFriendView,
  FarmHelpShareDetailView,
  FarmFriendView,
  ThiefGetView,
  FarmHelpView,
})
