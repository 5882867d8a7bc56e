import { ItemIdDefine } from "../../hero/bag/BagDefine"
import type { Bundle } from "./PayDefine"

type Goods = readonly (readonly [gtid: number, count: number])[]

/** Returns the goods of the next purchase, with the bonus of a first purchase and the chosen goods. */
export function contentsOf({ id, reward, extra_reward }: Bundle): Goods {
  const shop = ISN("PayDataCache")
  const diamonds = configDiamond_mall.getDataByKey(id)
  if (diamonds) {
    const isFirst = !shop.GetPayGiftInfo(id)?.bought_times
    return [[ItemIdDefine.Diamond, diamonds.recharge + (isFirst ? diamonds.first_gift : 0)]]
  }
  const { regular_reward = [], custom_reward = [] } = configCustom_mall.getDataByKey(id) ?? {}
  const chosen = custom_reward.flatMap(([slot, options]) => {
    const choice = shop.GetCustomInfoList(id)?.find(({ k }) => k === slot)?.v
    return options.filter(([gtid]) => gtid === choice)
  })
  return [...reward, ...extra_reward, ...regular_reward, ...chosen]
}
