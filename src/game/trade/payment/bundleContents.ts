import { GiftType } from "../../../config/contract/bundles"
import { ItemIdDefine } from "../../../config/contract/goods"
import type { Bundle } from "./PayDefine"

type Goods = readonly (readonly [gtid: number, count: number])[]

/** Returns the fixed goods of the next purchase. Diamonds include the bonus of a first purchase. */
export function contentsOf({ id, type, reward, extra_reward }: Bundle): Goods {
  if (type !== GiftType.Gem) return [...reward, ...extra_reward]
  const { recharge = 0, first_gift = 0 } = configDiamond_mall.getDataByKey(id) ?? {}
  const isFirst = !ISN("PayDataCache").GetPayGiftInfo(id)?.bought_times
  return [[ItemIdDefine.Diamond, recharge + (isFirst ? first_gift : 0)]]
}
