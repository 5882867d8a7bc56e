/*
 * Defines the windows of the draw pools, mostly by giving shared base classes a `rules` record,
 * and registers them under the names that `uiMgr.openView` is called with. The records say which
 * activity is meant, which windows the buttons open and how prizes are grouped by quality. A pool
 * passes its activity type on when it opens a window, so one window class can serve several pools.
 */
import { Texts } from "../../../../build/generated/texts"
import { ActivityType } from "../../../config/contract/activities"
import { ItemIdDefine } from "../../../config/contract/goods"
import { textWith } from "../../../core/util/textWith"
import { enterViews } from "../../../ui/view/enterViews"
import { type EventChoice, EventChoiceView } from "../common/EventChoiceView"
import { EventPacksView } from "../common/EventPacksView"
import type { EventRates } from "../common/EventRatesView"
import { type EventStore, EventStoreView } from "../common/EventStoreView"
import { type EventTasks, EventTasksView } from "../common/EventTasksView"
import type { EventWheel } from "../common/EventWheelView"
import { limitedText } from "../common/limitedText"
import { showBanner } from "./banners"
import { DrawPoolView } from "./DrawPoolView"
import { HorseCarnivalGiftView } from "./HorseCarnivalGiftView"
import { HorseCarnivalTaskView } from "./HorseCarnivalTaskView"
import { PoolRatesView } from "./PoolRatesView"

const { Artifact, Artifact1, Fate, HorseCarnival } = ActivityType

/**
 * Must be spread first in a pool's rules, so that an entry set after it wins, as `packs` does for
 * the artifact pool.
 */
const defaults: Pick<EventWheel, "store" | "packs" | "rates"> = {
  store: type => uiMgr.openView("HorseCarnivalStoreView", type),
  packs: type => uiMgr.openView("HorseCarnivalGiftView", type),
  // The button goes before the type, because `PoolRatesView` takes its anchor as the first
  // argument and places its panel next to it.
  rates: (type, button) => uiMgr.openView("HorseCarnivalTipsView", button, type),
}

class HorseCarnivalView extends DrawPoolView {
  override readonly rules: EventWheel = {
    ...defaults,
    type: () => HorseCarnival,
    newsEvery: 1,
    limitText: limitedText,
    tasks: type => uiMgr.openView("HorseCarnivalTaskView", type),
  }
}

/** Serves two activities that alternate. Only the second one has limited prizes. */
class ActivityArtifactView extends DrawPoolView {
  override readonly rules: EventWheel = {
    ...defaults,
    type: currentForge,
    // Must be worked out at each call, since the activity behind this view can change between two
    // calls.
    isUncounted: () => currentForge() === Artifact,
    repeatsFirstWinner: true,
    limitText: limitedText,
    skipKey: "SkipAAAnim",
    packs: type => uiMgr.openView("ActivityArtifactGiftView", type),
    tasks: type => uiMgr.openView("ActivityArtifactTaskView", type),
  }
}

/**
 * `Artifact` wins whenever its state is set. Every other case gives `Artifact1`, even if there is
 * no info on either activity, so callers get a type in any case.
 */
function currentForge(): ActivityType {
  return ISN("ActivityDataCache").GetActivityInfo(Artifact)?.state ? Artifact : Artifact1
}

class ActivityFateView extends DrawPoolView {
  override readonly rules: EventWheel = {
    ...defaults,
    type: () => Fate,
    // Narrower than the test in `DrawPoolView`: a row with `is_jackpot` 1 and `goods_type` 0
    // passes there but not here.
    isSpecial: ({ is_jackpot, goods_type }) => is_jackpot === 1 && goods_type > 0,
    repeatsFirstWinner: true,
    skipKey: "SkipAFAnim",
    tasks: type => uiMgr.openView("ActivityFateTaskView", type),
    // `DrawPoolView` shows its `choose` node only if this entry exists and the grand prize has
    // alternatives, so of the three pools here just this one can show it.
    choose: type => uiMgr.openView("HorseCarnivalSelectView", type),
  }
}

/** The tasks of the artifact and fate pools. */
class PoolTaskView extends EventTasksView {
  override readonly rules: EventTasks = { isUncapped: true }
}

class HorseCarnivalStoreView extends EventStoreView {
  override readonly rules: EventStore = {
    coins: [ItemIdDefine.Gold, ItemIdDefine.Diamond],
    tapsOnCoins: false,
    marksDiamondGoods: false,
    // The text takes what is left first and the limit second: with 3 left of 5 it gets 3, then 5.
    limitText: ({ limit }, left) => textWith(Texts.UnitsLeftOfLimit, left, limit),
  }

  override onAfterOpen(): void {
    super.onAfterOpen()
    // The banner depends on the activity, so it is set at each opening: for `Fate` it is
    // `banner_night`, and for a type without a picture `banner_town`.
    showBanner(this, this.type)
  }
}

class HorseCarnivalSelectView extends EventChoiceView {
  override readonly rules: EventChoice = { of: ({ is_jackpot }) => is_jackpot === 1 }
}

class HorseCarnivalTipsView extends PoolRatesView {
  /**
   * A prize whose quality is in no tier goes to the plain list of `PoolRatesView`, for example one
   * of quality 4. That list is visible for `Artifact` alone, which hides the tiers.
   */
  override readonly rules: EventRates = { tiers: [[1], [2], [3]] }
}

/** The chances of most wheels' prizes. */
class SlumberPartyTipsView extends PoolRatesView {
  /**
   * Because `choice` is set, `CHOSEN` joins 1, 4, 6, 2 and 3 as a quality that is kept out of the
   * plain list.
   */
  override readonly rules: EventRates = {
    tiers: [[1, 4, 6], [2], [3]],
    choice: { chosen: Texts.YourChoice, open: Texts.TheGrandPrizeOfDraw, about: Texts.GrandPrizeMayBeChosen },
  }
}

/**
 * Both task views use one class. The artifact gift view takes `EventPacksView` as it is, so it
 * skips the banner that `HorseCarnivalGiftView` sets.
 */
export default enterViews("ui/module/horsecarnival", {
  HorseCarnivalView,
  ActivityArtifactView,
  ActivityFateView,
  HorseCarnivalTaskView,
  ActivityArtifactTaskView: PoolTaskView,
  ActivityFateTaskView: PoolTaskView,
  HorseCarnivalGiftView,
  ActivityArtifactGiftView: EventPacksView,
  HorseCarnivalStoreView,
  HorseCarnivalSelectView,
  HorseCarnivalTipsView,
  SlumberPartyTipsView,
})
