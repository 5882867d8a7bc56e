import { Goods } from "../../build/generated/goods"

/** The store that all events share. */
const EVENTS = 5

/** What it is, how many, the currency and the price of one, and how often it can be bought in a round; always when left out. */
type Sale = [gtid: number, count: number, currency: number, price: number, limit?: number]

/** What only an event itself takes: wheels, games and passes. Once it is over nobody needs them. */
export const perishable: readonly number[] = [
  ...[Goods.LanternTicket, Goods.BalloonTicket, Goods.HallPass, Goods.WishingLamp, Goods.Battery, Goods.CandleStub],
  ...[Goods.FatFly, Goods.SilverSpoon, Goods.BedtimeStory, Goods.Pillow],
  ...[Goods.LuckySprig, Goods.PaperStar, Goods.PraiseStar, Goods.PondCandle, Goods.Footprint, Goods.PumpkinSeed],
  ...[Goods.Dewdrop, Goods.MoonPebble, Goods.MoonCracker],
]

/** The rows of `Mall` for a store of an activity's round group, numbered from `first`. */
export const eventGoods = (type: number, group: number, first: number, sales: readonly Sale[]) =>
  sales.map(([gtid, count, currency, price, limit = -1], i) => ({
    id: first + i,
    type: EVENTS,
    goods: [gtid, count],
    price: [currency, price],
    limit,
    sort: i + 1,
    // Coins that were won last can be spent while the event shows how it ended.
    condition: [["activity_group", type, group], ...(perishable.includes(gtid) ? [["activity_open", type]] : [])],
  }))
