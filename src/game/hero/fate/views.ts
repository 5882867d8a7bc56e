/*
 * Passes the fate view classes to enterViews together with the path ui/module/fate. The object
 * uses shorthand keys, so each key is the name of its class, the same kind of string that
 * uiMgr.openView takes, such as FateInfoView.
 */
import { enterViews } from "../../../ui/view/enterViews"
import { FateAttrView } from "./FateAttrView"
import { FateBreakTipsView } from "./FateBreakTipsView"
import { FateBreakView } from "./FateBreakView"
import { FateChooseView } from "./FateChooseView"
import { FateGetView } from "./FateGetView"
import { FateGungeonRankView } from "./FateGungeonRankView"
import { FateGungeonView } from "./FateGungeonView"
import { FateInfoView } from "./FateInfoView"
import { FateMainView } from "./FateMainView"
import { FateMergeChooseView } from "./FateMergeChooseView"
import { FateMergeGetView } from "./FateMergeGetView"
import { FateMergeView } from "./FateMergeView"
import { FateNewView } from "./FateNewView"
import { FatePreView } from "./FatePreView"
import { FateTabView } from "./FateTabView"
import { FateUseView } from "./FateUseView"
import { FateWishpreView } from "./FateWishpreView"
import { FateWishView } from "./FateWishView"

/**
 * Renaming an import also renames its key here, while names written as strings in other files stay
 * as they were.
 */
export default enterViews("ui/module/fate", {
  FateTabView,
  FateMainView,
  FateMergeView,
  FateBreakView,
  FateBreakTipsView,
  FateGetView,
  FateInfoView,
  FateAttrView,
  FatePreView,
  FateGungeonView,
  FateGungeonRankView,
  FateWishView,
  FateWishpreView,
  FateNewView,
  FateMergeGetView,
  FateMergeChooseView,
  FateChooseView,
  FateUseView,
})
