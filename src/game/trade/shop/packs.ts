import { Texts } from "../../../../build/generated/texts"
import { countOf, ItemIdDefine } from "../../hero/bag/BagDefine"
import { firstOf } from "../../shared/prices"
import type { Offer } from "../mall/public/Offer"
import type { Bundle } from "../payment/PayDefine"

/** Where vouchers have pictures of their own, and the diamonds beside them. */
export const CASH_PICTURES = "pay4"

/** Diamonds for money. `atlas` may hold pictures of them. */
export function diamondPack(id: number, atlas: string): Offer {
  const { name = "", cost_level = 0, pic_back = "" } = configPay_mall.getDataByKey(id) ?? {}
  const { recharge = 0, first_gift = 0 } = configDiamond_mall.getDataByKey(id) ?? {}
  const shop = ISN("PayDataCache")
  return {
    name,
    goods: ItemIdDefine.Diamond,
    count: recharge,
    picture: [atlas, pic_back],
    price: shop.GetPriceString(cost_level),
    slip: first_gift && isFirst(id) ? `+${first_gift}` : "",
    buy: () => shop.Pay(id),
  }
}

/** Vouchers for money. */
export function voucherPack({ id, name, cost_level, pic_back }: Bundle): Offer {
  const { reward = [], first_reward = [] } = configStar_diamond_mall.getDataByKey(id) ?? {}
  const more = countOf(...firstOf(first_reward))
  const shop = ISN("PayDataCache")
  return {
    name,
    goods: reward[0]?.[0] ?? 0,
    count: countOf(...firstOf(reward)),
    picture: [CASH_PICTURES, pic_back],
    note: more && isFirst(id) ? `${GetLanguage(Texts.FirstTimeBonus)}${more}` : "",
    price: shop.GetPriceString(cost_level),
    // Vouchers aren't paid with vouchers.
    buy: () => shop.Pay(id, true),
  }
}

function isFirst(id: number): boolean {
  return !ISN("PayDataCache").GetPayGiftInfo(id)?.bought_times
}
