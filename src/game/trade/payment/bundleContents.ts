import { ItemIdDefine } from "../../hero/bag/BagDefine"
import { type Bundle, GiftType } from "./PayDefine"

/** What a purchase brings: goods and how many. */
export function contentsOf({ id, type, reward, extra_reward }: Bundle): readonly (readonly [number, number])[] {
  if (type !== GiftType.Gem) return [...reward, ...extra_reward]
  const { recharge = 0, first_gift = 0 } = configDiamond_mall.getDataByKey(id) ?? {}
  const isFirst = !ISN("PayDataCache").GetPayGiftInfo(id)?.bought_times
  return [[ItemIdDefine.Diamond, recharge + (isFirst ? first_gift : 0)]]
}
