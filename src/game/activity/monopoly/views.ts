/*
 * Maps the names of the event's windows to their classes. Four notices share NoticeView and differ
 * in their prefabs and in the arguments they are opened with, so a new notice of this kind needs
 * no class of its own.
 */
import { DICE_COIN } from "../../../config/contract/eventGoods"
import { ItemIdDefine } from "../../../config/contract/goods"
import { enterViews } from "../../../ui/view/enterViews"
import { type EventStore, EventStoreView } from "../common/EventStoreView"
import { ActivityMonopolyView } from "./ActivityMonopolyView"
import { MonopolyDoubleCardView } from "./MonopolyDoubleCardView"
import { MonopolyGiftView } from "./MonopolyGiftView"
import { MonopolyPoliceView } from "./MonopolyPoliceView"
import { MonopolyRouletteView } from "./MonopolyRouletteView"
import { MonopolyTaskView } from "./MonopolyTaskView"
import { NoticeView } from "./NoticeView"

/**
 * MonopolyGiftView lists the event's goods that cost diamonds, so `only` names just the dice coin
 * here.
 */
class MonopolyStoreView extends EventStoreView {
  override readonly rules: EventStore = { coins: [DICE_COIN, ItemIdDefine.Diamond], only: DICE_COIN }
}

/**
 * The keys are the names that callers pass to `uiMgr.openView`, so renaming one means changing
 * those calls too.
 */
export default enterViews("ui/module/activity", {
  ActivityMonopolyView,
  MonopolyLuckyEventView: NoticeView,
  MonopolyBadEventView: NoticeView,
  MonopolyPrisonView: NoticeView,
  MonopolyTaxView: NoticeView,
  MonopolyPoliceView,
  MonopolyDoubleCardView,
  MonopolyRouletteView,
  MonopolyStoreView,
  MonopolyTaskView,
  MonopolyGiftView,
})
