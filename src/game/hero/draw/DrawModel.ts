import type { PoolInfo } from "../../../../build/generated/messages"
import { Texts } from "../../../../build/generated/texts"
import { payOrBuy, shortageOf } from "../../shared/payOrBuy"
import { owned } from "../../shared/prices"
import { DrawDataCache } from "./DrawDataCache"

declare global {
  interface Singletons {
    DrawModel: DrawModel
  }
}

/** What players can draw from, and what it costs them. */
export class DrawModel {
  getDrawPoolList(): readonly PoolInfo[] {
    return IS(DrawDataCache).getPoolList()
  }

  getPool(id: number): PoolInfo | undefined {
    return this.getDrawPoolList().find(({ pool_id }) => pool_id === id)
  }

  /**
   * The price of one of a pool's two buttons, nothing where there is none: first what the bag has of the goods, the
   * missing rest in money.
   */
  priceOf(pool: number, option: number) {
    const choice = configCard_pool_type.getDataByKey(pool)?.treasure[option]
    if (!choice) return undefined
    const [num, [gtid = 0, count = 0]] = choice
    return { num, gtid, count, held: owned(gtid), ...shortageOf(gtid, count) }
  }

  /** Draws at once, or after the player has agreed to pay for what is missing. `onSent` is told when the request is out. */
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
