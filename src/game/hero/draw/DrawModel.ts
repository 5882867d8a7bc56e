import type { PoolInfo } from "../../../../build/generated/messages"
import { Texts } from "../../../../build/generated/texts"
import type { DrawPool } from "../../../config/contract/draws"
import { payOrBuy, shortageOf } from "../../shared/payOrBuy"
import { owned } from "../../shared/prices"

declare global {
  interface Singletons {
    DrawModel: DrawModel
  }
}

/** The pools and the prices of draws. */
export class DrawModel {
  getDrawPoolList(): readonly PoolInfo[] {
    return ISN("DrawDataCache").getPoolList()
  }

  getPool(id: DrawPool): PoolInfo | undefined {
    return this.getDrawPoolList().find(({ pool_id }) => pool_id === id)
  }

  /**
   * Returns the price of a pool's draw option, or undefined if there is no such option. Items in the bag are used
   * first. Missing ones are paid in currency.
   */
  priceOf(pool: number, option: number) {
    const choice = configCard_pool_type.getDataByKey(pool)?.treasure[option]
    if (!choice) return undefined
    const [num, [gtid, count]] = choice
    return { num, gtid, count, held: owned(gtid), ...shortageOf(gtid, count) }
  }

  /** Requests a draw. Asks first if missing items must be bought. `onSent` runs after the request. */
  tryDraw(pool: number, option: number, onSent?: () => void): void {
    const price = this.priceOf(pool, option)
    if (!price) return
    const { num, gtid, count } = price
    payOrBuy(
      gtid,
      count,
      { question: Texts.PayForGoods, tooFew: Texts.YouCantAffordThat, todayTog: `Draw_${gtid}` },
      () => {
        ISN("DrawControl").reqDraw(pool, num)
        onSent?.()
      },
    )
  }
}
