import type { Texts } from "../../../build/generated/texts"
import { textWith } from "../../core/util/textWith"
import { tip } from "../../ui/text/tip"
import { goodsName } from "./goodsName"
import { confirm } from "./message/confirm"
import { owned } from "./prices"

/** Returns how many of some goods the player lacks, and what buying them costs. */
export function shortageOf(gtid: number, count: number) {
  const missing = Math.max(0, count - owned(gtid))
  const [currency = 0, each = 0] = configGoods.getDataByKey(gtid)?.price ?? []
  const total = missing * each
  return { missing, currency, total, canPay: owned(currency) >= total }
}

/** `question` gets the price, its currency, and the missing count and goods. `tooFew`: the player can't pay. */
interface Questions {
  question: Texts
  tooFew: Texts
  todayTog: string
}

/** Runs an action that costs goods. If some are missing, asks first whether to buy them along with it. */
export function payOrBuy(
  gtid: number,
  count: number,
  { question, tooFew, todayTog }: Questions,
  action: () => void,
): void {
  const { missing, currency, total } = shortageOf(gtid, count)
  if (!missing) {
    action()
    return
  }
  const answer = () => (shortageOf(gtid, count).canPay ? action() : tip(tooFew))
  const text = textWith(question, total, goodsName(currency), missing, goodsName(gtid))
  confirm(text, answer, { todayTog })
}
