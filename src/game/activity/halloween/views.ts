/*
 * Builds the Halloween event's views on shared base classes, to which most classes here only
 * supply a `rules` or `game` object. The hub leads to the other views, and these open further
 * ones, by name through `uiMgr`. The den's three views share one object, and so do the three of
 * the group purchase, so a change to either reaches all its views. Counts for red dots are read
 * from singletons at each call. The default export at the end enters the views under their class
 * names.
 */
import { Texts } from "../../../../build/generated/texts"
import { ActivityState, ActivityType } from "../../../config/contract/activities"
import { HalloweenGoods } from "../../../config/contract/eventGoods"
import { ItemIdDefine } from "../../../config/contract/goods"
import { Label } from "../../../engine/components/Label"
import { enterViews } from "../../../ui/view/enterViews"
import { ChapterBoardView } from "../common/chapters/ChapterBoardView"
import { GameResultView } from "../common/chapters/GameResultView"
import { DenChoiceView } from "../common/den/DenChoiceView"
import type { Den } from "../common/den/DenDefine"
import { DenTricksView } from "../common/den/DenTricksView"
import { DenView } from "../common/den/DenView"
import { type EventChoice, EventChoiceView } from "../common/EventChoiceView"
import { type EventHub, EventHubView } from "../common/EventHubView"
import { type EventPass, EventPassView } from "../common/EventPassView"
import { type EventPoster, EventPosterView } from "../common/EventPosterView"
import { type EventRates, EventRatesView } from "../common/EventRatesView"
import { type EventStore, EventStoreView } from "../common/EventStoreView"
import { type EventTasks, EventTasksView } from "../common/EventTasksView"
import { type EventWheel, EventWheelView } from "../common/EventWheelView"
import { isOpen } from "../common/gate"
import { limitedText } from "../common/limitedText"
import { SinglePackView } from "../common/SinglePackView"
import { singlePack } from "../common/singlePack"
import type { GroupBuy } from "../common/together/GroupBuyDefine"
import { OfferChoiceView } from "../common/together/OfferChoiceView"
import { OfferGroupsView } from "../common/together/OfferGroupsView"
import { OfferListView } from "../common/together/OfferListView"
import { ActivityHalloweenGamePlayView } from "./ActivityHalloweenGamePlayView"
import { beadGame } from "./games"
import { CHOICE_SEEN, GIFT_SEEN, isChoosable, STORE_SEEN } from "./HalloweenDefine"

/**
 * Each part of the event has an activity type of its own, so the hub can check and count the parts
 * separately. `Halloween` stands for the event as a whole.
 */
const { Halloween, HalloweenBuy, HalloweenGame, HalloweenGift, HalloweenPass, HalloweenPvp, HalloweenTurn } =
  ActivityType
const cache = () => ISN("ActivityHalloweenDataCache")
const tasksOf = (type: ActivityType) => ISN("ActivityDataCache").GetTaskRedNum(type)
/**
 * Gives 0 while the wheel is closed, without asking the cache. The hub's icon and the wheel's
 * `chooseRed` both use it, so the two agree.
 */
const choiceRed = () => (isOpen(HalloweenTurn) ? cache().GetTurnSelectRed() : 0)

/** The numerals of the event's days. Later days have none. */
const numerals = ["", "I", "II", "III", "IV", "V", "VI", "VII"]

/**
 * Shared by the three den views below, of which `showTricks` and `offerTricks` open two. `back`
 * runs from the outside in: first the hub, then the den.
 */
const den: Den = {
  type: HalloweenPvp,
  ad: 24,
  pictures: ["halloween_pvp", "wsj_icon_tang5"],
  says: [Texts.WellAllRightTakeOne, Texts.LastCandyGiven],
  back: [["ActivityHalloweenView"], ["ActivityHalloweenPvpView"]],
  showTricks: () => uiMgr.openView("ActivityHalloweenPvpAttrView"),
  offerTricks: () => uiMgr.openView("ActivityHalloweenPvpTipsView"),
}

/**
 * Shared by the list of offers and the two views that open from it. Both callbacks pass the offer
 * on, since the opened view has no other way here to learn which one is meant.
 */
const groupBuy: GroupBuy = {
  type: HalloweenBuy,
  choose: offer => uiMgr.openView("ActivityHalloweenBuyTipsView", offer),
  showGroups: offer => uiMgr.openView("ActivityHalloweenBuyInfoView", offer),
}

/**
 * The hub. An entry's `needs` is the activity type it depends on; the rank and the store have
 * none.
 */
class ActivityHalloweenView extends EventHubView {
  override readonly rules: EventHub = {
    type: Halloween,
    music: "halloween_night",
    coins: [HalloweenGoods.Coin, HalloweenGoods.Ticket],
    entries: {
      btnPvp: {
        needs: HalloweenPvp,
        red: ["halloween_pvp", () => ISN("EventDens").getPvpRed(HalloweenPvp)],
        open: () => uiMgr.openView("ActivityHalloweenPvpView"),
      },
      btnBuy: { needs: HalloweenBuy, open: () => uiMgr.openView("ActivityHalloweenBuyView") },
      btnGame: {
        needs: HalloweenGame,
        red: ["halloween_game", () => tasksOf(HalloweenGame)],
        open: () => uiMgr.openView("ActivityHalloweenGameMainView"),
      },
      btnPass: {
        needs: HalloweenPass,
        red: ["halloween_pass", () => cache().getPassRedNum()],
        open: () => uiMgr.openView("ActivityHalloweenPassView"),
      },
      btnTurn: {
        needs: HalloweenTurn,
        red: ["halloween_turn", () => ISN("HorseCarnivalDataCache").getRedNum(HalloweenTurn)],
        // The wheel's count comes from `HorseCarnivalDataCache`, asked by type, and not from the
        // Halloween cache as for the pass, the gift and the store.
        open: () => uiMgr.openView("ActivityHalloweenTurnView"),
      },
      btnTask: {
        needs: HalloweenPass,
        red: ["halloween_task", () => tasksOf(HalloweenPass)],
        open: () => uiMgr.openView("ActivityHalloweenTaskView", HalloweenPass),
      },
      btnGift: { needs: HalloweenTurn, open: () => uiMgr.openView("HorseCarnivalGiftView", HalloweenTurn) },
      btnGift2: {
        needs: HalloweenGift,
        fromPreview: true,
        red: ["halloween_gift", () => cache().GetGiftRed()],
        open: () => uiMgr.openView("ActivityHalloweenGiftView"),
      },
      btnRank: { open: () => uiMgr.openView("ActivityAutumnRankView", Halloween) },
      btnStore: {
        red: ["halloween_store", () => cache().GetStoreRed()],
        open: () => uiMgr.openView("ActivityHalloweenStoreView"),
      },
    },
    iconRed: ["halloween_choice", choiceRed],
    // The chapter list selects a chapter as soon as it opens, and needs the unlocked chapters for that.
    request: () => {
      beadGame.request()
      // The red dot of `btnPvp` counts from what `EventDens` knows, so the den's state is
      // requested along with the chapters.
      ISN("EventDens").requestIfOpen(HalloweenPvp)
    },
  }
}

class ActivityHalloweenPopView extends EventPosterView {
  override readonly rules: EventPoster = { type: Halloween, hub: ["ActivityHalloweenView"] }
}

/**
 * Puts one line of its own beside the tasks: it names one pass item and leads to the wheel.
 */
class ActivityHalloweenTaskView extends EventTasksView {
  override readonly rules: EventTasks = {
    daily: true,
    lead: [
      {
        // A function, so the text is fetched when it is asked for and not when the view is
        // created.
        text: () => GetLanguage(Texts.WitchesWheelBringsSeeds),
        goods: [HalloweenGoods.PassItem, 1],
        go: () => uiMgr.openView("ActivityHalloweenTurnView"),
      },
    ],
  }
}

/**
 * `handIn` opens a general view for using goods. Its argument has to stay the same as `goods`, or
 * the view would use up a different item than the pass names.
 */
class ActivityHalloweenPassView extends EventPassView {
  override readonly rules: EventPass = {
    type: HalloweenPass,
    showsPoints: true,
    boxTexts: { about: Texts.BoxFillsPerPoints, refusal: Texts.BoxNeedsPass },
    item: { goods: HalloweenGoods.PassItem, handIn: () => uiMgr.openView("ItemUseView", HalloweenGoods.PassItem) },
  }
}

/**
 * The callbacks that receive a type pass it on. The store and the choice of the prize are opened
 * without arguments, as those views hold their types in their own rules.
 */
class ActivityHalloweenTurnView extends EventWheelView {
  override readonly rules: EventWheel = {
    type: () => HalloweenTurn,
    limitText: limitedText,
    lamps: ["prefab/ui-effect/Qx_tx_tongnianshiguang", "deng1", "deng2"],
    guarantees: "grand",
    store: () => uiMgr.openView("ActivityHalloweenStoreView"),
    packs: type => uiMgr.openView("HorseCarnivalGiftView", type),
    rates: type => uiMgr.openView("ActivityHalloweenTurnPreView", type),
    choose: () => uiMgr.openView("ActivityHalloweenTurnTipsView"),
    chooseRed: choiceRed,
  }
}

/**
 * Opened by the wheel's `rates` with the activity type as the sole argument. `tiers` puts 1 and 4
 * into one tier and gives 2 and 3 a tier each.
 */
class ActivityHalloweenTurnPreView extends EventRatesView {
  declare openArgs: [type: ActivityType]
  override readonly rules: EventRates = {
    tiers: [[1, 4], [2], [3]],
    tiersOnly: true,
    choice: {
      chosen: Texts.YourGrandPrize,
      open: Texts.TheGrandPrizeOfHalloween,
      about: Texts.HalloweenPrizeMayBeChosen,
    },
  }

  /**
   * Read from the arguments at each access, so it has no value to give before the view has been
   * opened with a type.
   */
  override get type(): ActivityType {
    return this.openArgs[0]
  }
}

/**
 * `isChoosable` decides which prizes are offered: one with `goods_type` 1 is, one with 2 is not.
 */
class ActivityHalloweenTurnTipsView extends EventChoiceView {
  override readonly rules: EventChoice = {
    type: HalloweenTurn,
    of: isChoosable,
    seenKey: CHOICE_SEEN,
  }
}

/**
 * `GIFT_SEEN` is a key of its own, so seeing the gift pack leaves the records of the store and the
 * grand prize untouched.
 */
class ActivityHalloweenGiftView extends SinglePackView {
  override readonly rules = singlePack(HalloweenGift, GIFT_SEEN)
}

/**
 * Belongs to the event as a whole, but `also` names the wheel together with the state `Open`. Its
 * coins differ from the hub's: diamonds take the place of tickets.
 */
class ActivityHalloweenStoreView extends EventStoreView {
  override readonly rules: EventStore = {
    type: Halloween,
    also: [[HalloweenTurn, ActivityState.Open]],
    coins: [HalloweenGoods.Coin, ItemIdDefine.Diamond],
    seen: STORE_SEEN,
  }
}

/**
 * Selecting a chapter to play goes through `beadGame.play`, which opens the game view with that
 * chapter.
 */
class ActivityHalloweenGameMainView extends ChapterBoardView {
  override readonly game = beadGame
}

class ActivityHalloweenPvpView extends DenView {
  override readonly rules = den
}

/**
 * Opened by the den's `showTricks`.
 */
class ActivityHalloweenPvpAttrView extends DenTricksView {
  override readonly rules = den
}

/**
 * Opened by the den's `offerTricks`.
 */
class ActivityHalloweenPvpTipsView extends DenChoiceView {
  override readonly rules = den
}

class ActivityHalloweenBuyView extends OfferListView {
  override readonly rules = groupBuy

  /**
   * The base class goes first, so the title written here is the one that stays.
   */
  override show(): void {
    super.show()
    // The day is the index in `numerals`: day 3 gives III, while day 8 lies past the end and gives
    // undefined.
    const day = numerals[ISN("GroupBuys").infoOf(HalloweenBuy).act_day]
    const title = GetLanguage(Texts.BuyTogether)
    // On day 3 the title ends in (III). Without a numeral it stands alone, so no empty brackets
    // appear.
    this.need("imgTitle/txtTitle", Label).text = day ? `${title} (${day})` : title
  }
}

/**
 * Opened by `choose` with the offer.
 */
class ActivityHalloweenBuyTipsView extends OfferChoiceView {
  override readonly rules = groupBuy
}

/**
 * Opened by `showGroups` with the offer.
 */
class ActivityHalloweenBuyInfoView extends OfferGroupsView {
  override readonly rules = groupBuy
}

class ActivityHalloweenGameResultView extends GameResultView {
  /**
   * Closes the game view by its name, because the result holds no reference to it here. The base
   * method is replaced, not extended.
   */
  override goBack(): void {
    uiMgr.close("ActivityHalloweenGamePlayView")
  }
}

/**
 * The shorthand keys make each class name the name of its view, and the `uiMgr` calls rely on
 * these names. Whoever renames a class has to change those strings too, and a new view has to be
 * added here. The game view is the one class that is imported and not defined above.
 */
export default enterViews("ui/module/halloween", {
  ActivityHalloweenView,
  ActivityHalloweenPopView,
  ActivityHalloweenTaskView,
  ActivityHalloweenPassView,
  ActivityHalloweenTurnView,
  ActivityHalloweenTurnPreView,
  ActivityHalloweenTurnTipsView,
  ActivityHalloweenGiftView,
  ActivityHalloweenStoreView,
  ActivityHalloweenGameMainView,
  ActivityHalloweenGamePlayView,
  ActivityHalloweenPvpView,
  ActivityHalloweenPvpAttrView,
  ActivityHalloweenPvpTipsView,
  ActivityHalloweenBuyView,
  ActivityHalloweenBuyTipsView,
  ActivityHalloweenBuyInfoView,
  ActivityHalloweenGameResultView,
})
