/*
 * Describes the event as plain data and functions: `hub` for the main screen, `supply` for the
 * supplies that return after a time, and `resultOf` for the end of a fight. Dots, times and
 * actions are functions, so the cache and the control are looked up at each call and not while
 * this module loads.
 */
import type { Messages } from "../../../../build/generated/messages"
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import type { GameResult } from "../common/chapters/gameResult"
import type { Hub } from "../common/eventHub"
import type { Supply } from "../common/eventSupply"
import { ActivityType } from "../framework/ActivityDefine"
import { freePacks } from "../framework/freePacks"
import { ActivityReverseEvent, BONE } from "./ReverseDefine"

/**
 * The dots of `btnDungeon` and `btnGift` are sums of the event's own count and one from elsewhere,
 * the tasks or the free packs, so either source can raise them.
 */
export const hub: Hub = {
  type: ActivityType.Reverse,
  music: "nizhuan_camp",
  coins: [BONE],
  entries: {
    btnMonster: {
      red: ["ActReverseMonster", () => ISN("ActivityReverseDataCache").getMonsterRed()],
      open: () => uiMgr.openView("ActivityReverseMonsterView"),
    },
    btnDungeon: {
      red: [
        "ActReverseDungeon",
        () =>
          ISN("ActivityReverseDataCache").getDungeonRed() +
          ISN("ActivityDataCache").GetTaskRedNum(ActivityType.Reverse),
      ],
      open: () => uiMgr.openView("ActivityReverseDungeonView"),
    },
    btnReward: {
      red: ["ActReverseRewrad", () => ISN("ActivityReverseDataCache").getRewardRed()],
      open: () => uiMgr.openView("ActivityReverseRewardView"),
    },
    btnGift: {
      red: ["ActReverseGift", () => ISN("ActivityReverseDataCache").getShopRed() + freePacks(ActivityType.Reverse)],
      open: () => uiMgr.openView("ActivityReverseGiftView"),
    },
    btnSupply: {
      red: ["ActReverseSupply", () => ISN("ActivityReverseDataCache").getSupplyRed()],
      open: () => uiMgr.openView("ActivityReverseSupplyView"),
    },
  },
  // Sends both requests in a row, without waiting for the first reply.
  ask() {
    ISN("PayControl").send_19_8()
    ISN("ActivityReverseControl").send_24_110()
  },
}

export const supply: Supply = {
  contents: () => ConfigGlobal.reversion_war_basic_supply,
  // Read from the cache at each call, so a new `reward_time` counts as soon as the cache has it.
  readyAt: () => ISN("ActivityReverseDataCache").getInfo().reward_time,
  claim: () => ISN("ActivityReverseControl").send_24_115(),
  red: "ActReverseSupply",
  told: [ActivityReverseEvent.OnActivityReverseUpdate],
}

/** A fight shows its own stars, not the best. */
export function resultOf({ update_info }: Messages["act.act_reverse_war_chapter_pass_s2c"]): GameResult {
  // A reply without `update_info` counts as 0 stars. With a `v` of 2, all three fields become 2.
  const star = update_info?.v ?? 0
  return { result: star, step: star, star }
}
