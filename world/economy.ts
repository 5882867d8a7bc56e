import type { Reward } from "../build/generated/messages"
import { FIRST_ITEM, GoodsType } from "../src/config/contract/goods"
import { pickBy } from "./chance"
import type { Player } from "./Player"
import { sumOf } from "./pairs"

/** Id and amount of goods. Ids below 1000 are currencies. */
export type GoodsPair = readonly number[]

export function amountOf(player: Player, gtid: number): number {
  return player.saved.goods[gtid] ?? 0
}

/** Adds goods and sends the new amounts. */
export function give(player: Player, goods: readonly GoodsPair[]): void {
  change(player, goods, 1)
}

/** Adds goods, which the client shows as a reward. Chests are replaced by their contents. */
export function reward(player: Player, goods: readonly GoodsPair[], type = 0): void {
  const loot = unpack(player, goods)
  give(player, loot)
  const shown = withoutRoughGems(player, loot)
  if (shown.length) player.send("goods.goods_show_s2c", { type, reward_list: rewardsOf(shown) })
}

/** Leaves out rough gems, because the client shows the gems that are cut from them. */
export function withoutRoughGems({ world }: Player, goods: readonly GoodsPair[]): GoodsPair[] {
  return goods.filter(([gtid = 0]) => !world.tables.Artifact_gemgenerate.getDataByKey(gtid))
}

/** Replaces chests by random contents, because players can't open them in the bag. */
export function unpack(player: Player, goods: readonly GoodsPair[]): readonly GoodsPair[] {
  const { Goods, Output } = player.world.tables
  const contentsOf = (gtid: number) => {
    const { type, effect = [] } = Goods.getDataByKey(gtid) ?? {}
    return (type === GoodsType.Group && Output.getDataByList("groupid", Number(effect[0]))) || []
  }
  if (!goods.some(([gtid = 0]) => contentsOf(gtid).length)) return goods
  return summed(
    goods.flatMap(([gtid = 0, num = 0]): GoodsPair[] => {
      const contents = contentsOf(gtid)
      if (!contents.length) return [[gtid, num]]
      return Array.from({ length: num }, () => pickBy(contents, ({ prob }) => prob || 1).item)
    }),
  )
}

export function canPay(player: Player, costs: readonly GoodsPair[]): boolean {
  return [...sumOf(costs)].every(([gtid, num]) => amountOf(player, gtid) >= num)
}

/** Removes the goods. Returns false, and removes nothing, if the player has too few of one. */
export function pay(player: Player, costs: readonly GoodsPair[]): boolean {
  if (!canPay(player, costs)) return false
  change(player, costs, -1)
  return true
}

/** Removes goods, and the price of those that are missing. Returns false if the player can't pay. */
export function payOrBuy(player: Player, [gtid = 0, num = 0]: GoodsPair): boolean {
  const owned = Math.min(amountOf(player, gtid), num)
  const missing = num - owned
  const [currency = 0, price = 0] = player.world.tables.Goods.getDataByKey(gtid)?.price ?? []
  if (missing && !price) return false
  return pay(player, [
    [gtid, owned],
    [currency, price * missing],
  ])
}

/** Converts goods to the format of messages. */
export function rewardsOf(goods: readonly GoodsPair[]): Reward[] {
  return goods.map(([gtid = 0, num = 0]) => ({ gtid, num, type: 0 }))
}

/** Adds up goods with the same id. */
export function summed(goods: readonly GoodsPair[]): GoodsPair[] {
  return [...sumOf(goods)]
}

function change(player: Player, goods: readonly GoodsPair[], sign: 1 | -1): void {
  const held = player.saved.goods
  const changed = new Set<number>()
  for (const [gtid = 0, num = 0] of goods) {
    if (!num) continue
    held[gtid] = (held[gtid] ?? 0) + sign * num
    changed.add(gtid)
  }
  const gtids = [...changed]
  const currencies = gtids.filter(gtid => gtid < FIRST_ITEM)
  const items = gtids.filter(gtid => gtid >= FIRST_ITEM)
  if (currencies.length)
    player.send("role.role_resource_change_s2c", {
      change_info: currencies.map(gtid => ({ gtid, num: held[gtid]!, type: 0 })),
    })
  if (items.length)
    player.send("goods.goods_change_s2c", {
      goods_list: items.map(gtid => ({ goods_id: gtid, goods_gtid: gtid, num: held[gtid]! })),
    })
  for (const gtid of items) if (!held[gtid]) delete held[gtid]
}
