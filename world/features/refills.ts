/*
 * Tops up goods by a fixed quantity per interval until the player has the maximum. `afterChanges`
 * gives the starting amount, and starts or stops the timer when the stock crosses the maximum;
 * `onDue` pays out the intervals that have passed. Both work on the times in `next` and cover only
 * goods whose function the player has opened.
 */
import { FarmAttribute, FarmGoods } from "../../src/config/contract/farm"
import type { Row } from "../../src/config/Tables"
import { amountOf, give } from "../economy"
import { feature } from "../Feature"
import { farmBonus } from "../farm/bonuses"
import type { Player } from "../Player"
import { functionsOf } from "./role"

declare module "../Feature" {
  interface PlayerData {
    refills: {
      /** Time of the next refill, by goods id. 0: the maximum is reached. Missing: never refilled yet. */
      next: Record<number, number>
    }
  }
}

/** Goods that are refilled over time, up to a maximum. */
export default feature({
  name: "refills",
  fresh: () => ({ next: {} }),
  onEnter: sendInfo,

  afterChanges(player) {
    const { next } = player.data("refills")
    let isChanged = false
    for (const row of rowsOf(player)) {
      const before = next[row.id]
      if (before === undefined) give(player, [[row.id, row.init]])
      const isFull = amountOf(player, row.id) >= mostOf(player, row)
      // Skips goods whose timer already fits the stock: 0 when full, or a time when not full. A
      // running timer is therefore not restarted by each purchase or use.
      if (before !== undefined && isFull === !before) continue
      next[row.id] = isFull ? 0 : player.world.seconds() + row.time
      isChanged = true
    }
    if (isChanged) sendInfo(player)
  },

  due: player => Object.values(player.data("refills").next),

  onDue(player) {
    const { next } = player.data("refills")
    const now = player.world.seconds()
    for (const row of rowsOf(player)) {
      const time = next[row.id]
      if (!time || time > now) continue
      // Makes up for several missed intervals at once. With a time of 100, an interval of 60 and
      // now at 230, that is 1 + floor(130 / 60) = 3 rounds, and the next time is 280, which keeps
      // the rhythm.
      const rounds = 1 + Math.floor((now - time) / row.time)
      const missing = mostOf(player, row) - amountOf(player, row.id)
      // The stock can be above the maximum, and then nothing is given.
      if (missing > 0) give(player, [[row.id, Math.min(rounds * row.quantity, missing)]])
      next[row.id] = time + rounds * row.time
    }
    sendInfo(player)
  },

  requests: {},
})

function rowsOf(player: Player): Row<"Goods_refresh">[] {
  const open = functionsOf(player)
  return player.world.tables.Goods_refresh.rows.filter(row => open.includes(row.newfuncopen_id))
}

/**
 * Calculated anew on each call, so when the farm bonus grows, full seeds count as not full and
 * `afterChanges` starts their timer.
 */
function mostOf(player: Player, { id, max }: Row<"Goods_refresh">): number {
  return max + (id === FarmGoods.Seed ? farmBonus(player, FarmAttribute.SeedStore) : 0)
}

function sendInfo(player: Player): void {
  if (!player.session) return
  const { next } = player.data("refills")
  player.send("role.role_goods_refresh_list_s2c", {
    goods_refresh_list: rowsOf(player).map(row => ({
      cfg_id: row.id,
      max_num: mostOf(player, row),
      next_time: next[row.id] ?? 0,
    })),
  })
}
