/*
 * Collects the view classes of the war and passes them to `enterViews` under one module path. The
 * shorthand properties make each class name the key of its view, so renaming a class also changes
 * its key.
 */
import { enterViews } from "../../../ui/view/enterViews"
import { CrossWarEnterMapView } from "./home/CrossWarEnterMapView"
import { CrossWarMapOverView } from "./home/CrossWarMapOverView"
import { CrossWarOverView } from "./home/CrossWarOverView"
import { CrossWarPreview } from "./home/CrossWarPreview"
import { CrossWarShopView } from "./home/CrossWarShopView"
import { CrossWarTaskView } from "./home/CrossWarTaskView"
import { CrossWarView } from "./home/CrossWarView"
import { CrossWarDeadView } from "./hud/CrossWarDeadView"
import { CrosswarMapSceneView } from "./hud/CrosswarMapSceneView"
import { CrossWarRankView } from "./ranks/CrossWarRankView"
import { CrossWarRewardView } from "./ranks/CrossWarRewardView"
import { CrossWarBattleReportView } from "./reports/CrossWarBattleReportView"
import { CrossWarOutlinePopView } from "./reports/CrossWarOutlinePopView"
import { CrossWarWantedView } from "./reports/CrossWarWantedView"

/**
 * Other code names views by string, as in `uiMgr.close("CrossWarPreview")`, and such strings have
 * to match a key exactly, including the lower-case w in `CrosswarMapSceneView`.
 */
export default enterViews("ui/module/crosswar", {
  CrosswarMapSceneView,
  CrossWarView,
  CrossWarOverView,
  CrossWarMapOverView,
  CrossWarEnterMapView,
  CrossWarDeadView,
  CrossWarPreview,
  CrossWarRankView,
  CrossWarTaskView,
  CrossWarShopView,
  CrossWarRewardView,
  CrossWarBattleReportView,
  CrossWarOutlinePopView,
  CrossWarWantedView,
})
