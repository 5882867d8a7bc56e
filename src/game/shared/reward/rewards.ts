import type { Reward } from "../../../../build/generated/messages"
import { decimal } from "../../../base/numbers"
import { GoodsType, ItemIdDefine } from "../../../config/contract/goods"
import { countOf } from "../../hero/bag/BagDefine"

/** Returns the player's gem if a reward is a gem, not goods. */
export function gemOf({ gtid, type }: Readonly<Reward>) {
  if (type !== GoodsType.Artifact || configGoods.getDataByKey(gtid)) return undefined
  return ISN("ArtifactDataCache").getStoneInfoByID(gtid)
}

/** Returns the count as text. Vouchers can have decimals, and keep a distance from the slot's edge. */
export function countText({ gtid, num }: Readonly<Reward>): string {
  const count = countOf(gtid, num)
  return gtid === ItemIdDefine.FakeRechare ? `${decimal(count)} ` : String(count)
}

export function rewardQuality(reward: Readonly<Reward>): number {
  return configGoods.getDataByKey(reward.gtid)?.quality ?? gemOf(reward)?.quality ?? 0
}

/** Adds up rewards of the same goods. */
export function joinRewards(rewards: readonly Reward[]): Reward[] {
  const sums = new Map<number, Reward>()
  for (const reward of rewards) {
    const known = sums.get(reward.gtid)
    sums.set(reward.gtid, known ? { ...known, num: known.num + reward.num } : reward)
  }
  return [...sums.values()]
}

/** Sorts rewards for display: diamonds first, in reverse order, then the others by descending quality. */
export function sortRewards(rewards: readonly Reward[]): Reward[] {
  const isDiamond = ({ gtid }: Reward) => gtid === ItemIdDefine.Diamond
  const others = rewards.filter(reward => !isDiamond(reward))
  others.sort((a, b) => rewardQuality(b) - rewardQuality(a))
  return [...rewards.filter(isDiamond).reverse(), ...others]
}
