import type { ActivityType } from "../../../config/contract/activities"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { isOpen } from "./gate"
import { isRoundNew } from "./marks"

/** 1 until the player has opened this round's store. `key` is the store's `seen` rule. */
export function storeRed(key: string, type: ActivityType): number {
  return isOpen(type) && isRoundNew(key, type) ? 1 : 0
}

/** 1 if any level can be claimed, plus 1 if any milestone can, plus 1 if the player has goods that give experience. */
export function passRed(type: ActivityType, item = 0): number {
  if (!isOpen(type)) return 0
  const pass = passOf(type)
  const passes = ISN("BattlePassDataCache")
  const levels = passes.checkRewardRP(pass) >= 0 || passes.checkAddRewardRP(pass) > 0
  const held = item && ISN("BagModel").getGoodsCountByGoodsGtid(item) > 0
  return Number(levels) + passes.checkSpecialRewardRP(pass) + Number(held)
}

/** The pass that belongs to an activity's round. */
export function passOf(type: ActivityType): number {
  return ISN("ActivityDataCache").GetActivityInfo(type)?.roundCfg?.group_id ?? 0
}

/** 1 if an event is open and `readyAt`, in server seconds, has passed. */
export function supplyRed(type: ActivityType, readyAt: number): number {
  return isOpen(type) && readyAt <= TimeUtil.serverTime ? 1 : 0
}
