import { randomUUID } from "node:crypto"
import type { BundleState, KV } from "../../build/generated/messages"
import { TaskKind } from "../../content/tasks/kinds"
import { DAY } from "../../src/base/seconds"
import { update } from "../../src/base/update"
import { GiftType, HUNDREDTHS } from "../../src/config/contract/bundles"
import { HiddenPart } from "../../src/config/contract/functions"
import { ItemIdDefine } from "../../src/config/contract/goods"
import { Renewal } from "../../src/config/contract/malls"
import type { Row } from "../../src/config/Tables"
import { multiplierOf } from "../activities"
import { isMet, periodOf, refuseIfUnmet } from "../conditions"
import { type GoodsPair, pay, reward, rewardsOf, summed } from "../economy"
import { feature } from "../Feature"
import type { Player } from "../Player"
import { Refusal, refuse, refuseWith, SOLD_OUT } from "../refuse"
import type { World } from "../World"

declare module "../Feature" {
  interface PlayerData {
    payment: {
      /** For each bundle, how often it was bought since its last renewal, and whether it was claimed. */
      bundles: Record<number, { bought: number; isClaimed?: boolean; isPast?: boolean; round?: number }>
      /** The end of each pushed offer. */
      offers: Record<number, number>
      /** The end of the offer that ends next; 0 if there is none. */
      nextEnd: number
      choices: Record<number, KV[]>
      spent: { total: number; today: number }
      /** The number of days with a purchase. */
      paidDays: number
      /** Orders that were delivered while the player was offline. The client shows them at the next login. */
      waiting: WaitingOrder[]
    }
  }
}

interface Order {
  id: string
  bundle: number
}

interface WaitingOrder extends Order {
  /** The delivered goods. Orders from older files have none, and are delivered at the login. */
  goods?: readonly GoodsPair[]
}

/** Stands for the buyer of an order whose money the store returns. */
const REFUSED = 0

/** Bundles for money. The payment itself is simulated by the store; its orders are booked here, each exactly once. */
export default feature({
  name: "payment",
  fresh: () => ({
    bundles: {},
    offers: {},
    nextEnd: 0,
    choices: {},
    spent: { total: 0, today: 0 },
    paidDays: 0,
    waiting: [],
  }),

  due: player => player.data("payment").nextEnd,

  /** An offer has ended. */
  onDue(player) {
    findNextEnd(player)
    sendBundles(player, GiftType.Push)
  },

  counts: {
    [TaskKind.Recharge]: player => player.data("payment").spent.total * HUNDREDTHS,
    [TaskKind.RechargeDays]: player => player.data("payment").paidDays,
  },

  onEnter(player) {
    const { waiting } = player.data("payment")
    startOffers(player)
    sendAll(player)
    sendSpent(player)
    player.send("role.role_show_control_s2c", { list: [HiddenPart.OfficialShop] })
    for (const order of waiting.splice(0)) {
      const { goods } = order
      if (goods?.length) player.send("goods.goods_show_s2c", { type: 0, reward_list: rewardsOf(goods) })
      if (goods) confirm(player, order)
      else deliver(player, order)
    }
  },

  onNewDay(player, isNewWeek) {
    const record = player.data("payment")
    renew(player, isNewWeek)
    record.spent.today = 0
    if (!player.session) return
    startOffers(player)
    sendAll(player)
    sendSpent(player)
  },

  /** Renews the bundles of an event when its next edition starts. */
  afterChanges(player) {
    for (const [id, { round }] of Object.entries(player.data("payment").bundles)) {
      const row = player.world.tables.Pay_mall.getDataByKey(+id)
      if (row && round !== undefined && round !== roundOf(player.world, row)) renewBundle(player, row.id)
    }
  },

  console: {
    /** Books a bundle as if it had been paid, a number of times: "recharge 101 1". */
    recharge(player, [bundle, times = "1"]) {
      if (!player.world.tables.Pay_mall.getDataByKey(Number(bundle))) return "no such bundle"
      for (let i = 0; i < Number(times); i++) book(player, { id: randomUUID(), bundle: Number(bundle) })
    },
    /** Pushes all offers again. */
    offers(player) {
      player.data("payment").offers = {}
      startOffers(player)
      sendBundles(player, GiftType.Push)
    },
  },

  requests: {
    "pay_mall.pay_mall_info_c2s": (player, { type }) => sendBundles(player, type),

    "pay_mall.pay_mall_reward_c2s"(player, { bundle_id }) {
      if (claimFree(player, bundle_id)) player.send("pay_mall.pay_mall_reward_s2c", { bundle_id })
      else refuse(player, Refusal.AlreadyTaken)
    },

    "pay_mall.fake_recharge_c2s"(player, { bundle_id }) {
      const row = player.world.tables.Pay_mall.getDataByKey(bundle_id)
      if (row && refuseIfUnmet(player, [row.buy_condition, row.conditon])) return
      if (row && isSoldOut(player, row)) refuseWith(player, SOLD_OUT)
      else if (!row?.price || row.type === GiftType.Cash || !isOnSale(player, row) || !hasChosen(player, row))
        refuse(player, Refusal.Invalid)
      else if (!pay(player, [[ItemIdDefine.FakeRechare, row.price * HUNDREDTHS]])) refuse(player, Refusal.NotEnough)
      else {
        unlock(player, row)
        player.send("pay_mall.pay_mall_recharge_s2c", { order_id: "", money: 0 })
      }
    },

    "pay_mall.pay_mall_custom_mall_info_c2s": sendChoices,

    "pay_mall.pay_mall_custom_mall_set_c2s"(player, { set_info }) {
      const slots = player.world.tables.Custom_mall.getDataByKey(set_info?.id ?? 0)?.custom_reward
      const isKnown = ({ k, v }: KV) => slots?.some(([slot, goods]) => slot === k && goods.some(([gtid]) => gtid === v))
      if (!set_info || !slots || !set_info.list.every(isKnown)) {
        refuse(player, Refusal.Invalid)
        return
      }
      player.data("payment").choices[set_info.id] = set_info.list
      player.send("pay_mall.pay_mall_custom_mall_set_s2c", { update_info: set_info })
    },

    "pay_mall.pay_official_reward_c2s": player => player.send("pay_mall.pay_official_reward_s2c", { is_red: 0 }),
  },
})

/**
 * Books a paid order and delivers it, also to offline players. Returns false if the bundle is sold out: the store then
 * has to return the money. Repeated calls for an order have no effect and return the same.
 */
export function book(player: Player, order: Order): boolean {
  const { store, tables } = player.world
  const booked = store.shared<Record<string, number>>("orders", () => ({}))
  if (!(order.id in booked)) {
    const row = tables.Pay_mall.getDataByKey(order.bundle)
    const isRefused = !!row && isSoldOut(player, row)
    booked[order.id] = isRefused ? REFUSED : player.id
    if (isRefused) refuseWith(player, SOLD_OUT)
    else deliver(player, order)
  }
  // The store forgets an order as soon as it has been answered. The last attempt to save it may have failed.
  store.save()
  return booked[order.id] !== REFUSED
}

/** Claims a free bundle. Returns false if it isn't on sale or was already claimed. */
export function claimFree(player: Player, bundle: number): boolean {
  const row = player.world.tables.Pay_mall.getDataByKey(bundle)
  if (!row || row.price || !isOnSale(player, row) || stateOf(player, bundle).isClaimed) return false
  update(stateOf(player, bundle), { isClaimed: true, bought: 1 })
  player.send("pay_mall.pay_mall_update_s2c", { pay_mall: recordOf(player, row) })
  reward(player, contentsOf(player, row, true))
  return true
}

/** Sends the state of a bundle if it is on sale. */
export function sendBundle(player: Player, bundle: number): void {
  const row = player.world.tables.Pay_mall.getDataByKey(bundle)
  if (row && isOnSale(player, row)) player.send("pay_mall.pay_mall_update_s2c", { pay_mall: recordOf(player, row) })
}

/** Renews a bundle whose period is over, so that it can be bought again. */
export function renewBundle(player: Player, bundle: number): void {
  const row = player.world.tables.Pay_mall.getDataByKey(bundle)
  if (!row || !player.data("payment").bundles[bundle]) return
  delete player.data("payment").bundles[bundle]
  player.send("pay_mall.pay_mall_update_s2c", { pay_mall: recordOf(player, row) })
}

/** Delivers a paid order. */
function deliver(player: Player, order: Order): void {
  const row = player.world.tables.Pay_mall.getDataByKey(order.bundle)
  if (!row) return
  // Events that have opened since the player was last online count this purchase, too.
  player.world.beginEditions(player)
  const before = { ...player.saved.goods }
  unlock(player, row)
  const record = player.data("payment")
  const { spent } = record
  if (!spent.today && row.price) record.paidDays++
  spent.total += row.price
  spent.today += row.price
  if (player.isOnline) confirm(player, order)
  else record.waiting.push({ ...order, goods: gainedSince(player, before) })
}

/** Confirms an order to the client, after everything else, because screens update when they receive it. */
function confirm(player: Player, { id, bundle }: Order): void {
  sendSpent(player)
  player.send("pay_mall.pay_mall_recharge_s2c", { order_id: id, money: priceOf(player, bundle) })
}

/** Returns the goods of which the player has more than before. */
function gainedSince({ saved }: Player, before: Readonly<Record<number, number>>): GoodsPair[] {
  return Object.entries(saved.goods).flatMap(([gtid, num]) => {
    const gained = num - (before[+gtid] ?? 0)
    return gained > 0 ? [[+gtid, gained]] : []
  })
}

/** Gives what a bundle contains and unlocks. */
function unlock(player: Player, row: Row<"Pay_mall">): void {
  const state = stateOf(player, row.id)
  const goods = contentsOf(player, row, !state.bought)
  state.bought++
  if (row.next_id) state.isClaimed = true
  player.send("pay_mall.pay_mall_update_s2c", { pay_mall: recordOf(player, row) })
  const next = player.world.tables.Pay_mall.getDataByKey(row.next_id)
  if (next && isItsTurn(player, next)) player.send("pay_mall.pay_mall_update_s2c", { pay_mall: recordOf(player, next) })
  for (const { onBundleBought } of player.world.features) onBundleBought?.(player, row)
  reward(player, summed(goods))
}

function priceOf({ world }: Player, bundle: number): number {
  return world.tables.Pay_mall.getDataByKey(bundle)?.price ?? 0
}

/** Renews the bundles that can be bought again today. */
function renew(player: Player, isNewWeek: boolean): void {
  const { world } = player
  const { bundles } = player.data("payment")
  for (const [id, state] of Object.entries(bundles)) {
    const { reset = 0, next_id = 0, bundle_group = 0 } = world.tables.Pay_mall.getDataByKey(+id) ?? {}
    if (reset === Renewal.Daily || (reset === Renewal.Weekly && isNewWeek)) delete bundles[+id]
    else if (reset !== Renewal.Chain || !state.bought) continue
    else if (next_id) state.isPast = true
    else for (const row of world.tables.Pay_mall.rows) if (row.bundle_group === bundle_group) delete bundles[row.id]
  }
}

function stateOf(player: Player, bundle: number) {
  const { bundles } = player.data("payment")
  const row = player.world.tables.Pay_mall.getDataByKey(bundle)
  bundles[bundle] ??= { bought: 0, round: row && roundOf(player.world, row) }
  return bundles[bundle]
}

function contentsOf(player: Player, row: Row<"Pay_mall">, isFirst: boolean): GoodsPair[] {
  const { Diamond_mall, Star_diamond_mall, Custom_mall } = player.world.tables
  const diamonds = Diamond_mall.getDataByKey(row.id)
  if (diamonds) return [[ItemIdDefine.Diamond, diamonds.recharge + (isFirst ? diamonds.first_gift : 0)]]
  const vouchers = Star_diamond_mall.getDataByKey(row.id)
  if (vouchers) return [...vouchers.reward, ...(isFirst ? vouchers.first_reward : [])]
  const chosen = (Custom_mall.getDataByKey(row.id)?.custom_reward ?? []).flatMap(([slot, goods]) => {
    const choice = player.data("payment").choices[row.id]?.find(({ k }) => k === slot)?.v
    // Without a valid choice, the player gets the first goods.
    return [goods.find(([gtid]) => gtid === choice) ?? goods[0]!]
  })
  const regular = Custom_mall.getDataByKey(row.id)?.regular_reward ?? []
  return [...row.reward, ...row.extra_reward, ...regular, ...chosen]
}

function hasChosen(player: Player, { id, type }: Row<"Pay_mall">): boolean {
  if (type !== GiftType.Custom) return true
  const slots = player.world.tables.Custom_mall.getDataByKey(id)?.custom_reward ?? []
  return (player.data("payment").choices[id]?.length ?? 0) >= slots.length
}

function isSoldOut(player: Player, row: Row<"Pay_mall">): boolean {
  const { id, buy_times, mutually_exclusive, conditon } = row
  const { bundles } = player.data("payment")
  const most = buy_times * (conditon[0] === "act_type" ? multiplierOf(player, Number(conditon[1])) : 1)
  const timesBought = (bundle: number) => bundles[bundle]?.bought ?? 0
  return (
    (most > 0 && timesBought(id) >= most) ||
    mutually_exclusive.some(timesBought) ||
    player.world.features.some(feature => feature.isBundleUnlocked?.(player, row))
  )
}

function isOnSale(player: Player, row: Row<"Pay_mall">): boolean {
  const { online, buy_condition, conditon, type, id } = row
  if (!online || !isMet(player, buy_condition) || !isMet(player, conditon)) return false
  if (type === GiftType.Push) return (player.data("payment").offers[id] ?? 0) > player.world.seconds()
  return isItsTurn(player, row)
}

/** Returns the current edition of a bundle's event; 0 if it has no event. */
function roundOf(world: World, { conditon }: Row<"Pay_mall">): number {
  return periodOf(world, Renewal.Never, conditon)
}

/** Whether a bundle is the current one of its chain: the first that wasn't bought yet, or the last. */
function isItsTurn(player: Player, row: Row<"Pay_mall">): boolean {
  const { bundles } = player.data("payment")
  const before = player.world.tables.Pay_mall.rows.find(({ next_id }) => next_id === row.id)
  const isOver = ({ id, next_id, reset }: Row<"Pay_mall">) =>
    !!next_id && !!(reset === Renewal.Chain ? bundles[id]?.isPast : bundles[id]?.bought)
  return (!before || isOver(before)) && !isOver(row)
}

/** Starts the offers that are due. */
function startOffers(player: Player): void {
  if (!player.world.levers.offers) return
  const { offers, bundles } = player.data("payment")
  const now = player.world.seconds()
  for (const row of player.world.tables.Pay_mall.getDataByList("type", GiftType.Push) ?? []) {
    const isDue = now >= (offers[row.id] ?? 0) + row.push_reset * DAY
    if (!isDue || !row.online || !isMet(player, row.buy_condition) || !isMet(player, row.conditon)) continue
    offers[row.id] = now + row.push_continue
    delete bundles[row.id]
  }
  findNextEnd(player)
}

function findNextEnd(player: Player): void {
  const record = player.data("payment")
  const running = Object.values(record.offers).filter(end => end > player.world.seconds())
  record.nextEnd = running.length ? Math.min(...running) : 0
}

function recordOf(player: Player, row: Row<"Pay_mall">): BundleState {
  const { bought = 0, isClaimed = false } = player.data("payment").bundles[row.id] ?? {}
  const { id: bundle_id, type } = row
  return { bundle_id, type, bought_times: bought, end_time: endOf(player, row), is_reward: isClaimed ? 2 : 0 }
}

function endOf(player: Player, { id, type, reset }: Row<"Pay_mall">): number {
  if (type === GiftType.Push) return player.data("payment").offers[id] ?? 0
  if (!reset) return 0
  return reset === Renewal.Weekly ? player.world.nextMonday() : player.world.midnight(1)
}

function sendAll(player: Player): void {
  const rows = player.world.tables.Pay_mall.rows
  for (const type of new Set(rows.map(row => row.type))) sendBundles(player, type)
}

/** Sends the bundles of a type that are on sale. */
export function sendBundles(player: Player, type: GiftType): void {
  const rows = player.world.tables.Pay_mall.getDataByList("type", type) ?? []
  const pay_mall_list = rows.filter(row => isOnSale(player, row)).map(row => recordOf(player, row))
  player.send("pay_mall.pay_mall_info_s2c", { type, pay_mall_list })
}

/** Sends the spent money without waiting orders. Clients announce a total that has grown since the last connection. */
function sendSpent(player: Player): void {
  const { spent, waiting } = player.data("payment")
  const unseen = waiting.reduce((sum, { bundle, goods }) => sum + (goods ? priceOf(player, bundle) : 0), 0)
  player.send("pay_mall.role_pay_info_s2c", { total_money: spent.total - unseen, daily_money: spent.today })
}

function sendChoices(player: Player): void {
  const list = Object.entries(player.data("payment").choices).map(([id, list]) => ({ id: +id, list }))
  player.send("pay_mall.pay_mall_custom_mall_info_s2c", { list })
}
