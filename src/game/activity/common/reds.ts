import { TimeUtil } from "../../../core/util/TimeUtil"
import type { ActivityType } from "../framework/ActivityDefine"
import { isOpen } from "./gate"
import { isRoundNew } from "./marks"

/** 1 until the player has looked at the store of this round. */
export function storeRed(key: string, type: ActivityType): number {
  return isOpen(type) && isRoundNew(key, type) ? 1 : 0
}

/** How many kinds of things wait in an event's pass: levels with the box, milestones, and goods that bring experience. */
export function passRed(type: ActivityType, item = 0): number {
  if (!isOpen(type)) return 0
  const pass = passOf(type)
  const passes = ISN("BattlePassDataCache")
  const levels = passes.checkRewardRP(pass) >= 0 || passes.checkAddRewardRP(pass) > 0
  const held = item && ISN("BagModel").getGoodsCountByGoodsGtid(item) > 0
  return Number(levels) + passes.checkSpecialRewardRP(pass) + Number(held)
}

/** The pass that belongs to an activity's round. */
export function passOf(type: number): number {
  return ISN("ActivityDataCache").GetActivityInfo(type)?.roundCfg?.group_id ?? 0
}

/** 1 while an event is open and its next supply ready: since when, in server seconds; below 0 while nobody has told. */
export function supplyRed(type: ActivityType, readyAt: number): number {
  return isOpen(type) && readyAt >= 0 && readyAt <= TimeUtil.serverTime ? 1 : 0
}
