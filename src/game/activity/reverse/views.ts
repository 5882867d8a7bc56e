/*
 * Defines those views of the event that only adapt a shared base class, and enters them together
 * with the event's other views. The main, supply and gift views hand their base a `rules` object,
 * while the result view overrides methods. The functions in the rules look up the cache or control
 * when called, so they return the state of that moment.
 */
import type { Messages } from "../../../../build/generated/messages"
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { ActivityType } from "../../../config/contract/activities"
import { ADS_TYPE } from "../../../config/contract/ads"
import { enterViews } from "../../../ui/view/enterViews"
import { type GameResult, GameResultView } from "../common/chapters/GameResultView"
import { type EventHub, EventHubView } from "../common/EventHubView"
import { type EventPacks, EventPacksView } from "../common/EventPacksView"
import { type EventSupply, EventSupplyView } from "../common/EventSupplyView"
import { ActivityReverseBossInfoView } from "./ActivityReverseBossInfoView"
import { ActivityReverseDungeonView } from "./ActivityReverseDungeonView"
import { ActivityReverseMonsterInfoView } from "./ActivityReverseMonsterInfoView"
import { ActivityReverseMonsterView } from "./ActivityReverseMonsterView"
import { ActivityReverseQueueView } from "./ActivityReverseQueueView"
import { ActivityReverseRewardView } from "./ActivityReverseRewardView"
import { ActivityReverseEvent, BONE } from "./ReverseDefine"

/**
 * The event's main screen. Each key of `entries` is the name of a thing in the prefab, and its
 * value pairs a red dot with the view to open.
 */
class ActivityReverseView extends EventHubView {
  override readonly rules: EventHub = {
    type: ActivityType.Reverse,
    music: "nizhuan_camp",
    coins: [BONE],
    entries: {
      btnMonster: {
        red: ["ActReverseMonster", () => ISN("ActivityReverseDataCache").getMonsterRed()],
        // The name must match a key in the `enterViews` call at the end, as for the other entries.
        open: () => uiMgr.openView("ActivityReverseMonsterView"),
      },
      btnDungeon: {
        red: [
          "ActReverseDungeon",
          () =>
            ISN("ActivityReverseDataCache").getDungeonRed() +
            ISN("ActivityDataCache").GetTaskRedNum(ActivityType.Reverse),
        ],
        // This entry's dot adds the event's task count to the dungeon's own, so an open task can
        // raise it even if the dungeon has nothing new.
        open: () => uiMgr.openView("ActivityReverseDungeonView"),
      },
      btnReward: {
        red: ["ActReverseRewrad", () => ISN("ActivityReverseDataCache").getRewardRed()],
        open: () => uiMgr.openView("ActivityReverseRewardView"),
      },
      btnGift: {
        red: ["ActReverseGift", () => ISN("ActivityReverseDataCache").getShopRed()],
        open: () => uiMgr.openView("ActivityReverseGiftView"),
      },
      btnSupply: {
        red: ["ActReverseSupply", () => ISN("ActivityReverseDataCache").getSupplyRed()],
        open: () => uiMgr.openView("ActivityReverseSupplyView"),
      },
    },
    // Sends both requests in a row without waiting for a reply, one through the pay control and
    // one through the event's own.
    request() {
      ISN("PayControl").send_19_8()
      ISN("ActivityReverseControl").send_24_110()
    },
  }
}

/**
 * The supplies window. `readyAt` takes the time from the cache at each call, and the event in
 * `updates` is the one that reports a change of that cache, so the time can follow a claim.
 */
class ActivityReverseSupplyView extends EventSupplyView {
  override readonly rules: EventSupply = {
    contents: () => ConfigGlobal.reversion_war_basic_supply,
    readyAt: () => ISN("ActivityReverseDataCache").getInfo().reward_time,
    claim: () => ISN("ActivityReverseControl").send_24_115(),
    red: "ActReverseSupply",
    updates: [ActivityReverseEvent.OnActivityReverseUpdate],
  }
}

/**
 * The gift packs of the event. `daily` holds a pair that works on the same mark in the cache:
 * `red` reads it and `look` sets it.
 */
class ActivityReverseGiftView extends EventPacksView {
  override readonly rules: EventPacks = {
    type: ActivityType.Reverse,
    ad: ADS_TYPE.AD_REVERSION_WAR_reward,
    note: undefined,
    daily: {
      red: () => ISN("ActivityReverseDataCache").getShopRed(),
      look: () => ISN("ActivityReverseDataCache").setShopRed(),
    },
  }
}

type Reply = Messages["act.act_reverse_war_chapter_pass_s2c"]

/**
 * The result of a fight, built from the server's reply that a chapter has been passed.
 */
class ActivityReverseDungeonResultView extends GameResultView<Reply> {
  protected override readonly isSilent = true

  override goBack(): void {
    // Replaces the base method without calling it, so the way back is left to the control.
    ISN("ActivityReverseControl").backToChapters()
  }

  /** Shows the stars of this fight, not the best ones. */
  override resultOf({ update_info }: Reply): GameResult {
    // Without `update_info` the fight counts as 0 stars. For `{ k: 1, v: 2 }` the result, step and
    // star are all 2; `update_star` isn't used.
    const star = update_info?.v ?? 0
    return { result: star, step: star, star }
  }
}

/**
 * The shorthand keys make each view's name equal its class name. Renaming a class therefore
 * changes the name that `openView` needs, and the strings in `entries` must change with it.
 */
export default enterViews("ui/module/reverse", {
  ActivityReverseView,
  ActivityReverseSupplyView,
  ActivityReverseGiftView,
  ActivityReverseMonsterView,
  ActivityReverseMonsterInfoView,
  ActivityReverseDungeonView,
  ActivityReverseBossInfoView,
  ActivityReverseQueueView,
  ActivityReverseRewardView,
  ActivityReverseDungeonResultView,
})
