/*
 * Defines the festival's simpler views and registers them together with the larger ones from their
 * own modules. The classes here mostly hand a set of rules to a shared event view, which does the
 * work and takes from them the activity type, the goods, the texts and the views to open next. A
 * few change a detail after the base class has set itself up. `ItemUseView`, `EventRankView` and
 * `EventPacksView` are registered as they are, because they need no rules from here.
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
import { type EventWheel, EventWheelView } from "../common/EventWheelView"
import { FindListView } from "../common/find/FindListView"
import { runIfOpen } from "../common/gate"
import { ActivityFlappyFrogGameResultView } from "./ActivityFlappyFrogGameResultView"
import { ActivityFlappyFrogGameView } from "./ActivityFlappyFrogGameView"
import { ActivityFlappyFrogRankView } from "./ActivityFlappyFrogRankView"
import { ActivityFlappyFrogView } from "./ActivityFlappyFrogView"
import { ActivityFrogGameConfirmView } from "./ActivityFrogGameConfirmView"
import { ActivityFrogGameGuideView } from "./ActivityFrogGameGuideView"
import { ActivityFrogGameHammerView } from "./ActivityFrogGameHammerView"
import { ActivityFrogGameMainView } from "./ActivityFrogGameMainView"
import { ActivityFrogGameMaskView } from "./ActivityFrogGameMaskView"
import { ActivityFrogGameResultView } from "./ActivityFrogGameResultView"
import { ActivityFrogGameView } from "./ActivityFrogGameView"
import { ActivityFrogView } from "./ActivityFrogView"
import { FROG_POINTS, FrogGoods, STORE_SEEN } from "./FrogDefine"
import { HammerTask } from "./HammerTask"
import { LeapRing } from "./LeapRing"

/** The group of the hammer game's tasks that aren't listed. */
const UNLISTED_GROUP = 45002

const { Frog, FrogEgg, FrogFind, FrogPass, FrogTurn } = ActivityType

class ActivityFrogPopView extends EventPosterView {
  /**
   * Like the other `rules` fields here, this one is set after the constructors of the base classes
   * have run, so those constructors can't read it yet.
   */
  override readonly rules: EventPoster = { type: Frog, hub: ["ActivityFrogView"], zone: "server" }
}

/**
 * Lists daily tasks below two lead rows, which send the player to the wheel and to the eggs. The
 * egg row goes through `runIfOpen`, since the eggs are an activity of their own.
 */
class ActivityFrogTaskView extends EventTasksView {
  override readonly rules: EventTasks = {
    daily: true,
    lead: [
      drawRow(FrogTurn, Texts.WheelBrings, () => uiMgr.openView("ActivityFrogTurnView")),
      drawRow(FrogEgg, Texts.EachGoldenEggBrings, () =>
        runIfOpen(FrogEgg, () => uiMgr.openView("ActivityFrogEggView"), true),
      ),
    ],
  }
}

class ActivityFrogTurnView extends EventWheelView {
  /** Moves the mark of the grand prize from the corner of the frame, which is hidden, to the picture. */
  override onInit(): void {
    // The set-up of the base class comes first, because the loop goes over the slots it provides.
    super.onInit()
    // A slot without this node is passed over.
    for (const { node } of this.slots) node.find("grandMark")?.setPosition(-32, 32)
  }

  override readonly rules: EventWheel = {
    type: () => FrogTurn,
    guarantees: "grand and listed",
    ring: LeapRing,
    claimTexts: [Texts.Claimed, Texts.ClaimOfPass],
    isFrameless: true,
    skipKey: "SkipSpringTurnAnim",
    // Gets `Frog` and not the wheel's type, because the store's own rules are those of the whole
    // festival.
    store: () => uiMgr.openView("ActivityFrogStoreView", Frog),
    packs: type => uiMgr.openView("ActivityFrogGiftView", type),
    // The tips view takes the button first and the type second, the reverse of this callback's
    // parameters.
    rates: (type, button) => uiMgr.openView("SlumberPartyTipsView", button, type),
  }
}

class ActivityFrogPassView extends EventPassView {
  override readonly rules: EventPass = {
    type: FrogPass,
    hasTwoTracks: true,
    showsPoints: true,
    points: FROG_POINTS,
    // The track is passed on so that the buying view knows which one the player wants; `samples`
    // opens it with track 2.
    askForVouchers: track => uiMgr.openView("ActivityFrogPassBuyView", FrogPass, track),
    item: {
      goods: FrogGoods.PassItem,
      handIn: () => uiMgr.openView("ActivityFrogPassUseView", FrogGoods.PassItem),
    },
  }

  /**
   * Track 1 has a name of its own in this festival. Any other number, such as 2, keeps the name
   * from the base class.
   */
  override trackName(track: number): string {
    return track === 1 ? GetLanguage(Texts.PondPass) : super.trackName(track)
  }
}

class ActivityFrogPassBuyView extends EventTrackBuyView {
  /**
   * The same points as in the rules of `ActivityFrogPassView`, so that both views of the pass
   * agree.
   */
  override readonly points = FROG_POINTS
}

class ActivityFrogFindView extends FindListView {
  override readonly type = FrogFind
}

class ActivityFrogStoreView extends EventStoreView {
  /**
   * `also` names further activities with the states that count for each. In `EndShow` the eggs
   * still match, but the wheel doesn't, because only `Open` is listed for it.
   */
  override readonly rules: EventStore = {
    type: Frog,
    also: [
      [FrogTurn, ActivityState.Open],
      [FrogEgg, ActivityState.Open, ActivityState.EndShow],
    ],
    coins: [FrogGoods.Coin, FrogGoods.Shell, ItemIdDefine.Diamond],
    seen: STORE_SEEN,
  }
}

/**
 * Shows the tasks of the hammer game in rows of the type `HammerTask` and leaves out the group
 * 45002.
 */
class ActivityFrogGameTaskView extends EventTasksView {
  override readonly rules: EventTasks = { row: HammerTask, except: [UNLISTED_GROUP], isBuiltByUpdate: true }

  /** These tasks aren't reset, so there is no countdown. */
  override onInit(): void {
    // Runs before the countdown is hidden, so that the set-up of the base class can't undo it.
    super.onInit()
    this.need("top/time").active = false
  }
}

/**
 * The keys are the names that `uiMgr.openView` is called with. Where only a class is listed, its
 * name is the key, so renaming the class also breaks the calls that open it.
 */
export default enterViews("ui/module/frog", {
  ActivityFrogView,
  ActivityFrogPopView,
  ActivityFrogTaskView,
  ActivityFrogTurnView,
  ActivityFrogPassView,
  ActivityFrogPassUseView: ItemUseView,
  ActivityFrogPassBuyView,
  ActivityFrogFindView,
  ActivityFrogRankView: EventRankView,
  ActivityFrogGiftView: EventPacksView,
  ActivityFrogStoreView,

  ActivityFrogGameTaskView,
  ActivityFrogGameGuideView,
  ActivityFrogGameConfirmView,
  ActivityFrogGameHammerView,
  ActivityFrogGameMainView,
  ActivityFrogGameMaskView,
  ActivityFrogGameResultView,
  ActivityFrogGameView,
  ActivityFlappyFrogView,
  ActivityFlappyFrogGameView,
  ActivityFlappyFrogGameResultView,
  ActivityFlappyFrogRankView,
})
