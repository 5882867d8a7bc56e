import { enterViews } from "../../../ui/view/enterViews"
import { MarryAcceptView, MarryWeddingAcceptView } from "./courtship/LetterView"
import { MarryDateView } from "./courtship/MarryDateView"
import { MarryProposeView } from "./courtship/MarryProposeView"
import { MarryFavorDetailView } from "./friends/MarryFavorDetailView"
import { MarryFavorView } from "./friends/MarryFavorView"
import { MarryFavorWeekTaskView } from "./friends/MarryFavorWeekTaskView"
import { MarryFlowerBuyView } from "./friends/MarryFlowerBuyView"
import { MarrySendFlowerView } from "./friends/MarrySendFlowerView"
import { MarryDialogView } from "./matchmaker/MarryDialogView"
import { MarryRingUpgradeView } from "./ring/MarryRingUpgradeView"

export default enterViews("ui/module/marry", {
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
})
