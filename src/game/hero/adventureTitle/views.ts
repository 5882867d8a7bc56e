/*
 * Enters the adventure title's three views under one module path, keyed by the names that
 * `uiMgr.openView` takes.
 */
import { enterViews } from "../../../ui/view/enterViews"
import { AdventureTitleInfoView } from "./AdventureTitleInfoView"
import { AdventureTitleUpgradeView } from "./AdventureTitleUpgradeView"
import { AdventureTitleView } from "./AdventureTitleView"

export default enterViews("ui/module/adventuretitle", {
  AdventureTitleView,
  AdventureTitleInfoView,
  AdventureTitleUpgradeView,
})
