import type { PoolInfo } from "../../../../build/generated/messages"
import { format } from "../../../base/format"
import { tip } from "../../../ui/text/tip"
import { confirm } from "../../shared/message/confirm"
import { owned } from "../../shared/prices"
import { DrawDataCache } from "./DrawDataCache"

declare global {
  interface Singletons {
    DrawModel: DrawModel
  }
}

/** What a draw costs: first what the bag has of its own goods, the missing rest in money. */
interface DrawPrice {
  num: number
  /** The goods that draws are paid with. */
  gtid: number
  count: number
  held: number
  missing: number
  /** What the missing ones cost. */
  currency: number
  total: number
  canPay: boolean
}

/** What players can draw from, and what it costs them. */
export class DrawModel {
  getDrawPoolList(): readonly PoolInfo[] {
    return IS(DrawDataCache).getPoolList()
  }

  getPool(id: number): PoolInfo | undefined {
    return this.getDrawPoolList().find(({ pool_id }) => pool_id === id)
  }

  /** Of one of a pool's two buttons; nothing where there is none. */
  priceOf(pool: number, option: number): DrawPrice | undefined {
    const choice = configCard_pool_type.getDataByKey(pool)?.treasure[option]
    if (!choice) return undefined
    const [num, [gtid = 0, count = 0]] = choice
    const bag = ISN("BagModel")
    const held = bag.getGoodsCountByGoodsGtid(gtid)
    const missing = Math.max(0, count - held)
    const [currency = 0, each = 0] = configGoods.getDataByKey(gtid)?.price ?? []
    const total = missing * each
    const canPay = !missing || bag.getGoodsCountByGoodsGtid(currency) >= total
    return { num, gtid, count, held, missing, currency, total, canPay }
  }

  /** Draws at once, or after the player has agreed to pay for what is missing. `onSent` is told when the request is out. */
  tryDraw(pool: number, option: number, onSent?: () => void): void {
    const price = this.priceOf(pool, option)
    if (!price) return
    const { num, gtid, missing, currency, total } = price
    const draw = () => {
      ISN("DrawControl").reqDraw(pool, num)
      onSent?.()
    }
    if (!missing) {
      draw()
      return
    }
    confirm(
      format(GetLanguage(200237), total, nameOf(currency), missing, nameOf(gtid)),
      () => {
        if (owned(currency) < total) tip(200240)
        else draw()
      },
      { todayTog: `Draw_${gtid}` },
    )
  }
}

function nameOf(gtid: number): string {
  return configGoods.getDataByKey(gtid)?.name ?? ""
}
