/*
 * Hands the classes of the marriage windows to `enterViews` together with the path
 * `ui/module/marry`, and exports the result as the default. The object uses shorthand properties,
 * so each class is entered under the name it is imported by. Windows are opened and closed by such
 * names, as in `uiMgr.openView("MarryMapSceneView")`.
 */
import { enterViews } from "../../../ui/view/enterViews"
import { MarryPhotoView } from "./album/MarryPhotoView"
import { MarryShotView } from "./album/MarryShotView"
import { MarryDateView } from "./courtship/MarryDateView"
import { MarryProposeView } from "./courtship/MarryProposeView"
import { MarryAcceptView, MarryWeddingAcceptView } from "./courtship/RequestView"
import { MarryFavorDetailView } from "./friends/MarryFavorDetailView"
import { MarryFavorView } from "./friends/MarryFavorView"
import { MarryFavorWeekTaskView } from "./friends/MarryFavorWeekTaskView"
import { MarryFlowerBuyView } from "./friends/MarryFlowerBuyView"
import { MarrySendFlowerView } from "./friends/MarrySendFlowerView"
import { MarryMapSceneView } from "./hall/MarryMapSceneView"
import { MarrySceneQAView } from "./hall/MarrySceneQAView"
import { MarryDialogView } from "./matchmaker/MarryDialogView"
import { MarryRingUpgradeView } from "./ring/MarryRingUpgradeView"
import { MarryFireUseTipsView } from "./wedding/MarryFireUseTipsView"
import { MarryInviteView } from "./wedding/MarryInviteView"
import { MarryWeddingInfoView } from "./wedding/MarryWeddingInfoView"
import { MarryWeddingNoticeView } from "./wedding/MarryWeddingNoticeView"

/**
 * Renaming an import here also changes its key, so the strings passed to `uiMgr.openView` and
 * `uiMgr.close` have to change with it. A new window needs both an import and an entry.
 */
export default enterViews("ui/module/marry", {
  MarryMapSceneView,
  MarryDialogView,
  MarryAcceptView,
  MarryWeddingAcceptView,
  MarryFavorView,
  MarryFavorDetailView,
  MarryDateView,
  MarryProposeView,
  MarryFavorWeekTaskView,
  MarrySendFlowerView,
  MarryRingUpgradeView,
  MarryFlowerBuyView,
  MarryInviteView,
  MarrySceneQAView,
  MarryWeddingNoticeView,
  MarryWeddingInfoView,
  MarryFireUseTipsView,
  MarryShotView,
  MarryPhotoView,
})
