/*
 * Passes the windows for captives to `enterViews` with their common folder and exports the result.
 */
import { enterViews } from "../../../ui/view/enterViews"
import { SlaveFindView } from "./hunt/SlaveFindView"
import { SlaveFriendView } from "./hunt/SlaveFriendView"
import { SlaveRankingView } from "./hunt/SlaveRankingView"
import { SlaveSearchView } from "./hunt/SlaveSearchView"
import { SlaveLogView } from "./tower/SlaveLogView"
import { SlaveMainView } from "./tower/SlaveMainView"
import { SlaveManageView } from "./tower/SlaveManageView"
import { SlaveMasterView } from "./tower/SlaveMasterView"
import { SlaveRewardView } from "./tower/SlaveRewardView"

/**
 * The shorthand keys equal the class names. `TowerView` opens "SlaveMasterView" by such a string,
 * so renaming a class here also means changing the strings that open it.
 */
export default enterViews("ui/module/slave", {
  SlaveMainView,
  SlaveMasterView,
  SlaveManageView,
  SlaveRewardView,
  SlaveFindView,
  SlaveSearchView,
  SlaveFriendView,
  SlaveRankingView,
  SlaveLogView,
})
