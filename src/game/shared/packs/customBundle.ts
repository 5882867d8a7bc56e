import type { Bundle } from "../../trade/payment/PayDefine"
import type { ChoiceSlot } from "./PackCells"

/** What is in a bundle without being chosen. */
export function regularGoodsOf({ id, reward }: Bundle): readonly (readonly number[])[] {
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
