import { ActivityState, ActivityType } from "../../../config/contract/activities"
import { BundleReward, GiftType } from "../../../config/contract/bundles"
import { raceTypes } from "./ActivityDefine"

/** Activities whose free packs get no red dot. */
const WITHOUT_DOT: readonly number[] = [ActivityType.Monopoly, ...raceTypes]

/** The path of the red dot for an activity's free packs. It is shown while one can be claimed. */
export function packsRed(type: ActivityType): string {
  return `ActivityPacks/${type}`
}

/** Whether a free pack can be claimed. False if the activity isn't open. */
export function hasFreePack(type: ActivityType): boolean {
  const { state, round = 0 } = ISN("ActivityDataCache").GetActivityInfo(type) ?? {}
  if (state !== ActivityState.Open || WITHOUT_DOT.includes(type)) return false
  const shop = ISN("PayDataCache")
  const packs = shop.GetAcivityGift(GiftType.Activity, type, round)
  return packs.some(({ id, price }) => !price && shop.GetPayGiftInfo(id)?.rewardState !== BundleReward.Claimed)
}
