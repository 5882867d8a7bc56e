import type { LuckyCatReport } from "../../build/generated/messages"
import { HOUR } from "../../src/base/seconds"
import { WHOLE } from "../../src/base/shares"
import { ActivityType } from "../../src/config/contract/activities"
import { GiftBundle, HUNDREDTHS } from "../../src/config/contract/bundles"
import { WinnerUpdate } from "../../src/config/contract/eventGames"
import { ItemIdDefine } from "../../src/config/contract/goods"
import { openEdition, termOf } from "../activities"
import { pickBy, pickOne } from "../chance"
import { type GoodsPair, give, reward, rewardsOf } from "../economy"
import { type Editions, feature } from "../Feature"
import type { Player } from "../Player"
import { Refusal, refuse } from "../refuse"
import { refuseIfShut } from "../refuseIfShut"
import type { World } from "../World"
import { sendBundle } from "./payment"

declare module "../Feature" {
  interface PlayerData {
    /** By activity type. */
    rebates: Editions<Rebate>
  }
}

interface Rebate {
  /** The amount that the player had paid before the event, in hundredths. */
  before: number
  /** The amount paid during the event that was last sent to the client, in hundredths. */
  told: number
  /** The number of spins made. */
  used: number
  /** Ids of the opened boxes. */
  opened: number[]
}

/** The number of diamonds for one unit of money. */
const DIAMONDS_PER_UNIT = 60
/** The maximum number of stored winners. */
const REPORTS = 20
/** The value of `told` before the first message. */
const NOT_SENT = -1

/** Events that reward purchases: the lucky cat with its spins, and the boxes of the pay rebate. */
export default feature({
  name: "rebates",
  fresh: () => ({}),
  editions: {
    types: [ActivityType.LuckyCat, ActivityType.PayRebate],
    fresh: player => ({ before: paidInAll(player), told: NOT_SENT, used: 0, opened: [] }),
  },

  onEnter(player) {
    for (const type of [ActivityType.LuckyCat, ActivityType.PayRebate])
      if (openEdition(player.world, type)) sendInfo(player, type)
  },

  /** Sends the new state after a purchase, and to everybody when an event begins. */
  afterChanges(player) {
    for (const type of [ActivityType.LuckyCat, ActivityType.PayRebate]) {
      if (!openEdition(player.world, type)) continue
      const rebate = rebateOf(player, type)
      const paid = paidSince(player, rebate)
      if (rebate.told === paid) continue
      rebate.told = paid
      sendInfo(player, type)
    }
  },

  claimRest(player, type) {
    if (type === ActivityType.LuckyCat) {
      const left = spinsLeft(player, rebateOf(player, type))
      return Array.from({ length: left }, () => spin(player).goods)
    }
    if (type !== ActivityType.PayRebate) return []
    return boxesOf(player.world).flatMap(({ id }) => openBox(player, id) ?? [])
  },

  requests: {
    "act.act_lucky_cat_info_c2s": player => sendInfo(player, ActivityType.LuckyCat),

    "act.act_lucky_cat_report_c2s"(player) {
      player.send("act.act_lucky_cat_report_s2c", {
        act_type: ActivityType.LuckyCat,
        type: WinnerUpdate.Replace,
        report_list: reportsOf(player.world),
      })
    },

    "act.act_lucky_cat_c2s"(player) {
      if (refuseIfShut(player, ActivityType.LuckyCat)) return
      const { world } = player
      if (spinsLeft(player, rebateOf(player, ActivityType.LuckyCat)) <= 0) {
        refuse(player, Refusal.Invalid)
        return
      }
      const { id, per, goods } = spin(player)
      give(player, [goods])
      player.send("act.act_lucky_cat_s2c", {
        act_type: ActivityType.LuckyCat,
        reward_id: id,
        reward_list: rewardsOf([goods]),
      })
      sendInfo(player, ActivityType.LuckyCat)
      const report = { time: world.seconds(), target_name: player.saved.name, value: per }
      const reports = reportsOf(world)
      reports.push(report)
      if (reports.length > REPORTS) reports.shift()
      world.broadcast("act.act_lucky_cat_report_s2c", {
        act_type: ActivityType.LuckyCat,
        type: WinnerUpdate.Append,
        report_list: [report],
      })
    },

    "act.act_pay_rebate_info_c2s": player => sendInfo(player, ActivityType.PayRebate),

    "act.act_pay_rebate_get_reward_c2s"(player, { reward_id }) {
      if (refuseIfShut(player, ActivityType.PayRebate)) return
      const goods = openBox(player, reward_id)
      if (!goods) {
        refuse(player, Refusal.Invalid)
        return
      }
      player.send("act.act_pay_rebate_get_reward_s2c", {})
      sendInfo(player, ActivityType.PayRebate)
      reward(player, goods)
    },
  },
})

function sendInfo(player: Player, act_type: ActivityType): void {
  const rebate = rebateOf(player, act_type)
  const paid = paidSince(player, rebate)
  if (act_type === ActivityType.PayRebate) {
    player.send("act.act_pay_rebate_info_s2c", { got_reward: rebate.opened, process: paid })
    sendBundle(player, GiftBundle.FreeBox)
    return
  }
  const next = stepsOf(player.world).find(([, price]) => price > paid)
  player.send("act.act_lucky_cat_info_s2c", {
    act_type,
    use_count: rebate.used,
    last_count: spinsLeft(player, rebate),
    need_process: next ? next[1] - paid : 0,
  })
}

function rebateOf(player: Player, type: ActivityType): Rebate {
  return player.edition("rebates", type)
}

function paidInAll(player: Player): number {
  return player.data("payment").spent.total * HUNDREDTHS
}

function paidSince(player: Player, { before }: Rebate): number {
  return paidInAll(player) - before
}

/** The lucky cat's spins, and the amount to pay until each is earned. */
function stepsOf(world: World): readonly (readonly [spin: number, price: number])[] {
  return (
    world.tables.Lucky_cat.getDataByKeys(
      "type",
      ActivityType.LuckyCat,
      "group_id",
      groupOf(world, ActivityType.LuckyCat),
    )?.get_lucky_cat_cost ?? []
  )
}

function spinsLeft(player: Player, rebate: Rebate): number {
  const paid = paidSince(player, rebate)
  return stepsOf(player.world).filter(([, price]) => price <= paid).length - rebate.used
}

/** Makes a spin of the lucky cat. Returns the position where it stops, the share of the price, and the diamonds. */
function spin(player: Player): { id: number; per: number; goods: GoodsPair } {
  const { world } = player
  const rebate = rebateOf(player, ActivityType.LuckyCat)
  const price = stepsOf(world)[rebate.used]![1]
  rebate.used++
  const { id, per } = pickBy(slotsOf(world, rebate.used), ({ weight }) => weight)
  const diamonds = Math.round((DIAMONDS_PER_UNIT * price * per) / HUNDREDTHS / WHOLE)
  return { id, per, goods: [ItemIdDefine.Diamond, diamonds] }
}

function slotsOf(world: World, turn: number) {
  const group = groupOf(world, ActivityType.LuckyCat)
  const rows = world.tables.Lucky_cat_reward.rows
  return rows.filter(row => row.act_type === ActivityType.LuckyCat && row.activity_group === group && row.time === turn)
}

function boxesOf(world: World) {
  const group = groupOf(world, ActivityType.PayRebate)
  return world.tables.Pay_rebate_reward.rows.filter(({ act_group }) => act_group === group)
}

/** Opens a box of the pay rebate. Returns its goods, or undefined if it can't be opened. */
function openBox(player: Player, id: number): readonly GoodsPair[] | undefined {
  const rebate = rebateOf(player, ActivityType.PayRebate)
  const box = boxesOf(player.world).find(box => box.id === id)
  if (!box || rebate.opened.includes(id) || paidSince(player, rebate) < box.limit) return undefined
  rebate.opened.push(id)
  return box.reward
}

function groupOf(world: World, type: ActivityType): number {
  return termOf(world, type)?.group_id ?? 0
}

/** The latest winners. A new world begins with bots. */
function reportsOf(world: World): LuckyCatReport[] {
  return world.store.shared("luckyCat", () =>
    slotsOf(world, 1).map(({ per }, i) => ({
      time: world.seconds() - (8 - i) * HOUR,
      target_name: pickOne(world.people.bots).saved.name,
      value: per,
    })),
  )
}
