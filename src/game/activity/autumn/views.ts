/*
 * Declares the festival's views and exports them under the names that uiMgr opens them by. Most of
 * the classes only fill in the `rules` of a view shared by several events: which activity it
 * belongs to, which goods it shows and which screens it leads to. Behaviour is added just where
 * the base class needs a text or a default. Views with more logic of their own are imported and
 * listed beside them.
 */
import { Texts } from "../../../../build/generated/texts"
import { ActivityState, ActivityType } from "../../../config/contract/activities"
import { AutumnGoods } from "../../../config/contract/eventGoods"
import { ItemIdDefine } from "../../../config/contract/goods"
import type { Label } from "../../../engine/components/Label"
import { enterViews } from "../../../ui/view/enterViews"
import { ItemUseView } from "../../shared/dialogs/ItemUseView"
import { showRules } from "../../shared/message/showRules"
import { type EventPass, EventPassView } from "../common/EventPassView"
import { type EventPoster, EventPosterView } from "../common/EventPosterView"
import { EventRankView } from "../common/EventRankView"
import { type EventStore, EventStoreView } from "../common/EventStoreView"
import { type EventTasks, EventTasksView } from "../common/EventTasksView"
import { type EventWheel, EventWheelView } from "../common/EventWheelView"
import { FindListView } from "../common/find/FindListView"
import { limitedText } from "../common/limitedText"
import { SinglePackView } from "../common/SinglePackView"
import { singlePack } from "../common/singlePack"
import { type BulletSwitch, BulletSwitchView } from "../common/slingshot/BulletSwitchView"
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
import { AutumnShotEvent, GIFT_SEEN } from "./AutumnDefine"

/**
 * Leads to the festival's hub, which is named with its arguments in `hub`.
 */
class ActivityAutumnPopView extends EventPosterView {
  override readonly rules: EventPoster = { type: ActivityType.Autumn, hub: ["ActivityAutumnView"] }
}

class ActivityAutumnTaskView extends EventTasksView {
  /**
   * The row at the head stands before the daily tasks and sends the player to the wheel, where one
   * pass item is to be had.
   */
  override readonly rules: EventTasks = {
    daily: true,
    lead: [
      {
        // Looked up on each call, so the text follows the current language.
        text: () => GetLanguage(Texts.MoonWheelBringsSprigs),
        goods: [AutumnGoods.PassItem, 1],
        go: () => uiMgr.openView("ActivityAutumnTurnView"),
      },
    ],
  }
}

class ActivityAutumnTurnView extends EventWheelView {
  /**
   * The wheel's type is given once here and handed to the callbacks for packs and rates.
   */
  override readonly rules: EventWheel = {
    hidesDrawDots: true,
    type: () => ActivityType.AutumnTurn,
    limitText: limitedText,
    store: () => uiMgr.openView("ActivityAutumnStoreView", ActivityType.Autumn),
    packs: type => uiMgr.openView("HorseCarnivalGiftView", type),
    // The view of the rates takes the button first and the type second, the reverse of this
    // callback's parameters.
    rates: (type, button) => uiMgr.openView("SlumberPartyTipsView", button, type),
  }
}

class ActivityAutumnPassView extends EventPassView {
  /**
   * The item shown by the pass and the item handed in are the same goods and have to be changed
   * together.
   */
  override readonly rules: EventPass = {
    type: ActivityType.AutumnPass,
    showsPoints: true,
    boxTexts: { about: Texts.BoxFillsPerPoints, refusal: Texts.BoxNeedsPass },
    item: {
      goods: AutumnGoods.PassItem,
      handIn: () => uiMgr.openView("ActivityAutumnPassSendView", AutumnGoods.PassItem),
    },
  }
}

/**
 * Hands in sprigs for the pass. The item comes as the first argument of opening.
 */
class ActivityAutumnPassSendView extends ItemUseView {
  override onAfterOpen(): void {
    // The server can open this view without arguments.
    if (!this.openArgs[0]) this.openArgs = [AutumnGoods.PassItem]
    // Runs after the default is in place, so the base class starts with a valid item.
    super.onAfterOpen()
  }

  /**
   * Puts the chosen count behind the label, as in "Text: 3".
   */
  protected override showNote(label: Label, count: number): void {
    label.text = `${GetLanguage(Texts.SprigsToHandIn)}: ${count}`
  }
}

/**
 * Supplies the list of finds with its activity and its own page of rules.
 */
class ActivityAutumnFindView extends FindListView {
  override readonly type = ActivityType.AutumnFind

  override showRules(): void {
    // Calls the imported function, not this method, which has the same name.
    showRules(Texts.HideAndSeekRules)
  }
}

class ActivityAutumnShotSwitchView extends BulletSwitchView {
  /**
   * `changed` is the event that the slingshot's screen listens to for loading the new bullet, so
   * both sides must use the same one. Bullets 1 and 2 are refused for want of pebbles, bullet 3
   * for want of crackers. `stock` gives bullet 3 a text of its own for what is left.
   */
  override readonly rules: BulletSwitch = {
    bullets: () => configMoonfestival_bullet.rows,
    changed: AutumnShotEvent.OnAutumnShotSwitch,
    refusals: { 1: Texts.YouHaveTooFewPebbles, 2: Texts.YouHaveTooFewPebbles, 3: Texts.YouHaveNoCrackers },
    stock: { bullet: 3, text: Texts.TriesLeft },
  }
}

class ActivityAutumnGiftView extends SinglePackView {
  /**
   * Uses the festival's own key for the gift having been seen, which keeps it apart from the packs
   * of other events.
   */
  override readonly rules = singlePack(ActivityType.AutumnGift, GIFT_SEEN)
}

class ActivityAutumnStoreView extends EventStoreView {
  /**
   * The shop belongs to the festival as a whole, but also names the wheel's activity in its open
   * state. Prices can be in the festival's coin or in diamonds.
   */
  override readonly rules: EventStore = {
    type: ActivityType.Autumn,
    also: [[ActivityType.AutumnTurn, ActivityState.Open]],
    coins: [AutumnGoods.Coin, ItemIdDefine.Diamond],
  }
}

/**
 * The keys are the names used in calls of openView, so renaming a class here breaks those calls.
 * The ranking needs no rules and is the shared view itself. It gets its activity as an argument,
 * which lets the hub of children's day open it under this same name.
 */
export default enterViews("ui/module/autumn", {
  ActivityAutumnView,
  ActivityAutumnPopView,
  ActivityAutumnTaskView,
  ActivityAutumnTurnView,
  ActivityAutumnPassView,
  ActivityAutumnPassSendView,
  ActivityAutumnFindView,
  ActivityAutumnRiddlesView,
  ActivityAutumnShotGuideView,
  ActivityAutumnVitalityFetchView,
  ActivityAutumnRewardHistoryView,
  ActivityAutumnShotSwitchView,
  ActivityAutumnGiftView,
  ActivityAutumnCardView,
  ActivityAutumnOperateView,
  ActivityAutumnCardSendView,
  ActivityAutumnCardMsgView,
  ActivityAutumnCardGiveTipView,
  ActivityAutumnRankView: EventRankView,
  ActivityAutumnStoreView,
})
