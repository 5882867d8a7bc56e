/*
 * Sells the rows of the `Mall` table and remembers per player how often each was bought. A
 * purchase is checked against the row and its limit, then paid, handed over and counted, and
 * `tell` sends the new counts. `onNewDay` drops counts whose day or week is over, using the week
 * numbers of `weekOf`.
 */
import { amountOf, give, pay } from "../economy"
import { feature } from "../Feature"
import type { Player } from "../Player"
import { isCount, Refusal, refuse } from "../refuse"

declare module "../Feature" {
  interface PlayerData {
    /** How often each row was bought, and in which week. */
    shop: { bought: Record<number, number>; week: number }
  }
}

/** After what a row can be bought anew, by its `refresh_way`. */
enum Renewal {
  Never = 0,
  Daily = 1,
  Weekly = 2,
}

const DAY = 86_400
const MOST = 999_999

/** Every store that sells the rows of `Mall`. */
export default feature({
  name: "shop",
  fresh: player => ({ bought: {}, week: weekOf(player) }),

  onNewDay(player) {
    const shop = player.data("shop")
    const week = weekOf(player)
    // Has to be worked out before `shop.week` is overwritten. Comparing week numbers instead of
    // weekdays means that a first call on a Wednesday still renews the weekly rows.
    const isNewWeek = week !== shop.week
    shop.week = week
    for (const id of Object.keys(shop.bought)) {
      const way = player.world.tables.Mall.getDataByKey(+id)?.refresh_way
      if (way === Renewal.Daily || (way === Renewal.Weekly && isNewWeek)) delete shop.bought[+id]
    }
  },

  requests: {
    "shop.shop_info_c2s"(player, { shop_type }) {
      tell(player, shop_type)
    },

    "shop.shop_buy_c2s"(player, { shop_type, shop_id, num }) {
      const row = player.world.tables.Mall.getDataByKey(shop_id)
      const { bought } = player.data("shop")
      const before = bought[shop_id] ?? 0
      if (
        !row ||
        row.type !== shop_type ||
        !isCount(num) ||
        num > MOST ||
        (row.limit >= 0 && before + num > row.limit)
      ) {
        refuse(player, Refusal.Invalid)
        return
      }
      const [currency = 0, base = 0] = row.price
      let cost = 0
      // The surcharge grows with each unit ever counted and stays at its last entry. With base 10,
      // `add_price` [0, 5, 10], 1 bought before and `num` 3, the units cost 15, 20 and 20, so 55.
      // An empty list adds nothing.
      for (let i = 0; i < num; i++) cost += base + (row.add_price[Math.min(before + i, row.add_price.length - 1)] ?? 0)
      if (amountOf(player, currency) < cost || !pay(player, [[currency, cost]])) {
        refuse(player, Refusal.NotEnough)
        return
      }
      const [gtid = 0, count = 0] = row.goods
      give(player, [[gtid, count * num]])
      bought[shop_id] = before + num
      player.send("shop.shop_buy_s2c", {})
      tell(player, shop_type)
    },

    "shop.shop_limit_time_c2s"(player, { shop_type }) {
      // One row in four is a special of the week, from Monday to Monday.
      const monday = mondayOf(player)
      const rows = (player.world.tables.Mall.getDataByList("type", shop_type) ?? []).filter((_, i) => i % 4 === 3)
      player.send("shop.shop_limit_time_s2c", {
        shop_type,
        shop_list: rows.map(({ id }) => ({ sid: id, st: monday, et: monday + 7 * DAY })),
      })
    },
  },
})

function tell(player: Player, shop_type: number): void {
  const { bought } = player.data("shop")
  const rows = player.world.tables.Mall.getDataByList("type", shop_type) ?? []
  const buy_info = rows.filter(({ id }) => bought[id]).map(({ id }) => ({ k: id, v: bought[id]! }))
  player.send("shop.shop_info_s2c", { shop_type, buy_info })
}

/** The first day counted was a Thursday. */
function weekOf({ world }: Player): number {
  // Adding 3 makes weeks turn on Mondays: day 3, a Sunday, gives 0 and day 4 gives 1.
  return Math.floor((world.day() + 3) / 7)
}

function mondayOf(player: Player): number {
  // Reverses `weekOf`: week 1 begins on day 7 - 3 = 4. Subtracting the zone's hours turns local
  // midnight into a timestamp.
  return (weekOf(player) * 7 - 3) * DAY - player.world.timeZone * 3600
}
