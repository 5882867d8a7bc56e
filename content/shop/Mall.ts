/*
 * Defines the goods of all stores in a compact form and expands them into one flat table. Values
 * that a whole store shares, such as the currency and the interval, are written once per store,
 * and a row states only what differs from the defaults. The names aren't written here but looked
 * up by goods id in the merged goods lists while the module loads.
 */
import { Goods } from "../../build/generated/goods"
import { OpenFunction } from "../../src/config/contract/functions"
import { Renewal } from "../../src/config/contract/malls"
import artifacts from "../artifacts/Goods"
import things from "../goods/Goods.json"
import mounts from "../mounts/Goods"
import looks from "../profile/Goods.json"
import wings from "../wings/Goods"

/**
 * Used only to find names. The search stops at the first match, so if two lists had the same id,
 * the earlier list would win. Goods from a new list can't be sold before the list is added here.
 */
const goods = [...things, ...looks, ...mounts, ...artifacts, ...wings]

const never = Renewal.Never
const daily = Renewal.Daily
const weekly = Renewal.Weekly

// Values of `goods_type`: the group in the first store
const growth = 1
/**
 * Only the first store sets these groups. Rows without a group, including all rows of the other
 * stores, fall back to `growth`.
 */
const boxes = 2
const keys = 5

interface Row {
  /** Running clients buy by id, so no id may pass to other goods. */
  id: number
  /**
   * What one purchase gives. The id must occur in one of the merged lists, or the lookup of the
   * name throws while the table is built.
   */
  goods: [gtid: number, count: number]
  group?: number
  /**
   * For the whole `count`, in the currency of the store: 10 boxes for 50 are 5 each, while 50
   * boxes for 200 are 4 each.
   */
  price: number
  /**
   * Purchases per interval. Without it the table gets -1.
   */
  limit?: number
  /** Overrides the interval of the store. */
  renewal?: Renewal
  /** The surcharge by number of earlier purchases. */
  surcharges?: number[]
  /** The guild level from which the row is available. */
  guild?: number
  /** The function that the goods are for. Until it is open, the row can't be bought. */
  opensWith?: OpenFunction
}

/**
 * A store has a single interval by default, so goods for the same currency are split by interval:
 * the types 2 and 3 both take guild tokens, but one is daily and the other weekly. The types 8 and
 * 9 share laurel leaves in the same way.
 */
interface Store {
  type: number
  /**
   * The id of the goods to pay with. It becomes the first half of each `price` pair.
   */
  currency: number
  renewal: Renewal
  rows: Row[]
}

/** The stores and their goods. */
const stores: Store[] = [
  {
    type: 1,
    currency: Goods.Diamond,
    renewal: daily,
    rows: [
      { id: 1001, goods: [Goods.Box, 10], group: boxes, price: 50 },
      { id: 1002, goods: [Goods.Box, 50], group: boxes, price: 200, limit: 5 },
      { id: 1003, goods: [Goods.Hourglass, 5], group: boxes, price: 90, limit: 10, surcharges: [0, 10, 20, 40] },
      { id: 1004, goods: [Goods.Scroll, 1], group: boxes, price: 30, limit: 20 },
      { id: 1005, goods: [Goods.Whistle, 1], group: boxes, price: 30, limit: 20 },
      { id: 1006, goods: [Goods.MintKey, 1], group: keys, price: 50, limit: 3, surcharges: [0, 50, 100] },
      { id: 1007, goods: [Goods.QuarryKey, 1], group: keys, price: 60, limit: 3, surcharges: [0, 60, 120] },
      // The ids 1008 and 1019 stay unused: clients of earlier releases buy oats or fresh starts with them.
      { id: 1000, goods: [Goods.Oats, 10], price: 50, limit: 10, opensWith: OpenFunction.FUNC_MOUNT },
      { id: 1009, goods: [Goods.RelicShard, 20], price: 40, limit: 10, opensWith: OpenFunction.FUNC_LEGACY },
      { id: 1010, goods: [Goods.SunOil, 100], price: 40, limit: 10, opensWith: OpenFunction.FUNC_STATUE },
      { id: 1011, goods: [Goods.Feather, 10], price: 50, limit: 10, opensWith: OpenFunction.FUNC_BACK },
      { id: 1012, goods: [Goods.RingSilver, 5], price: 50, limit: 10, opensWith: OpenFunction.FUNC_RING },
      { id: 1013, goods: [Goods.RoadGold, 1], price: 60, limit: 5, surcharges: [0, 20, 40, 60, 80] },
      // Each dye can be bought once.
      { id: 1014, goods: [Goods.StrawDye, 1], price: 200, limit: 1, renewal: never },
      { id: 1015, goods: [Goods.InkDye, 1], price: 200, limit: 1, renewal: never },
      { id: 1016, goods: [Goods.CopperDye, 1], price: 300, limit: 1, renewal: never },
      { id: 1017, goods: [Goods.FrostDye, 1], price: 500, limit: 1, renewal: never },
      { id: 1018, goods: [Goods.VioletDye, 1], price: 500, limit: 1, renewal: never },
      { id: 1100, goods: [Goods.FreshStart, 1], price: 300 },
      { id: 1020, goods: [Goods.ChestnutDye, 1], price: 200, limit: 1, renewal: never },
      { id: 1021, goods: [Goods.CoatPattern, 1], price: 800, limit: 1, renewal: never },
    ],
  },
  {
    type: 2,
    currency: Goods.GuildToken,
    renewal: daily,
    rows: [
      { id: 2001, goods: [Goods.Box, 20], price: 40, limit: 5 },
      { id: 2002, goods: [Goods.Scroll, 2], price: 60, limit: 2 },
      { id: 2003, goods: [Goods.Whistle, 2], price: 60, limit: 2 },
      { id: 2004, goods: [Goods.DenKey, 1], price: 120, limit: 1, guild: 2 },
      { id: 2005, goods: [Goods.Box, 100], price: 260 },
    ],
  },
  {
    type: 3,
    currency: Goods.GuildToken,
    renewal: weekly,
    rows: [
      { id: 3001, goods: [Goods.WakingStone, 1], price: 900, limit: 1 },
      { id: 3002, goods: [Goods.WakingSplinter, 10], price: 400, limit: 3 },
      { id: 3003, goods: [Goods.WishRibbon, 5], price: 500, limit: 2, guild: 3 },
      { id: 3004, goods: [Goods.Whetstone, 20], price: 240, limit: 5, guild: 5 },
      { id: 3005, goods: [10701, 1], price: 1000, limit: 1 },
    ],
  },
  {
    type: 6,
    currency: Goods.RaceMedal,
    renewal: weekly,
    rows: [
      { id: 6001, goods: [Goods.WakingStone, 1], price: 300, limit: 2 },
      { id: 6002, goods: [Goods.WakingSplinter, 5], price: 200, limit: 3 },
      { id: 6003, goods: [Goods.WishRibbon, 5], price: 250, limit: 2 },
      { id: 6004, goods: [Goods.Scroll, 5], price: 60, limit: 5 },
      { id: 6005, goods: [Goods.Whistle, 5], price: 60, limit: 5 },
      { id: 6006, goods: [Goods.Oats, 10], price: 50, limit: 5 },
      { id: 6007, goods: [Goods.Box, 20], price: 30 },
      { id: 6008, goods: [27102, 1], price: 500, limit: 1 },
    ],
  },
  {
    type: 7,
    currency: Goods.WarRibbon,
    renewal: weekly,
    rows: [
      { id: 7001, goods: [Goods.WakingStone, 1], price: 60, limit: 2 },
      { id: 7002, goods: [Goods.Oats, 3], price: 25, limit: 10 },
      { id: 7003, goods: [Goods.SkyThread, 2], price: 30, limit: 10 },
      { id: 7004, goods: [Goods.WakingSplinter, 10], price: 40, limit: 3 },
      { id: 7005, goods: [Goods.Horseshoe, 1], price: 80, limit: 1 },
      { id: 7006, goods: [Goods.Box, 30], price: 20, limit: 10 },
      { id: 7007, goods: [Goods.RelicShard, 20], price: 25, limit: 5 },
      { id: 7008, goods: [Goods.Gold, 500_000], price: 10 },
      { id: 7009, goods: [28101, 1], price: 100, limit: 1 },
    ],
  },
  {
    type: 8,
    currency: Goods.LaurelLeaf,
    renewal: daily,
    rows: [
      { id: 8001, goods: [Goods.Box, 15], price: 60, limit: 5 },
      { id: 8002, goods: [Goods.TournamentTicket, 1], price: 80, limit: 2 },
      { id: 8003, goods: [Goods.Hourglass, 3], price: 50, limit: 5 },
    ],
  },
  {
    type: 9,
    currency: Goods.LaurelLeaf,
    renewal: weekly,
    rows: [
      { id: 9001, goods: [Goods.WishRibbon, 5], price: 450, limit: 3 },
      { id: 9002, goods: [Goods.WakingSplinter, 5], price: 300, limit: 4 },
      { id: 9003, goods: [Goods.Knot, 2], price: 380, limit: 2 },
      { id: 9004, goods: [10702, 1], price: 700, limit: 1 },
    ],
  },
]

/**
 * A row's own `renewal` beats that of the store, which is how the dyes stay limited for good in a
 * daily store. Surcharges come on top of the price: 1006 costs 50, then 50 + 50 = 100, then 50 +
 * 100 = 150. A row gets one condition at most, and `guild` comes before `opensWith`. `sort`
 * follows the position and not the id, so 1000 is eighth in its store. The pattern takes `goods`
 * apart without binding that name, so `goods.find` still searches the merged list.
 */
export default stores.flatMap(({ type, currency, renewal, rows }) =>
  rows.map(
    (
      {
        id,
        goods: [gtid, count],
        group = growth,
        price,
        limit = -1,
        renewal: own = renewal,
        surcharges = [],
        guild,
        opensWith,
      },
      i,
    ) => ({
      id,
      type,
      goods_type: group,
      goods: [gtid, count],
      price: [currency, price],
      refresh_way: own,
      limit,
      add_price: surcharges,
      condition: guild ? [["guild_level", guild]] : opensWith ? [["openfunc", opensWith]] : [],
      sort: i + 1,
      name: goods.find(({ id }) => id === gtid)!.name,
    }),
  ),
)
