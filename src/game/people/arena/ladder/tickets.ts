import { Texts } from "../../../../../build/generated/texts"
import { ChapterType } from "../../../../battle/enums"
import { ConfigGlobal } from "../../../../config/ConfigGlobal"
import { tip } from "../../../../ui/text/tip"
import { PvpDataCache } from "../PvpDataCache"
import { ARENA_TICKET, TOURNAMENT_TICKET } from "../PvpDefine"

/** How tickets are sold: each one costs more than the one before, and their number is limited. */
export interface TicketSale {
  ladder: ChapterType
  prices: readonly number[]
  /** How many the player has bought. */
  bought(): number
}

export const ticketSales: Readonly<Record<number, TicketSale>> = {
  [ARENA_TICKET]: {
    ladder: ChapterType.Arena,
    prices: ConfigGlobal.pvp_ticket_price,
    bought: () => IS(PvpDataCache).buy_times,
  },
  [TOURNAMENT_TICKET]: {
    ladder: ChapterType.CrossPvp,
    prices: ConfigGlobal.cross_pvp_ticket_price,
    bought: () => IS(PvpDataCache).buy_times_cross,
  },
}

/** Offers tickets, or says that there are no more. */
export function openTickets(ticket: number): void {
  const { bought, prices } = ticketSales[ticket]!
  if (bought() < prices.length) uiMgr.openView("PvpBuyView", ticket)
  else tip(Texts.NoMoreTicketsToday)
}
