import type { Row } from "../../../config/Tables"
import { countOf, ItemIdDefine } from "../../hero/bag/BagDefine"
import { firstOf } from "../../shared/prices"
import type { Offer } from "../mall/public/Offer"
import type { Bundle } from "../payment/PayDefine"

/** Diamonds for money. */
export function diamondPack({ id, recharge, first_gift }: Row<"Diamond_mall">): Offer {
  const { name = "", cost_level = 0 } = configPay_mall.getDataByKey(id) ?? {}
  const shop = ISN("PayDataCache")
  return {
    name,
    goods: ItemIdDefine.Diamond,
    count: recharge,
    price: shop.GetPriceString(cost_level),
    slip: isFirst(id) ? `+${first_gift}` : "",
    buy: () => shop.Pay(id),
  }
}

/** Vouchers for money. */
export function voucherPack({ id, name, cost_level }: Bundle): Offer {
  const { reward = [], first_reward = [] } = configStar_diamond_mall.getDataByKey(id) ?? {}
  const shop = ISN("PayDataCache")
  return {
    name,
    goods: reward[0]?.[0] ?? 0,
    count: countOf(...firstOf(reward)),
    note: isFirst(id) ? `${GetLanguage(10410025)}${countOf(...firstOf(first_reward))}` : "",
    price: shop.GetPriceString(cost_level),
    // Vouchers aren't paid with vouchers.
    buy: () => shop.Pay(id, true),
  }
}

function isFirst(id: number): boolean {
  return !ISN("PayDataCache").GetPayGiftInfo(id)?.bought_times
}
