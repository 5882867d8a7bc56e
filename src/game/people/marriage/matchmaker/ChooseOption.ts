/*
 * Turns a tapped option of the matchmaker into its effect: closing, changing the stage, opening a
 * view or sending a request. Reservations, purchases and the actions in `confirmedActions` run
 * only from the callback of a confirmation. `priceOf` is exported so that the dialogue's offer and
 * the purchase prompt show the same amount.
 */
import { Texts } from "../../../../../build/generated/texts"
import { format } from "../../../../base/format"
import { Channel, ChatLinkType } from "../../../../config/contract/chat"
import { ItemIdDefine } from "../../../../config/contract/goods"
import { QUIET_WEDDING, TalkOptionType } from "../../../../config/contract/marriage"
import type { Row } from "../../../../config/Tables"
import { tip } from "../../../../ui/text/tip"
import { goodsName } from "../../../shared/goodsName"
import { confirm } from "../../../shared/message/confirm"
import { owned } from "../../../shared/prices"

/** The actions of options of kind `Confirm`, by option id. */
const confirmedActions: Readonly<Record<number, () => void>> = {
  5: breakUp,
  7: breakUp,
  19: () => ISN("MarryControl").send_marry_cancel_wedding_c2s(),
  24() {
    // The partner is looked up when the player confirms, and without one nothing is sent.
    const lover = ISN("MarryDialogDataCache").GetLoverId()
    if (lover) ISN("ChatDataCache").SendShareData(ChatLinkType.DivoreApply, {}, Channel.Private, lover)
  },
  25: () => ISN("MarryControl").send_marry_divorce_force_c2s(),
  29: () => ISN("MarryControl").send_marry_cancel_divorce_c2s(),
}

/** Carries out a row of `Talk_option`, if the matchmaker's current stage offers it. */
export function ChooseOption(id: number, dialog: { close(): void }): void {
  const cache = ISN("MarryDialogDataCache")
  // An id that the current stage doesn't list gives `undefined` and is ignored, even if the table
  // has a row for it.
  const option = cache.GetTalkOptions().includes(id) ? configTalk_option.getDataByKey(id) : undefined
  if (!option) return
  const { type, jump_stage, jump_view, remind, differnece, marry_type } = option
  switch (type) {
    case TalkOptionType.Close:
      dialog.close()
      break
    case TalkOptionType.JumpStage:
      cache.showStage(jump_stage)
      break
    case TalkOptionType.OpenView:
      if (jump_view) uiMgr.openNamed(jump_view)
      break
    case TalkOptionType.ReserveWedding: {
      const time = cache.GetWeddingTimeID()
      if (time) confirm(remind, () => ISN("MarryControl").send_marry_party_reserve_c2s(time))
      else tip(Texts.NoDayYet)
      break
    }
    case TalkOptionType.BuyWedding: {
      const wedding = configMarry.getDataByKey(marry_type)
      if (wedding) confirm(format(remind, priceOf(wedding).amount), () => buy(wedding))
      break
    }
    case TalkOptionType.Confirm:
      // An id without an entry in `confirmedActions` still shows the prompt, but confirming it
      // does nothing. A new option of this kind therefore needs an entry there as well.
      confirm(format(remind, cache.textForCouple(differnece)), () => confirmedActions[id]?.())
  }
}

/** Returns the price of a wedding: goods, or the vouchers that its bundle costs. */
export function priceOf({ spend: [kind, price] }: Row<"Marry">): { gtid: number; amount: number } {
  // A price is either a pair or a bundle id. For example, `[1, [7, 300]]` gives goods 7 and amount
  // 300, while `[2, 15]` gives the `price` of bundle 15. An unknown bundle or another kind gives
  // 0.
  if (Array.isArray(price)) return { gtid: Number(price[0]), amount: Number(price[1]) }
  const bundle = kind === 2 ? configPay_mall.getDataByKey(Number(price)) : undefined
  return { gtid: ItemIdDefine.FakeRechare, amount: bundle?.price ?? 0 }
}

function buy(wedding: Row<"Marry">): void {
  if (wedding.id !== QUIET_WEDDING) {
    // This needs a plain bundle id in `spend[1]`: a pair of goods and amount would become `NaN`.
    ISN("PayDataCache").Pay(Number(wedding.spend[1]))
    return
  }
  const { gtid, amount } = priceOf(wedding)
  // Owning exactly the price is enough: with a price of 300, 300 goes through and 299 shows the
  // tip.
  if (owned(gtid) >= amount) ISN("MarryControl").send_marry_direct_c2s()
  else tip(Texts.NotEnoughOf, goodsName(gtid))
}

function breakUp(): void {
  ISN("MarryControl").send_marry_break_up_c2s()
}
