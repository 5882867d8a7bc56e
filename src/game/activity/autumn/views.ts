import { enterViews } from "../../../ui/view/enterViews"
import { ItemUseView } from "../../shared/dialogs/ItemUseView"
import { showRules } from "../../shared/message/showRules"
import { openingDay } from "../common/dates"
import { eventPacks } from "../common/eventPacks"
import { eventPass } from "../common/eventPass"
import { eventPoster } from "../common/eventPoster"
import { eventRank } from "../common/eventRank"
import { eventStore } from "../common/eventStore"
import { eventTasks } from "../common/eventTasks"
import { eventWheel } from "../common/eventWheel"
import { findList } from "../common/find/findList"
import { isShut } from "../common/gate"
import { bulletSwitch } from "../common/slingshot/bulletSwitch"
import { ActivityState, ActivityType } from "../framework/ActivityDefine"
import { ActivityAutumnCardGiveTipView } from "./ActivityAutumnCardGiveTipView"
import { ActivityAutumnCardMsgView } from "./ActivityAutumnCardMsgView"
import { ActivityAutumnCardSendView } from "./ActivityAutumnCardSendView"
import { ActivityAutumnCardView } from "./ActivityAutumnCardView"
import { ActivityAutumnOperateView } from "./ActivityAutumnOperateView"
import { ActivityAutumnRewardHistoryView } from "./ActivityAutumnRewardHistoryView"
import { ActivityAutumnRiddlesView } from "./ActivityAutumnRiddlesView"
import { ActivityAutumnShotGuideView } from "./ActivityAutumnShotGuideView"
import { ActivityAutumnView } from "./ActivityAutumnView"
import { ActivityAutumnVitalityFetchView } from "./ActivityAutumnVitalityFetchView"
import { AutumnGoods, GIFT_SEEN } from "./AutumnDefine"
import { bullets, pass, poster, tasks, wheel } from "./rows"

const FIND_RULES = 200744

export default enterViews("ui/module/autumn", {
  ActivityAutumnView,
  ActivityAutumnPopView: eventPoster(poster),
  ActivityAutumnTaskView: eventTasks(tasks),
  ActivityAutumnTurnView: eventWheel(wheel),
  ActivityAutumnPassView: eventPass(pass),
  ActivityAutumnPassSendView: ItemUseView,
  ActivityAutumnFindView: findList(ActivityType.AutumnFind, () => showRules(FIND_RULES)),
  ActivityAutumnRiddlesView,
  ActivityAutumnShotGuideView,
  ActivityAutumnVitalityFetchView,
  ActivityAutumnRewardHistoryView,
  ActivityAutumnShotSwitchView: bulletSwitch(bullets),
  ActivityAutumnGiftView: eventPacks(
    { refuses: () => isShut(ActivityType.AutumnGift), opensOn: () => openingDay(ActivityType.AutumnGift) },
    { type: ActivityType.AutumnGift, seen: GIFT_SEEN },
  ),
  ActivityAutumnCardView,
  ActivityAutumnOperateView,
  ActivityAutumnCardSendView,
  ActivityAutumnCardMsgView,
  ActivityAutumnCardGiveTipView,
  ActivityAutumnRankView: eventRank(),
  ActivityAutumnStoreView: eventStore({
    type: ActivityType.Autumn,
    also: [[ActivityType.AutumnTurn, ActivityState.Open]],
    coins: [AutumnGoods.Coin, 2],
  }),
})
