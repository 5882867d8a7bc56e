import { enterViews } from "../../../ui/view/enterViews"
import { ActivityMonopolyView } from "./ActivityMonopolyView"
import { MonopolyDoubleCardView } from "./MonopolyDoubleCardView"
import { MonopolyPoliceView } from "./MonopolyPoliceView"
import { MonopolyRouletteView } from "./MonopolyRouletteView"
import { notice } from "./notice"

export default enterViews("ui/module/activity", {
  ActivityMonopolyView,
  MonopolyLuckyEventView: notice(),
  MonopolyBadEventView: notice(),
  MonopolyPrisonView: notice(),
  MonopolyTaxView: notice(),
  MonopolyPoliceView,
  MonopolyDoubleCardView,
  MonopolyRouletteView,
})
