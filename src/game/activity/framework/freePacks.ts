import { ActivityState, type ActivityType } from "../../../config/contract/activities"
import { BundleReward, GiftType } from "../../../config/contract/bundles"

/** Whether a free pack can be claimed. False if the activity isn't open. */
export function hasFreePack(type: ActivityType): boolean {
  const { state, round = 0 } = ISN("ActivityDataCache").GetActivityInfo(type) ?? {}
  if (state !== ActivityState.Open) return false
  const shop = ISN("PayDataCache")
  const packs = shop.GetAcivityGift(GiftType.Activity, type, round)
  return packs.some(({ id, price }) => !price && shop.GetPayGiftInfo(id)?.rewardState !== BundleReward.Claimed)
}
