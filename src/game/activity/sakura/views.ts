/*
 * Binds the festival's view names to classes and enters them for the module's path. Most of the
 * small classes here only fill in `rules`, `type` or `points`, and leave the behaviour to a shared
 * base class. The larger screens come from files of their own. The small classes aren't exported,
 * so other code reaches them by name through the map at the end.
 */
import { Texts } from "../../../../build/generated/texts"
import { ActivityState, ActivityType } from "../../../config/contract/activities"
import { ItemIdDefine } from "../../../config/contract/goods"
import { enterViews } from "../../../ui/view/enterViews"
import { ItemUseView } from "../../shared/dialogs/ItemUseView"
import { drawRow } from "../common/drawRow"
import { EventPacksView } from "../common/EventPacksView"
import { type EventPass, EventPassView } from "../common/EventPassView"
import { type EventPoster, EventPosterView } from "../common/EventPosterView"
import { EventRankView } from "../common/EventRankView"
import { type EventStore, EventStoreView } from "../common/EventStoreView"
import { type EventTasks, EventTasksView } from "../common/EventTasksView"
import { EventTrackBuyView } from "../common/EventTrackBuyView"
import { FindListView } from "../common/find/FindListView"
import { ActivitySakuraGameConfirmView } from "./ActivitySakuraGameConfirmView"
import { ActivitySakuraGameGuideView } from "./ActivitySakuraGameGuideView"
import { ActivitySakuraGameMainView } from "./ActivitySakuraGameMainView"
import { ActivitySakuraGameResultView } from "./ActivitySakuraGameResultView"
import { ActivitySakuraGameView } from "./ActivitySakuraGameView"
import { ActivitySakuraTurnView } from "./ActivitySakuraTurnView"
import { ActivitySakuraView } from "./ActivitySakuraView"
import { BLOSSOM_POINTS, SakuraGoods, STORE_SEEN } from "./SakuraDefine"

const { Sakura, SakuraFind, SakuraPass, SakuraTurn } = ActivityType

class ActivitySakuraPopView extends EventPosterView {
  /**
   * `hub` names the view by its key in the map below, not by its class.
   */
  override readonly rules: EventPoster = {
    type: Sakura,
    hub: ["ActivitySakuraView"],
    zone: "server",
  }
}

class ActivitySakuraTaskView extends EventTasksView {
  /**
   * `drawRow` runs when the view is created, but the wheel opens only when the row calls the
   * function.
   */
  override readonly rules: EventTasks = {
    daily: true,
    lead: [drawRow(SakuraTurn, Texts.WheelBrings, () => uiMgr.openView("ActivitySakuraTurnView"))],
  }
}

class ActivitySakuraPassView extends EventPassView {
  /**
   * `goods` and `handIn` name the same item. `handIn` leads to the shared `ItemUseView`, which is
   * entered below under the festival's name for it.
   */
  override readonly rules: EventPass = {
    type: SakuraPass,
    hasTwoTracks: true,
    showsPoints: true,
    points: BLOSSOM_POINTS,
    item: {
      goods: SakuraGoods.PassItem,
      handIn: () => uiMgr.openView("ActivitySakuraPassUseView", SakuraGoods.PassItem),
    },
    // Passes on the track that the caller asks for, together with the pass it belongs to.
    askForVouchers: track => uiMgr.openView("ActivitySakuraPassBuyView", SakuraPass, track),
  }
}

class ActivitySakuraPassBuyView extends EventTrackBuyView {
  /**
   * The same constant as in the pass view, so that both windows use one name for the points.
   */
  override readonly points = BLOSSOM_POINTS
}

class ActivitySakuraFindView extends FindListView {
  /**
   * The type by which the hub also counts the red dot of `btnFind`.
   */
  override readonly type = SakuraFind
}

class ActivitySakuraStoreView extends EventStoreView {
  /**
   * `also` ties the store to the wheel's activity in the state `Open`. The coins differ from the
   * hub's: diamonds take the place of tickets. `seen` is the storage key for the round whose store
   * was opened.
   */
  override readonly rules: EventStore = {
    type: Sakura,
    also: [[SakuraTurn, ActivityState.Open]],
    coins: [SakuraGoods.Coin, ItemIdDefine.Diamond],
    seen: STORE_SEEN,
  }
}

/**
 * The keys have to equal the strings given to `uiMgr.openView`. Packs, item use and ranking need
 * no subclass: the hub and the pass give them their activity type or goods id as an argument.
 */
export default enterViews("ui/module/activitySakura", {
  ActivitySakuraView,
  ActivitySakuraPopView,
  ActivitySakuraTaskView,
  ActivitySakuraTurnView,
  ActivitySakuraGiftView: EventPacksView,
  ActivitySakuraPassView,
  ActivitySakuraPassBuyView,
  ActivitySakuraPassUseView: ItemUseView,
  ActivitySakuraRankView: EventRankView,
  ActivitySakuraFindView,
  ActivitySakuraStoreView,
  ActivitySakuraGameMainView,
  ActivitySakuraGameView,
  ActivitySakuraGameConfirmView,
  ActivitySakuraGameGuideView,
  ActivitySakuraGameResultView,
})
