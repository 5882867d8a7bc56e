import { Goods } from "../../build/generated/goods"
import type { Row } from "../../src/config/Tables"
import { periodOf, refuseIfUnmet } from "../conditions"
import { type GoodsPair, give, pay, reward, unpack } from "../economy"
import { feature } from "../Feature"
import type { Player } from "../Player"
import { isCount, Refusal, refuse, refuseWith, SOLD_OUT } from "../refuse"
import { roadGold } from "./mainChapter"

declare module "../Feature" {
  interface PlayerData {
    shop: {
      /** For each row, how often it was bought, and in which period. */
      sold: Record<number, { times: number; period: number }>
    }
  }
}

/** The largest number of units in one purchase. */
const MAX_UNITS = 999_999
/** The time on the road whose gold `Goods.RoadGold` is worth, in minutes. */
const ROAD_MINUTES = 240
/** The smallest amount of gold that `Goods.RoadGold` is worth. */
const LEAST_GOLD = 50_000
/** The stores that each player has opened since the login. */
const visited = new WeakMap<Player, Set<number>>()

/** All stores that sell rows of `Mall`. */
export default feature({
  name: "shop",
  fresh: () => ({ sold: {} }),

  /** Sends the renewed counts, for stores that are open. */
  onNewDay(player) {
    for (const type of visited.get(player) ?? []) {
      sendCounts(player, type)
      sendTimes(player, type)
    }
  },

  requests: {
    "shop.shop_info_c2s"(player, { shop_type }) {
      visited.set(player, (visited.get(player) ?? new Set()).add(shop_type))
      sendCounts(player, shop_type)
    },

    "shop.shop_buy_c2s"(player, { shop_type, shop_id, num }) {
      const row = player.world.tables.Mall.getDataByKey(shop_id)
      if (row?.type !== shop_type) refuse(player, Refusal.Invalid)
      else if (buy(player, row, num)) {
        player.send("shop.shop_buy_s2c", {})
        sendCounts(player, shop_type)
      }
    },

    "shop.shop_limit_time_c2s": (player, { shop_type }) => sendTimes(player, shop_type),
  },
})

/** Sells a row of `Mall` `num` times. Returns false after a refusal. */
export function buy(player: Player, row: Row<"Mall">, num: number): boolean {
  const before = timesOf(player, row)
  if (refuseIfUnmet(player, row.condition)) return false
  if (row.limit >= 0 && before >= row.limit) {
    refuseWith(player, SOLD_OUT)
    return false
  }
  if (!isCount(num) || num > MAX_UNITS || (row.limit >= 0 && before + num > row.limit)) {
    refuse(player, Refusal.Invalid)
    return false
  }
  const [currency = 0, base = 0] = row.price
  let cost = 0
  for (let i = 0; i < num; i++) cost += base + (row.add_price[Math.min(before + i, row.add_price.length - 1)] ?? 0)
  if (!pay(player, [[currency, cost]])) {
    refuse(player, Refusal.NotEnough)
    return false
  }
  const [gtid = 0, count = 0] = row.goods
  const goods = [[gtid, count * num]]
  const loot = gtid === Goods.RoadGold ? goldOf(player, count * num) : unpack(player, goods)
  // Only shows the received goods if they differ from the bought ones.
  if (loot === goods) give(player, goods)
  else reward(player, loot)
  player.data("shop").sold[row.id] = { times: before + num, period: periodNow(player, row) }
  return true
}

/** Returns the gold that a player receives for `count` units of `Goods.RoadGold`. */
export function goldOf(player: Player, count: number): GoodsPair[] {
  return [[Goods.Gold, count * Math.max(LEAST_GOLD, ROAD_MINUTES * roadGold(player))]]
}

function sendCounts(player: Player, shop_type: number): void {
  const rows = player.world.tables.Mall.getDataByList("type", shop_type) ?? []
  const buy_info = rows.map(row => ({ k: row.id, v: timesOf(player, row) })).filter(({ v }) => v)
  player.send("shop.shop_info_s2c", { shop_type, buy_info })
}

/** Sends the sale periods. Every fourth row is a weekly offer, from Monday to Monday. */
function sendTimes(player: Player, shop_type: number): void {
  const { world } = player
  const rows = (world.tables.Mall.getDataByList("type", shop_type) ?? []).filter((_, i) => i % 4 === 3)
  const week = { st: world.midnight(-world.weekday()), et: world.nextMonday() }
  player.send("shop.shop_limit_time_s2c", { shop_type, shop_list: rows.map(({ id: sid }) => ({ sid, ...week })) })
}

/** Returns how often the player has bought a row in its current period. */
function timesOf(player: Player, row: Row<"Mall">): number {
  const sold = player.data("shop").sold[row.id]
  return sold?.period === periodNow(player, row) ? sold.times : 0
}

function periodNow({ world }: Player, row: Row<"Mall">): number {
  return periodOf(world, row.refresh_way, row.condition[0])
}
