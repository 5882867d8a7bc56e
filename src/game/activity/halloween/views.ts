import { enterViews } from "../../../ui/view/enterViews"
import { chapterBoard } from "../common/chapters/chapterBoard"
import { gameResult } from "../common/chapters/gameResult"
import { openingDay } from "../common/dates"
import { denChoice } from "../common/den/denChoice"
import { denTricks } from "../common/den/denTricks"
import { eventDen } from "../common/den/eventDen"
import { eventChoice } from "../common/eventChoice"
import { eventHub } from "../common/eventHub"
import { eventPacks } from "../common/eventPacks"
import { eventPass } from "../common/eventPass"
import { eventPoster } from "../common/eventPoster"
import { eventRates } from "../common/eventRates"
import { eventStore } from "../common/eventStore"
import { eventTasks } from "../common/eventTasks"
import { eventWheel } from "../common/eventWheel"
import { isShut } from "../common/gate"
import { offerChoice } from "../common/together/offerChoice"
import { offerGroups } from "../common/together/offerGroups"
import { offerList } from "../common/together/offerList"
import { ActivityState, ActivityType } from "../framework/ActivityDefine"
import { ActivityHalloweenGamePlayView } from "./ActivityHalloweenGamePlayView"
import { beadGame, leaveBeads } from "./games"
import { CHOICE_SEEN, GIFT_SEEN, HalloweenGoods, isWish, STORE_SEEN } from "./HalloweenDefine"
import { den, groupBuy, hub, pass, poster, tasks, wheel } from "./rows"

export default enterViews("ui/module/halloween", {
  ActivityHalloweenView: eventHub(hub),
  ActivityHalloweenPopView: eventPoster(poster),
  ActivityHalloweenTaskView: eventTasks(tasks),
  ActivityHalloweenPassView: eventPass(pass),
  ActivityHalloweenTurnView: eventWheel(wheel),
  ActivityHalloweenTurnPreView: eventRates({
    tiers: [[1, 4], [2], [3]],
    choice: { chosen: 201178, open: 201179, about: 201177 },
  }),
  ActivityHalloweenTurnTipsView: eventChoice({
    type: ActivityType.HalloweenTurn,
    of: isWish,
    seenKey: CHOICE_SEEN,
  }),
  ActivityHalloweenGiftView: eventPacks(
    { refuses: () => isShut(ActivityType.HalloweenGift), opensOn: () => openingDay(ActivityType.HalloweenGift) },
    { type: ActivityType.HalloweenGift, seen: GIFT_SEEN },
  ),
  ActivityHalloweenStoreView: eventStore({
    type: ActivityType.Halloween,
    also: [[ActivityType.HalloweenTurn, ActivityState.Open]],
    coins: [HalloweenGoods.Coin, 2],
    seen: STORE_SEEN,
  }),
  ActivityHalloweenGameMainView: chapterBoard(beadGame),
  ActivityHalloweenGamePlayView,
  ActivityHalloweenPvpView: eventDen(den),
  ActivityHalloweenPvpAttrView: denTricks(den),
  ActivityHalloweenPvpTipsView: denChoice(den),
  ActivityHalloweenBuyView: offerList(groupBuy),
  ActivityHalloweenBuyTipsView: offerChoice(groupBuy),
  ActivityHalloweenBuyInfoView: offerGroups(groupBuy),
  ActivityHalloweenGameResultView: gameResult(leaveBeads),
})
