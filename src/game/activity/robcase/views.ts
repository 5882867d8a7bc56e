/*
 * Fits the shared event views to this event. The subclasses supply rules, a field or a small
 * override, and their base classes bring the behaviour. Views open each other by name through
 * uiMgr, starting from the hub's entries. The rules of the den and of the group purchase are
 * single objects, each read by three views, so those cannot drift apart. At the end the classes
 * are handed to enterViews under the names that the openings use.
 */
import type { RankRow } from "../../../../build/generated/messages"
import { Texts } from "../../../../build/generated/texts"
import { ActivityState, ActivityType } from "../../../config/contract/activities"
import { RobCaseGoods } from "../../../config/contract/eventGoods"
import { ItemIdDefine } from "../../../config/contract/goods"
import { Label } from "../../../engine/components/Label"
import type { Node } from "../../../engine/Node"
import { enterViews } from "../../../ui/view/enterViews"
import { need } from "../../../ui/view/need"
import { ItemUseView } from "../../shared/dialogs/ItemUseView"
import { DenChoiceView } from "../common/den/DenChoiceView"
import type { Den } from "../common/den/DenDefine"
import { DenTricksView } from "../common/den/DenTricksView"
import { DenView } from "../common/den/DenView"
import { drawRow } from "../common/drawRow"
import { type EventHub, EventHubView } from "../common/EventHubView"
import { type EventPass, EventPassView } from "../common/EventPassView"
import { type EventPoster, EventPosterView } from "../common/EventPosterView"
import { EventRankView } from "../common/EventRankView"
import { type EventStore, EventStoreView } from "../common/EventStoreView"
import { type EventTasks, EventTasksView } from "../common/EventTasksView"
import { EventTrackBuyView } from "../common/EventTrackBuyView"
import { type EventWheel, EventWheelView } from "../common/EventWheelView"
import type { GroupBuy } from "../common/together/GroupBuyDefine"
import { OfferChoiceView } from "../common/together/OfferChoiceView"
import { OfferGroupsView } from "../common/together/OfferGroupsView"
import { OfferListView } from "../common/together/OfferListView"
import { PASS_POINTS, STORE_SEEN } from "./RobCaseDefine"

const { RobCase, RobCaseBuy, RobCasePass, RobCasePvp, RobCaseTurn } = ActivityType

/** The height of the placeholder above an empty place on the podium, in pixels. */
const PLACEHOLDER_Y = 80
/** The frames of the wheel's prizes, by quality. */
const frames = ["05", "05", "05", "06", "02", "01", "04", "03", "07", "07", "07"].map(name => `xbdmx_UI_dizuo${name}`)

/** The den has five opponents, who change each day. */
const den: Den = {
  type: RobCasePvp,
  ad: 28,
  count: 5,
  pictures: ["act_robcase_2", "1153"],
  says: [Texts.HeyThoseAreMine, Texts.ThatWasTheLastOneReally],
  back: [["RobCaseView"], ["RobCasePvpView"]],
  // The two names are easily confused: RobCasePvpAttrView is the DenTricksView, which shows
  // tricks, while RobCasePvpTipsView is the DenChoiceView, where one is picked.
  showTricks: () => uiMgr.openView("RobCasePvpAttrView"),
  offerTricks: () => uiMgr.openView("RobCasePvpTipsView"),
}

/**
 * The path of a purchase: choose leads from an offer to the window with the two ways, and
 * showGroups to the groups that wait. The offer's id is passed at both steps.
 */
const groupBuy: GroupBuy = {
  type: RobCaseBuy,
  choose: offer => uiMgr.openView("RobCaseBuyTipsView", offer),
  showGroups: offer => uiMgr.openView("RobCaseBuyInfoView", offer),
}

class RobCaseView extends EventHubView {
  /**
   * The keys of the entries are the names of the places in the hub's layout. An entry with needs
   * is tied to that activity, while the store and the ranking name none.
   */
  override readonly rules: EventHub = {
    type: RobCase,
    music: "xiaotou_robcase",
    coins: [RobCaseGoods.Coin, RobCaseGoods.Ticket],
    entries: {
      btnTurn: {
        needs: RobCaseTurn,
        tellsWhen: true,
        red: ["robcase_turn", () => ISN("RobCaseDataCache").GetTurnRed()],
        open: () => uiMgr.openView("RobcaseTurnView"),
      },
      btnPass: {
        needs: RobCasePass,
        red: ["robcase_pass", () => ISN("RobCaseDataCache").getPassRedNum()],
        open: () => uiMgr.openView("RobCasePassView"),
      },
      btnPvp: {
        needs: RobCasePvp,
        red: ["robcase_pvp", () => ISN("EventDens").getPvpRed(RobCasePvp)],
        open: () => uiMgr.openView("RobCasePvpView"),
      },
      btnBuy: { needs: RobCaseBuy, open: () => uiMgr.openView("RobCaseBuyView") },
      btnTask: {
        needs: RobCaseTurn,
        tellsWhen: true,
        red: ["robcase_task", () => ISN("ActivityDataCache").GetTaskRedNum(RobCaseTurn)],
        // Tasks and gifts belong to the wheel's activity, so both views receive RobCaseTurn and
        // not the event's own type.
        open: () => uiMgr.openView("RobCaseTaskView", RobCaseTurn),
      },
      btnGift: {
        needs: RobCaseTurn,
        tellsWhen: true,
        open: () => uiMgr.openView("HorseCarnivalGiftView", RobCaseTurn),
      },
      btnStore: {
        red: ["robcase_store", () => ISN("RobCaseDataCache").GetStoreRed()],
        open: () => uiMgr.openView("RobCaseStoreView", RobCase),
      },
      btnRank: { open: () => uiMgr.openView("RobCaseRankView", RobCasePass) },
    },
    // The red dot of btnPvp is read from EventDens, so the den's data is requested for the hub too
    // and not only when the den itself is opened.
    request: () => ISN("EventDens").requestIfOpen(RobCasePvp),
  }
}

class RobCasePopView extends EventPosterView {
  override readonly rules: EventPoster = { type: RobCase, hub: ["RobCaseView"] }
}

class RobCaseTaskView extends EventTasksView {
  override readonly rules: EventTasks = {
    daily: true,
    lead: [drawRow(RobCaseTurn, Texts.WheelBrings, () => uiMgr.openView("RobcaseTurnView"))],
  }
}

class RobcaseTurnView extends EventWheelView {
  override readonly rules: EventWheel = {
    findsClaims: true,
    type: () => RobCaseTurn,
    limitText: String,
    lamps: ["prefab/ui-effect/Qx_tx_fx_xunbaodaxingdong", "idle_da", "idle_da"],
    slotLamps: "idle_xiao",
    frames: ["act_robcase_turn", frames],
    guarantees: "grand and listed",
    spin: { seconds: 1, pause: 1.5, marksStops: true, burst: "prefab/ui-effect/Qx_tx_chantu" },
    // The store runs under RobCase although the wheel's own type is RobCaseTurn.
    store: () => uiMgr.openView("RobCaseStoreView", RobCase),
    packs: type => uiMgr.openView("HorseCarnivalGiftView", type),
    // The arguments change places here: the rates window takes the button first and the type
    // second.
    rates: (type, button) => uiMgr.openView("SlumberPartyTipsView", button, type),
  }
}

class RobCaseRankView extends EventRankView {
  /**
   * Adds the placeholder to a podium place. Without a row nobody holds the place, so the person
   * glyph shows and the name is emptied; with a row the glyph is hidden and the name stays as the
   * base class left it.
   */
  override showPodiumExtras(place: Node, row?: RankRow): void {
    super.showPodiumExtras(place, row)
    const empty = need(place, "empty")
    // Set in both directions, so a place that was empty before loses its glyph once somebody takes
    // it.
    empty.active = !row
    // Measured from the role's node, so the glyph follows the height of its place: a role at y 40
    // puts it at 120.
    empty.y = need(place, "role").y + PLACEHOLDER_Y
    if (!row) need(place, "name", Label).text = ""
  }

  /**
   * Takes the inherited scoreText, so a change of that format reaches the podium as well.
   */
  protected override podiumScore(score: number): string {
    return this.scoreText(score)
  }
}

class RobCasePassView extends EventPassView {
  override readonly rules: EventPass = {
    type: RobCasePass,
    hasTwoTracks: true,
    showsPoints: true,
    points: PASS_POINTS,
    // The track's number is passed on, so the purchase window knows which of the tracks is meant.
    askForVouchers: track => uiMgr.openView("RobCasePassBuyView", RobCasePass, track),
    item: { goods: RobCaseGoods.PassItem, handIn: () => uiMgr.openView("RobCasePassUseView", RobCaseGoods.PassItem) },
  }

  /**
   * Only track 1 has a name of its own here; another number, such as 2, gets the name from the
   * base class.
   */
  override trackName(track: number): string {
    return track === 1 ? GetLanguage(Texts.HuntersPass) : super.trackName(track)
  }
}

class RobCasePassBuyView extends EventTrackBuyView {
  /**
   * The same text as in the pass view's rules, so the points bear one name in both windows.
   */
  override readonly points = PASS_POINTS
}

class RobCasePvpView extends DenView {
  /**
   * The same object serves the two den views below, so a change to it reaches all three.
   */
  override readonly rules = den
}

class RobCasePvpTipsView extends DenChoiceView {
  override readonly rules = den
}

class RobCasePvpAttrView extends DenTricksView {
  override readonly rules = den
}

class RobCaseBuyView extends OfferListView {
  /**
   * Shared with the choice and the list of groups below, which keeps all three on one activity
   * type.
   */
  override readonly rules = groupBuy
}

class RobCaseBuyTipsView extends OfferChoiceView {
  override readonly rules = groupBuy
}

class RobCaseBuyInfoView extends OfferGroupsView {
  override readonly rules = groupBuy
}

class RobCaseStoreView extends EventStoreView {
  /**
   * The seen key is the one from which GetStoreRed reads its dot. With a different key here,
   * opening the store would no longer be what that dot looks at.
   */
  override readonly rules: EventStore = {
    type: RobCase,
    also: [[RobCaseTurn, ActivityState.Open]],
    coins: [RobCaseGoods.Coin, ItemIdDefine.Diamond],
    seen: STORE_SEEN,
  }
}

/**
 * Each key has to equal the name given to openView, or the view is not found. RobCasePassUseView
 * has no class of its own: the shared ItemUseView is entered under that name.
 */
export default enterViews("ui/module/robcase", {
  RobCaseView,
  RobCasePopView,
  RobCaseTaskView,
  RobcaseTurnView,
  RobCasePassView,
  RobCasePassBuyView,
  RobCasePassUseView: ItemUseView,
  RobCaseRankView,
  RobCasePvpView,
  RobCasePvpTipsView,
  RobCasePvpAttrView,
  RobCaseBuyView,
  RobCaseBuyTipsView,
  RobCaseBuyInfoView,
  RobCaseStoreView,
})
