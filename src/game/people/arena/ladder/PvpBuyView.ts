/*
 * Lets the player choose a number of tickets and buy them. The offer in `openArgs` names the
 * ticket, whose entry in `ticketSales` supplies the prices, today's count and the ladder for the
 * request.
 */
import { Texts } from "../../../../../build/generated/texts"
import { textWith } from "../../../../core/util/textWith"
import { tip } from "../../../../ui/text/tip"
import { BaseView } from "../../../../ui/view/BaseView"
import { goodsName } from "../../../shared/goodsName"
import { Purchase } from "../../../shared/widgets/Purchase"
import { type TicketOffer, type TicketSale, ticketSales } from "./tickets"

/** Sells tickets for the arena or the tournament. */
export class PvpBuyView extends BaseView {
  declare openArgs: [offer: TicketOffer]
  #purchase!: Purchase
  #sale!: TicketSale
  /** Goods id. */
  #currency = 0

  override onInit(): void {
    // Each further ticket of a day has its own price. With prices 10, 20, 30, 40 and one ticket
    // bought, two more cost 20 + 30 = 50.
    const priceOf = (count: number) => {
      const { prices, bought } = this.#sale
      return prices.slice(bought(), bought() + count).reduce((sum, price) => sum + price, 0)
    }
    this.#purchase = new Purchase(this, priceOf, true)
    this.onClick("btnBuy", () => this.#buy())
  }

  override onAfterOpen(): void {
    const [{ goods, price }] = this.openArgs
    const [ticket] = goods
    const [currency] = price
    this.#sale = ticketSales[ticket]!
    this.#currency = currency
    // The last argument is how many tickets are still for sale today: 4 prices and 1 bought leave
    // 3.
    this.#purchase.begin(ticket, currency, this.#sale.prices.length - this.#sale.bought())
  }

  #buy(): void {
    const count = this.#purchase.quantity.value
    const currency = goodsName(this.#currency)
    // The count is checked first, because no tickets cost nothing and would pass as affordable.
    if (count < 1) tip(Texts.NoMoreTicketsToday)
    else if (!this.#purchase.canPay) ISN("MessageView").showFlyTip(textWith(Texts.NotEnoughOf, currency))
    else {
      ISN("PvpControl").reqBuyTicket(this.#sale.ladder, count)
      this.close()
    }
  }
}
