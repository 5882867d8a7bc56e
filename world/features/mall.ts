import type { Row } from "../../src/config/Tables"
import { periodOf, refuseIfUnmet } from "../conditions"
import { give, pay, reward, unpack } from "../economy"
import { feature } from "../Feature"
import type { Player } from "../Player"
import { isCount, Refusal, refuse, refuseWith, SOLD_OUT } from "../refuse"

declare module "../Feature" {
  interface PlayerData {
    shop: {
      /** By row: how often it was bought, and in which period. */
      sold: Record<number, { times: number; period: number }>
    }
  }
}

const MOST = 999_999
/** The stores that each player has looked into. */
const visited = new WeakMap<Player, Set<number>>()

/** Every store that sells the rows of `Mall`. */
export default feature({
  name: "shop",
  fresh: () => ({ sold: {} }),

  /** What was sold out can be had again, also in a store that stands open. */
  onNewDay(player) {
    for (const type of visited.get(player) ?? []) {
      tell(player, type)
      sendTimes(player, type)
    }
  },

  requests: {
    "shop.shop_info_c2s"(player, { shop_type }) {
      visited.set(player, (visited.get(player) ?? new Set()).add(shop_type))
      tell(player, shop_type)
    },

    "shop.shop_buy_c2s"(player, { shop_type, shop_id, num }) {
      const row = player.world.tables.Mall.getDataByKey(shop_id)
      if (row?.type !== shop_type) refuse(player, Refusal.Invalid)
      else if (buy(player, row, num)) {
        player.send("shop.shop_buy_s2c", {})
        tell(player, shop_type)
      }
    },

    "shop.shop_limit_time_c2s": (player, { shop_type }) => sendTimes(player, shop_type),
  },
})

/** Sells a row of `Mall` so many times, or refuses it: by its limit, its conditions or the player's purse. */
export function buy(player: Player, row: Row<"Mall">, num: number): boolean {
  const before = timesOf(player, row)
  if (refuseIfUnmet(player, row.condition)) return false
  if (row.limit >= 0 && before >= row.limit) {
    refuseWith(player, SOLD_OUT)
    return false
  }
  if (!isCount(num) || num > MOST || (row.limit >= 0 && before + num > row.limit)) {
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
  const loot = unpack(player, goods)
  // Players know what they have bought, but not what was in it.
  if (loot === goods) give(player, goods)
  else reward(player, loot)
  player.data("shop").sold[row.id] = { times: before + num, period: periodNow(player, row) }
  return true
}

function tell(player: Player, shop_type: number): void {
  const rows = player.world.tables.Mall.getDataByList("type", shop_type) ?? []
  const buy_info = rows.map(row => ({ k: row.id, v: timesOf(player, row) })).filter(({ v }) => v)
  player.send("shop.shop_info_s2c", { shop_type, buy_info })
}

/** One row in four is a special of the week, from Monday to Monday. */
function sendTimes(player: Player, shop_type: number): void {
  const { world } = player
  const rows = (world.tables.Mall.getDataByList("type", shop_type) ?? []).filter((_, i) => i % 4 === 3)
  const week = { st: world.midnight(-world.weekday()), et: world.nextMonday() }
  player.send("shop.shop_limit_time_s2c", { shop_type, shop_list: rows.map(({ id: sid }) => ({ sid, ...week })) })
}

/** How often the player has bought it since it was renewed. */
function timesOf(player: Player, row: Row<"Mall">): number {
  const sold = player.data("shop").sold[row.id]
  return sold?.period === periodNow(player, row) ? sold.times : 0
}

function periodNow({ world }: Player, row: Row<"Mall">): number {
  return periodOf(world, row.refresh_way, row.condition[0])
}
