import { type Edition, editionsOf, termOf } from "../activities"
import { feature } from "../Feature"
import { Career } from "../guilds/Guild"
import { guildOf } from "../guilds/guilds"
import type { Player } from "../Player"
import type { World } from "../World"
import { MailKind, post } from "./mail"
import { placeIn } from "./rank"

declare module "../Feature" {
  interface PlayerData {
    /** The last round of each ranked activity that is settled. */
    eventPrizes: Record<number, number>
  }
}

const PLACE_TEXT = 880790
const NUMBER = 4

/** When an event with ranks ends, whoever is among the first finds their prize in the mail. */
export default feature({
  name: "eventPrizes",
  fresh: () => ({}),
  due: player => Math.min(...unpaid(player).map(([, { show }]) => show), Number.MAX_SAFE_INTEGER),
  onDue: payAll,
  /** Most events end with the day, also for those who aren't here. */
  onNewDay: payAll,
  requests: {},
})

/** For editions that end before their time. */
export function payWinners(world: World): void {
  for (const player of world.people.all) payAll(player)
}

function unpaid(player: Player): [type: number, edition: Edition][] {
  const { tables } = player.world
  const paid = player.data("eventPrizes")
  const ranked = new Set((tables.Activity_rank_reward.getDatas() ?? []).map(({ type }) => type))
  return Object.entries(editionsOf(player.world))
    .map(([type, edition]): [number, Edition] => [Number(type), edition])
    .filter(([type, { round }]) => ranked.has(type) && (paid[type] ?? 0) < round)
}

function payAll(player: Player): void {
  const now = player.world.seconds()
  for (const [type, { round, open, show }] of unpaid(player)) {
    if (show > now) continue
    player.data("eventPrizes")[type] = round
    // One that was called off before it opened has no winners.
    if (open < show) pay(player, type)
  }
}

function pay(player: Player, type: number): void {
  const { world } = player
  const { rank_id = 0, group_id } = termOf(world, type) ?? {}
  const place = placeIn(player, rank_id)
  const row = world.tables.Activity_rank_reward.getDatas()?.find(
    ({ type: of, group_id: group, rank_range: [first = 0, last = 0] }) =>
      of === type && group === group_id && first <= place && place <= last,
  )
  if (!row) return
  const isLeader = guildOf(player)?.members[player.id]?.career === Career.Leader
  const goods = isLeader && row.rank_reward_spec.length ? row.rank_reward_spec : row.rank_reward
  const content = { id: PLACE_TEXT, arg_list: [{ k: NUMBER, v: place, name: "" }] }
  post(player, MailKind.EventRank, { goods, content })
}
