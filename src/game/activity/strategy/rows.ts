/*
 * Describes one event as plain data: a hub with its entry buttons, a poster and a supply that can
 * be claimed. State that can change is reached through functions, so caches and controls are
 * looked up at the time of the call and not when the module loads. The goods of the supply are
 * worked out from the basic list in the global configuration and from the chapter row that the
 * data cache currently names.
 */
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import type { Hub } from "../common/eventHub"
import type { Poster } from "../common/eventPoster"
import type { Supply } from "../common/eventSupply"
import { ActivityType } from "../framework/ActivityDefine"
import { freePacks } from "../framework/freePacks"
import { ActivityStrategyEvent, IDEA } from "./StrategyDefine"

const needs = ActivityType.Strategy
const hero = () => ISN("ActivityStrategyDataCache")

export const hub: Hub = {
  type: ActivityType.Strategy,
  music: "hero_for_a_week",
  coins: [IDEA],
  entries: {
    btnRole: {
      needs,
      red: ["ActivityStrategy/changeJob", () => hero().GetJobRed()],
      open: () => uiMgr.openView("ActivityStrategyRoleInfoView"),
    },
    btnDungeon: {
      needs,
      red: ["ActivityStrategy/dungeon", () => hero().GetDungeonRed()],
      open: () => uiMgr.openView("ActivityStrategyDungeonView"),
    },
    btnMilestone: {
      red: ["ActivityStrategy/Milestone", () => hero().GetMillionStoneRed()],
      open: () => uiMgr.openView("ActivityStrategyMilestoneView"),
    },
    btnSupply: {
      needs,
      red: ["ActivityStrategy/timeReward", () => hero().GetTimeRewardRed()],
      open: () => uiMgr.openView("ActivityStrategyTimeRewardView"),
    },
    btnGift: {
      needs,
      red: ["ActivityStrategy/shop", () => hero().GetShopRed() + freePacks(needs)],
      open: () => uiMgr.openView("ActivityStrategyPayView"),
    },
  },
}

export const poster: Poster = {
  type: ActivityType.Strategy,
  hub: ["ActivityStrategyView"],
  zone: "server",
}

export const supply: Supply = {
  contents: supplyNow,
  readyAt: () => ISN("ActivityStrategyDataCache").hour_reward_next_time,
  claim: () => ISN("ActivityStrategyControl").send_act_strategy_hour_reward_claim_c2s(),
  red: "ActivityStrategy/timeReward",
  told: [ActivityStrategyEvent.OnStrategyInfoUpdate, ActivityStrategyEvent.OnStrategyHoureRewardUpdate],
  ask: () => ISN("ActivityStrategyControl").send_act_strategy_dungeon_info_c2s(),
  rules: 104367,
}

/** What everybody gets, and more of it or other goods for the chapters that are won. */
function supplyNow(): readonly (readonly number[])[] {
  const { hour_reward_id } = ISN("ActivityStrategyDataCache")
  // An id without a row, or a row without extra goods, gives an empty list, and the basic supply
  // then stays as it is.
  const extra = configStrategy_activity_chapter.getDataByKey(hour_reward_id)?.extra_supply ?? []
  const basic = ConfigGlobal.strategy_activity_basic_supply
  const moreOf = (gtid?: number) => extra.find(([goods]) => goods === gtid)?.[1] ?? 0
  // Basic [[2, 100]] with extra [[2, 50], [7, 3]] gives [[2, 150], [7, 3]]: goods in both lists
  // are merged into the basic entry, and the others follow at the end.
  return [
    ...basic.map(([gtid = 0, count = 0]) => [gtid, count + moreOf(gtid)]),
    ...extra.filter(([gtid]) => !basic.some(([goods]) => goods === gtid)),
  ]
}
