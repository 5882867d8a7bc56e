import { Texts } from "../../../../build/generated/texts"
import type { GiftType } from "../../../config/contract/bundles"
import { ItemIdDefine } from "../../../config/contract/goods"
import { textWith } from "../../../core/util/textWith"
import { countOf } from "../../hero/bag/BagDefine"
import { firstOf } from "../../shared/prices"
import type { Offer } from "../mall/public/Offer"
import type { Bundle } from "../payment/PayDefine"

/** The atlas with pictures of vouchers, and of the diamonds that are sold beside them. */
export const CASH_PICTURES = "pay4"

/** Returns the bundles of a type in the table's order. */
export function bundlesOf(type: GiftType): readonly Bundle[] {
  return configPay_mall.getDataByList("type", type) ?? []
}

/** Returns the offer for a bundle of diamonds. `atlas` can contain its picture. */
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
    note: first_gift && isFirst(id) ? textWith(Texts.FirstTimeBonusOf, first_gift) : "",
    buy: () => shop.Pay(id),
  }
}

/** Returns the offer for a bundle of vouchers. `bonusText` returns the note about the bonus of the first purchase. */
export function voucherPack({ id, name, cost_level, pic_back }: Bundle, bonusText = labelledBonus): Offer {
  const { reward = [], first_reward = [] } = configStar_diamond_mall.getDataByKey(id) ?? {}
  const bonus = countOf(...firstOf(first_reward))
  const shop = ISN("PayDataCache")
  return {
    name,
    goods: reward[0]?.[0] ?? 0,
    count: countOf(...firstOf(reward)),
    picture: [CASH_PICTURES, pic_back],
    note: bonus && isFirst(id) ? bonusText(bonus) : "",
    price: shop.GetPriceString(cost_level),
    // Vouchers can't be bought with vouchers.
    buy: () => shop.Pay(id, true),
  }
}

function labelledBonus(count: number): string {
  return `${GetLanguage(Texts.FirstTimeBonus)}${count}`
}

function isFirst(id: number): boolean {
  return !ISN("PayDataCache").GetPayGiftInfo(id)?.bought_times
}
