import { ItemIdDefine } from "../../hero/bag/BagDefine"
import type { ChoiceSlot } from "../../shared/packs/PackCells"
import type { Bundle } from "./PayDefine"

type Goods = readonly (readonly [gtid: number, count: number])[]

/** What a purchase brings now: the first diamonds are more, and of some bundles a part is chosen. */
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

/** What is in a bundle without being chosen. */
export function regularGoodsOf({ id, reward }: Bundle): Goods {
  return configCustom_mall.getDataByKey(id)?.regular_reward ?? reward
}

/** The places of a bundle that the player fills. `change` opens the choice for one of them, as long as it is on sale. */
export function choicesOf({ id }: Bundle, change: (slot: number) => void): ChoiceSlot[] {
  const shop = ISN("PayDataCache")
  return (configCustom_mall.getDataByKey(id)?.custom_reward ?? []).map(([slot, options]) => {
    const gtid = shop.GetCustomInfoList(id)?.find(({ k }) => k === slot)?.v ?? 0
    const count = options.find(([option]) => option === gtid)?.[1] ?? 0
    return { gtid, count, change: () => !shop.CheckSoldOut(id) && change(slot) }
  })
}
