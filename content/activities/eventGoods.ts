import { Goods } from "../../build/generated/goods"
import type { ActivityType } from "../../src/config/contract/activities"
import { MallType } from "../../src/config/contract/malls"

type Amount = [gtid: number, count: number]

/** The id, the goods, the price, and the purchases per round. Unlimited without `limit`. */
type Sale = [id: number, goods: Amount, price: Amount, limit?: number]

/** Goods that are only used in an event. They are not sold after its end. */
export const perishable: readonly number[] = [
  ...[Goods.LanternTicket, Goods.BalloonTicket, Goods.HallPass, Goods.WishingLamp, Goods.Flashlight, Goods.CandleStub],
  ...[Goods.FatFly, Goods.SilverSpoon, Goods.BedtimeStory, Goods.Pillow],
  ...[Goods.LuckySprig, Goods.PaperStar, Goods.PraiseStar, Goods.PondCandle, Goods.Footprint, Goods.PumpkinSeed],
  ...[Goods.Dewdrop, Goods.MoonPebble, Goods.MoonCracker],
]

/** The rows of `Mall` for a store of an activity's round group. */
export const eventGoods = (type: ActivityType, group: number, sales: readonly Sale[]) =>
  sales.map(([id, goods, price, limit = -1], i) => ({
    id,
    type: MallType.Activity,
    goods,
    price,
    limit,
    sort: i + 1,
    // Other goods are sold until the event closes, so that players can spend their coins.
    condition: [["activity_group", type, group], ...(perishable.includes(goods[0]) ? [["activity_open", type]] : [])],
  }))
