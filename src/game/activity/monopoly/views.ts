import { enterViews } from "../../../ui/view/enterViews"
import { eventStore } from "../common/eventStore"
import { ActivityMonopolyView } from "./ActivityMonopolyView"
import { COIN, DIAMOND } from "./MonopolyDefine"
import { MonopolyDoubleCardView } from "./MonopolyDoubleCardView"
import { MonopolyGiftView } from "./MonopolyGiftView"
import { MonopolyPoliceView } from "./MonopolyPoliceView"
import { MonopolyRouletteView } from "./MonopolyRouletteView"
import { MonopolyTaskView } from "./MonopolyTaskView"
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
  MonopolyStoreView: eventStore({ coins: [COIN, DIAMOND], only: COIN }),
  MonopolyTaskView,
  MonopolyGiftView,
})
