import { Goods } from "../../build/generated/goods"
import type { ActivityType } from "../../src/config/contract/activities"
import { MallType } from "../../src/config/contract/malls"

/** The goods, their number, the currency, the price, and the purchases per round. Unlimited without `limit`. */
type Sale = [gtid: number, count: number, currency: number, price: number, limit?: number]

/** Goods that are only used in an event. They are not sold after its end. */
export const perishable: readonly number[] = [
  ...[Goods.LanternTicket, Goods.BalloonTicket, Goods.HallPass, Goods.WishingLamp, Goods.Flashlight, Goods.CandleStub],
  ...[Goods.FatFly, Goods.SilverSpoon, Goods.BedtimeStory, Goods.Pillow],
  ...[Goods.LuckySprig, Goods.PaperStar, Goods.PraiseStar, Goods.PondCandle, Goods.Footprint, Goods.PumpkinSeed],
  ...[Goods.Dewdrop, Goods.MoonPebble, Goods.MoonCracker],
]

/** The rows of `Mall` for a store of an activity's round group, numbered from `first`. */
export const eventGoods = (type: ActivityType, group: number, first: number, sales: readonly Sale[]) =>
  sales.map(([gtid, count, currency, price, limit = -1], i) => ({
    id: first + i,
    type: MallType.Activity,
    goods: [gtid, count],
    price: [currency, price],
    limit,
    sort: i + 1,
    // Other goods are sold until the event closes, so that players can spend their coins.
    condition: [["activity_group", type, group], ...(perishable.includes(gtid) ? [["activity_open", type]] : [])],
  }))
