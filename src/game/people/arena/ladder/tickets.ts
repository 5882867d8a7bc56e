import { Texts } from "../../../../../build/generated/texts"
import { ChapterType } from "../../../../battle/enums"
import { ConfigGlobal } from "../../../../config/ConfigGlobal"
import { ARENA_TICKET, TOURNAMENT_TICKET } from "../../../../config/contract/arena"
import { ItemIdDefine } from "../../../../config/contract/goods"
import { tip } from "../../../../ui/text/tip"

/** The sale of one kind of tickets. */
export interface TicketSale {
  ladder: ChapterType
  /** The price of each further ticket in diamonds. Its length is the number of tickets for sale per day. */
  prices: readonly number[]
  /** Returns the number of tickets bought today. */
  bought(): number
}

/** What `PvpBuyView` sells. Only the goods ids are read: the amounts come from `ticketSales`. */
export interface TicketOffer {
  goods: readonly [gtid: number, count: number]
  price: readonly [gtid: number, amount: number]
}

/** By goods id of the tickets. */
export const ticketSales: Readonly<Record<number, TicketSale>> = {
  [ARENA_TICKET]: {
    ladder: ChapterType.Arena,
    prices: ConfigGlobal.pvp_ticket_price,
    bought: () => ISN("PvpDataCache").buy_times,
  },
  [TOURNAMENT_TICKET]: {
    ladder: ChapterType.CrossPvp,
    prices: ConfigGlobal.cross_pvp_ticket_price,
    bought: () => ISN("PvpDataCache").buy_times_cross,
  },
}

/** Opens the purchase window, or shows that no more tickets are for sale today. */
export function openTickets(ticketGtid: number): void {
  const { bought, prices } = ticketSales[ticketGtid]!
  if (bought() < prices.length)
    uiMgr.openView("PvpBuyView", { goods: [ticketGtid, 1], price: [ItemIdDefine.Diamond, 500] })
  else tip(Texts.NoMoreTicketsToday)
}
