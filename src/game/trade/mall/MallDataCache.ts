import type { Messages, ShopTime } from "../../../../build/generated/messages"
import type { MallType } from "../../../config/contract/malls"
import { MallEventDefine } from "./MallDefine"

declare global {
  interface Singletons {
    MallDataCache: MallDataCache
  }
}

const none: ReadonlyMap<number, never> = new Map<number, never>()

/** Purchase counts, sale periods and current prices of all stores that sell for game currencies. */
export class MallDataCache {
  /** How often rows were bought, by store and row. */
  readonly buyInfo = new Map<number, ReadonlyMap<number, number>>()
  /** Sale periods of limited rows, by store and row. */
  readonly limitInfo = new Map<number, ReadonlyMap<number, ShopTime>>()

  UpdateInfo({ shop_type, buy_info }: Messages["shop.shop_info_s2c"]): void {
    this.buyInfo.set(shop_type, new Map(buy_info.map(({ k, v }) => [k, v])))
    normalEvent.emit(MallEventDefine.MAll_INFO_UPDATE, shop_type)
  }

  GetBuyInfoByType(type: number): ReadonlyMap<number, number> {
    return this.buyInfo.get(type) ?? none
  }

  getBuyInfoById(type: number, id: number): number {
    return this.GetBuyInfoByType(type).get(id) ?? 0
  }

  UpdateLimitInfo({ shop_type, shop_list }: Messages["shop.shop_limit_time_s2c"]): void {
    this.limitInfo.set(shop_type, new Map(shop_list.map(entry => [entry.sid, entry])))
    normalEvent.emit(MallEventDefine.MAll_LIMIT_INFO_UPDATE, shop_type)
  }

  GetLimitInfoByType(type: MallType): ReadonlyMap<number, ShopTime> {
    return this.limitInfo.get(type) ?? none
  }

  getLimitInfoById(type: number, id: number): ShopTime | undefined {
    return this.GetLimitInfoByType(type).get(id)
  }

  /** Returns the price of a row after `extra` more purchases. Prices can rise with each purchase. */
  getFactPrice(id: number, extra = 0): number {
    const { type, price, add_price } = configMall.getDataByKey(id)!
    const base = price[1]
    if (!add_price.length) return base
    const bought = this.getBuyInfoById(type, id) + Math.max(extra, 0)
    return base + add_price[Math.min(bought, add_price.length - 1)]!
  }

  /** Returns the total price of the next `count` purchases. */
  getTotalPrice(id: number, count: number): number {
    const { add_price } = configMall.getDataByKey(id)!
    // After the last step, the price stays the same.
    const single = Math.min(count, add_price.length)
    let total = (count - single) * this.getFactPrice(id, single)
    for (let i = 0; i < single; i++) total += this.getFactPrice(id, i)
    return total
  }
}
