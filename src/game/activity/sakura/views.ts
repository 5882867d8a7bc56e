import { enterViews } from "../../../ui/view/enterViews"
import { ItemUseView } from "../../shared/dialogs/ItemUseView"
import { eventPacks } from "../common/eventPacks"
import { eventPass } from "../common/eventPass"
import { eventPoster } from "../common/eventPoster"
import { eventRank } from "../common/eventRank"
import { eventStore } from "../common/eventStore"
import { eventTasks } from "../common/eventTasks"
import { eventTrackBuy } from "../common/eventTrackBuy"
import { eventWheel } from "../common/eventWheel"
import { findList } from "../common/find/findList"
import { ActivityState, ActivityType } from "../framework/ActivityDefine"
import { ActivitySakuraGameConfirmView } from "./ActivitySakuraGameConfirmView"
import { ActivitySakuraGameGuideView } from "./ActivitySakuraGameGuideView"
import { ActivitySakuraGameMainView } from "./ActivitySakuraGameMainView"
import { ActivitySakuraGameResultView } from "./ActivitySakuraGameResultView"
import { ActivitySakuraGameView } from "./ActivitySakuraGameView"
import { ActivitySakuraView } from "./ActivitySakuraView"
import { pass, poster, tasks, wheel } from "./rows"
import { BLOSSOM_POINTS, SakuraGoods, STORE_SEEN } from "./SakuraDefine"

export default enterViews("ui/module/activitySakura", {
  ActivitySakuraView,
  ActivitySakuraPopView: eventPoster(poster),
  ActivitySakuraTaskView: eventTasks(tasks),
  ActivitySakuraTurnView: eventWheel(wheel),
  ActivitySakuraGiftView: eventPacks(),
  ActivitySakuraPassView: eventPass(pass),
  ActivitySakuraPassBuyView: eventTrackBuy(BLOSSOM_POINTS),
  ActivitySakuraPassUseView: ItemUseView,
  ActivitySakuraRankView: eventRank(),
  ActivitySakuraFindView: findList(ActivityType.SakuraFind),
  ActivitySakuraStoreView: eventStore({
    type: ActivityType.Sakura,
    also: [[ActivityType.SakuraTurn, ActivityState.Open]],
    coins: [SakuraGoods.Coin, 2],
    seen: STORE_SEEN,
  }),
  ActivitySakuraGameMainView,
  ActivitySakuraGameView,
  ActivitySakuraGameConfirmView,
  ActivitySakuraGameGuideView,
  ActivitySakuraGameResultView,
})
