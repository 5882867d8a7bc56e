/*
 * Builds the event's windows from shared base views and registers them together with the hub. Each
 * class declared here supplies only `rules`; the base class does the drawing, listens for updates
 * and calls the callbacks in them. Windows reach each other by name through `uiMgr`.
 */
import { Texts } from "../../../../build/generated/texts"
import { percent } from "../../../base/numbers"
import { ActivityState, ActivityType } from "../../../config/contract/activities"
import { ItemIdDefine } from "../../../config/contract/goods"
import { enterViews } from "../../../ui/view/enterViews"
import { type EventChoice, EventChoiceView } from "../common/EventChoiceView"
import { type EventPass, EventPassView } from "../common/EventPassView"
import { type EventPoster, EventPosterView } from "../common/EventPosterView"
import { type EventStore, EventStoreView } from "../common/EventStoreView"
import { type EventTasks, EventTasksView } from "../common/EventTasksView"
import { type EventWheel, EventWheelView } from "../common/EventWheelView"
import { ActivityChildhoodView } from "./ActivityChildhoodView"
import { CHOICE_SEEN, ChildhoodGoods, GRAND, STORE_SEEN } from "./ChildhoodDefine"

const { Childhood, ChildhoodPass, ChildhoodTurn } = ActivityType

class ActivityChildhoodPopView extends EventPosterView {
  override readonly rules: EventPoster = { type: Childhood, hub: ["ActivityChildhoodView"] }
}

class ActivityChildhoodTaskView extends EventTasksView {
  override readonly rules: EventTasks = {
    daily: true,
    lead: [
      {
        text: () => GetLanguage(Texts.ToyWheelBringsStars),
        goods: [ChildhoodGoods.PassItem, 1],
        go: () => uiMgr.openView("ActivityChildhoodTurnView"),
      },
    ],
  }
}

class ActivityChildhoodTurnView extends EventWheelView {
  override readonly rules: EventWheel = {
    type: () => ChildhoodTurn,
    store: () => uiMgr.openView("ActivityChildhoodStoreView", Childhood),
    packs: type => uiMgr.openView("HorseCarnivalGiftView", type),
    // The button goes first and the type second, in the order that the window receives them.
    rates: (type, button) => uiMgr.openView("SlumberPartyTipsView", button, type),
  }
}

class ActivityChildhoodTurnTipsView extends EventChoiceView {
  /**
   * The fixed `type` takes precedence over an argument of `openView`. The round is marked under
   * `seenKey` only once an option is chosen, so opening the window while the choice is locked
   * leaves the mark unset.
   */
  override readonly rules: EventChoice = {
    type: ChildhoodTurn,
    // The first match wins. If no prize has this quality, all options stay hidden and taps send
    // nothing.
    of: ({ quality }) => quality === GRAND,
    seenKey: CHOICE_SEEN,
  }
}

class ActivityChildhoodPassView extends EventPassView {
  /**
   * Without `id`, the pass comes from the activity's round; without `hasTwoTracks`, one paid track
   * is shown. With this `line`, a level that needs 100 experience starts to fill the next row at
   * 40.
   */
  override readonly rules: EventPass = {
    type: ChildhoodPass,
    line: [0.4, 0.6],
    boxTexts: { about: Texts.BoxFillsInChildhood },
    // The base view calls this only for a ratio other than 0. For example, 4.567 gives 457 after
    // rounding.
    worth: ratio => percent(Math.round(ratio * 100)),
    item: { goods: ChildhoodGoods.PassItem, handIn: () => uiMgr.openView("ItemUseView", ChildhoodGoods.PassItem) },
  }
}

class ActivityChildhoodStoreView extends EventStoreView {
  override readonly rules: EventStore = {
    type: Childhood,
    also: [[ChildhoodTurn, ActivityState.Open]],
    coins: [ChildhoodGoods.Coin, ItemIdDefine.Diamond],
    seen: STORE_SEEN,
  }
}

/**
 * The class names serve as keys and are also the strings given to `openView`, so renaming a class
 * means changing its callers too.
 */
export default enterViews("ui/module/childhood", {
  ActivityChildhoodView,
  ActivityChildhoodPopView,
  ActivityChildhoodTaskView,
  ActivityChildhoodTurnView,
  ActivityChildhoodTurnTipsView,
  ActivityChildhoodPassView,
  ActivityChildhoodStoreView,
})
