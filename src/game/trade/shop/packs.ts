import type { Row } from "../../../config/Tables"
import { ItemIdDefine } from "../../hero/bag/BagDefine"
import type { Offer } from "../mall/public/Offer"
import type { Bundle } from "../payment/PayDefine"

/** Vouchers are kept in hundredths. */
const HUNDREDTHS = 100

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
    count: amountOf(reward[0]),
    note: isFirst(id) ? `${GetLanguage(10410025)}${amountOf(first_reward[0])}` : "",
    price: shop.GetPriceString(cost_level),
    // Vouchers aren't paid with vouchers.
    buy: () => shop.Pay(id, true),
  }
}

function isFirst(id: number): boolean {
  return !ISN("PayDataCache").GetPayGiftInfo(id)?.bought_times
}

function amountOf([gtid = 0, count = 0]: readonly number[] = []): number {
  return gtid === ItemIdDefine.FakeRechare ? count / HUNDREDTHS : count
}
