import type { Texts } from "../../../build/generated/texts"
import { format } from "../../base/format"
import { tip } from "../../ui/text/tip"
import { goodsName } from "./goodsName"
import { confirm } from "./message/confirm"
import { owned } from "./prices"

/** What the player lacks of some goods, and what that much of them costs. */
export function missingOf(gtid: number, count: number) {
  const missing = Math.max(0, count - owned(gtid))
  const [currency = 0, each = 0] = configGoods.getDataByKey(gtid)?.price ?? []
  const total = missing * each
  return { missing, currency, total, canPay: owned(currency) >= total }
}

/** `question` names the money, the goods and how many of each; `tooFew` says that there isn't enough money. */
interface Questions {
  question: Texts
  tooFew: Texts
  todayTog: string
}

/** Does what costs so many goods. Those that are missing are bought along with it, if the player agrees. */
export function payOrBuy(gtid: number, count: number, { question, tooFew, todayTog }: Questions, act: () => void): void {
  const { missing, currency, total } = missingOf(gtid, count)
  if (!missing) {
    act()
    return
  }
  const answer = () => (missingOf(gtid, count).canPay ? act() : tip(tooFew))
  confirm(format(GetLanguage(question), total, goodsName(currency), missing, goodsName(gtid)), answer, { todayTog })
}
