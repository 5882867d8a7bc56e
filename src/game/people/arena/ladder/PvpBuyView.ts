import { Texts } from "../../../../../build/generated/texts"
import { format } from "../../../../base/format"
import { tip } from "../../../../ui/text/tip"
import { BaseView } from "../../../../ui/view/BaseView"
import { ItemIdDefine } from "../../../hero/bag/BagDefine"
import { goodsName } from "../../../shared/goodsName"
import { Purchase } from "../../../shared/widgets/Purchase"
import { type TicketSale, ticketSales } from "./tickets"

/** Sells tickets for the arena or the tournament. */
export class PvpBuyView extends BaseView {
  declare openArgs: [ticketGtid: number]
  #purchase!: Purchase
  #sale!: TicketSale

  override onInit(): void {
    this.#purchase = new Purchase(this, count => {
      const { prices, bought } = this.#sale
      return prices.slice(bought(), bought() + count).reduce((sum, price) => sum + price, 0)
    })
    this.onClick("btnBuy", () => this.#buy())
  }

  override onAfterOpen(): void {
    const [ticket] = this.openArgs
    this.#sale = ticketSales[ticket]!
    this.#purchase.begin(ticket, ItemIdDefine.Diamond, this.#sale.prices.length - this.#sale.bought())
  }

  #buy(): void {
    const count = this.#purchase.quantity.value
    const currency = goodsName(ItemIdDefine.Diamond)
    if (count < 1) tip(Texts.NoMoreTicketsToday)
    else if (!this.#purchase.canPay) ISN("MessageView").showFlyTip(format(GetLanguage(Texts.NotEnoughOf), currency))
    else {
      ISN("PvpControl").reqBuyTicket(this.#sale.ladder, count)
      this.close()
    }
  }
}
