import type { Reward } from "../../../../build/generated/messages"
import { decimal } from "../../../base/numbers"
import { countOf, GoodsType, ItemIdDefine } from "../../hero/bag/BagDefine"

/** The player's own gem that a reward names in place of goods, if it does. */
export function gemOf({ gtid, type }: Readonly<Reward>) {
  if (type !== GoodsType.Artifact || configGoods.getDataByKey(gtid)) return undefined
  return ISN("ArtifactDataCache").getStoneInfoByID(gtid)
}

/** What stands in its slot. Credit, which may have decimals, keeps a little distance. */
export function countText({ gtid, num }: Readonly<Reward>): string {
  const count = countOf(gtid, num)
  return gtid === ItemIdDefine.FakeRechare ? `${decimal(count)} ` : String(count)
}

export function rewardQuality(reward: Readonly<Reward>): number {
  return configGoods.getDataByKey(reward.gtid)?.quality ?? gemOf(reward)?.quality ?? 0
}

/** As they are shown: diamonds first, the latest of them in front, then the best. */
export function sortRewards(rewards: readonly Reward[]): Reward[] {
  const isDiamond = ({ gtid }: Reward) => gtid === ItemIdDefine.Diamond
  const others = rewards.filter(reward => !isDiamond(reward))
  others.sort((a, b) => rewardQuality(b) - rewardQuality(a))
  return [...rewards.filter(isDiamond).reverse(), ...others]
}
