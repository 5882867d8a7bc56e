/*
 * Registers the race views under `ui/module/rankingrush`. The keys have to match the names that
 * `uiMgr.openView` gets, such as in the rows of `RankingRushView`.
 */
import { enterViews } from "../../../ui/view/enterViews"
import { RankingRushMainView } from "./RankingRushMainView"
import { RankingRushMainView_2 } from "./RankingRushMainView_2"
import { RankingRushStoreView } from "./RankingRushStoreView"
import { RankingRushView } from "./RankingRushView"

export default enterViews("ui/module/rankingrush", {
  RankingRushView,
  RankingRushMainView,
  RankingRushMainView_2,
  RankingRushStoreView,
})
