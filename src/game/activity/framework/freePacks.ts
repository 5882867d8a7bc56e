import { BundleReward, GiftType } from "../../trade/payment/PayDefine"
import { ActivityState, ActivityType } from "./ActivityDefine"

/** Activities whose packs are only sold during the game: no button leads there, so they get no dot. */
const OUT_OF_THE_WAY: readonly number[] = [ActivityType.Monopoly]

/** The dot of whatever leads to an activity's packs: it shines while one costs nothing and waits. */
export function packsRed(type: number): string {
  return `ActivityPacks/${type}`
}

/** How many packs of an open activity cost nothing and wait to be claimed. */
export function freePacks(type: number): number {
  const { state, round = 0 } = ISN("ActivityDataCache").GetActivityInfo(type) ?? {}
  if (state !== ActivityState.Open || OUT_OF_THE_WAY.includes(type)) return 0
  const shop = ISN("PayDataCache")
  const packs = shop.GetAcivityGift(GiftType.Activity, type, round)
  return packs.filter(({ id, price }) => !price && shop.GetPayGiftInfo(id)?.rewardState !== BundleReward.Claimed).length
}
