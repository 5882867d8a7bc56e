/*
 * Defines the ids of rewarded films and the events about their state. The ids are keys of config
 * rows and go to the server with each claim, so existing numbers must not change. `AdModel` stores
 * a film before it emits, so listeners can read the new values at once.
 */
import { event } from "../../../base/event"

/** Rewarded films: rows of `Ads`. */
export enum ADS_TYPE {
  AD_MINE_PICKAXE = 1,
  AD_MINE_DRILL = 2,
  AD_MINE_BOMB = 3,
  AD_DUNGEON_INCOME = 4,
  AD_SCIENCE_1 = 5,
  AD_EQUIPMENT = 6,
  AD_DRAW_PET = 7,
  AD_DRAW_SKILL = 8,
  AD_DIAMOND_DUNGEON = 9,
  AD_MAGIC_LAMP_DUNGEON = 10,
  AD_RELIC_DUNGEON = 11,
  AD_PAY_MALL = 12,
  AD_TURNTABLE = 13,
  AD_FLOAT = 14,
  AD_FARM_SEED = 15,
  AD_FARM_FERTILE = 16,
  AD_FARM_BUILDINGS = 17,
  AD_CHAPTER_LEAGUE_SOLO = 18,
  AD_CHAPTER_LEGACY_TEAM = 19,
  AD_BATTLE_SPEED_UP = 20,
  AD_STRATEGY_ACTIVITY = 22,
  AD_STRATEGY_ACTIVITY_PAY = 23,
  AD_TRICK_OR_TREAT = 24,
  AD_MINE_AUTO = 25,
  AD_REVERSION_WAR_reward = 27,
  AD_REWARD_GOLD_TRACKING = 28,
}

/** On `normalEvent`. */
export const AdEventDefine = {
  AD_LIST_UPDATE: event("AD_LIST_UPDATE"),
  /** With the film whose count has changed. */
  AD_INFO_UPDATE: event<[film: number]>("AD_INFO_UPDATE"),
}
