import { enterViews } from "../../../ui/view/enterViews"
import { eventPacks } from "../common/eventPacks"
import { eventStore } from "../common/eventStore"
import { eventTasks } from "../common/eventTasks"
import { ActivityMonopolyView } from "./ActivityMonopolyView"
import { COIN } from "./MonopolyDefine"
import { MonopolyDoubleCardView } from "./MonopolyDoubleCardView"
import { MonopolyPoliceView } from "./MonopolyPoliceView"
import { MonopolyRouletteView } from "./MonopolyRouletteView"
import { notice } from "./notice"

const DIAMOND = 2

export default enterViews("ui/module/activity", {
  ActivityMonopolyView,
  MonopolyLuckyEventView: notice(),
  MonopolyBadEventView: notice(),
  MonopolyPrisonView: notice(),
  MonopolyTaxView: notice(),
  MonopolyPoliceView,
  MonopolyDoubleCardView,
  MonopolyRouletteView,
  MonopolyStoreView: eventStore({ coins: [COIN, DIAMOND] }),
  MonopolyTaskView: eventTasks({ daily: true }),
  MonopolyGiftView: eventPacks(),
})
