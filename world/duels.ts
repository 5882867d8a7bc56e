import type { Fighter, Messages, RoleSnapshot } from "../build/generated/messages"
import { printLogWarn } from "../src/base/log"
import { WHOLE } from "../src/base/shares"
import type { ReplyName } from "../src/base/wire/Protocol"
import { type DuelType, duelChapters } from "../src/battle/duelChapters"
import type { ChapterType } from "../src/battle/enums"
import { BattleMainServer } from "../src/battle/runner/BattleMainServer"
import { fightOf } from "../src/battle/runner/fightOf"
import { AttribDefine } from "../src/config/contract/attributes"
import { UNSEEN } from "../src/config/contract/fights"
import { newSeed } from "./chance"
import { headOf, publicInfoOf } from "./character"
import type { Player } from "./Player"
import { Refusal, refuse } from "./refuse"
import type { World } from "./World"

/** A decided duel. Fight records, replays and chat cards refer to it by its `vid`. */
export interface Duel {
  vid: number
  type: ChapterType
  seed: number
  /** Time of the duel, in server seconds. */
  time: number
  atk_data: RoleSnapshot
  def_data: RoleSnapshot
  /** The winner's role id. */
  winner: number
  /** The defender's remaining hp, in ten-thousandths. */
  left: number
  /** Remaining hp of attacker and defender, in ten-thousandths. */
  shares: readonly [number, number]
}

type Reply = { [K in ReplyName]: [name: K, message: Messages[K]] }[ReplyName]

/** A duel that was sent to a player. It is saved, because the client may report it after a restart. */
export interface SentDuel extends Pick<Duel, "vid" | "type" | "seed" | "time" | "winner"> {
  /** Undefined when the client has reported the result, or isn't waiting for the duel any more. */
  start?: Reply
  result: Reply
}

/** Number of duels that are kept. */
const MAX_DUELS = 200
/** Seconds for which a client may be waiting for a duel. Later challenges are answered with another duel. */
const DELIVERY_TIME = 30

interface DuelStore {
  last: number
  duels: Duel[]
}

/** Decides a duel by the same rules as the client, and stores it. */
export function fightDuel(world: World, type: DuelType, atk_data: RoleSnapshot, def_data: RoleSnapshot): Duel {
  const seed = newSeed()
  const fight = new BattleMainServer(world.tables, seed)
  fight.start(fightOf(world.tables, type, duelChapters[type], seed, [atk_data, def_data]))
  const winner = fight.runToEnd() === 0 ? atk_data.id : def_data.id
  const shareOf = (side: number) => {
    const { data } = fight.playerCtrs[side]!.player!
    return Math.ceil((WHOLE * data.currenHp) / data.getAttribByInt(AttribDefine.hp))
  }
  const shares = [shareOf(0), shareOf(1)] as const

  const store = storeOf(world)
  const duel = {
    vid: ++store.last,
    type,
    seed,
    time: world.seconds(),
    atk_data,
    def_data,
    winner,
    left: shares[1],
    shares,
  }
  store.duels.push(duel)
  store.duels.splice(0, store.duels.length - MAX_DUELS)
  return duel
}

export function duelOf(world: World, vid: number): Duel | undefined {
  return storeOf(world).duels.find(duel => duel.vid === vid)
}

/** One side of a duel, as shown in fight records and chat cards. */
export function fighterOf(player: Player): Fighter {
  const { job, gender } = player.data("role")
  return { id: player.id, name: player.saved.name, power: player.power, job, sex: gender }
}

/** An entry of a player's list of duels. */
export function recordOf({ vid, time, winner }: Duel, attacker: Player, defender: Player, isNew: boolean) {
  return {
    vid,
    time,
    win_id: winner,
    atk_info_list: publicInfoOf(attacker, attacker.power),
    def_info_list: publicInfoOf(defender, defender.power),
    ext: [{ k: UNSEEN, v: Number(isNew) }],
  }
}

/** The answer to a request for a replay. `source` is the `RecordSource` of the request. */
export function replayOf(player: Player, vid: number, source: number) {
  const duel = duelOf(player.world, vid)
  if (!duel) refuse(player, Refusal.DuelGone)
  const { seed = 0, winner = 0, atk_data, def_data } = duel ?? {}
  return { code: duel ? 0 : Refusal.DuelGone, vid: duel ? vid : 0, seed, winner_id: winner, source, atk_data, def_data }
}

/** Returns the data with which a client simulates and shows a duel. */
export function duelStartOf({ vid, seed, atk_data, def_data }: Duel) {
  return { code: 0, vid, seed, atk_data, def_data }
}

/** Returns the attacker's result of a duel that isn't for points. */
export function duelResultOf({ winner, atk_data }: Duel, rival: Player) {
  return { is_win: Number(winner === atk_data.id), e_name: rival.saved.name, e_head: headOf(rival) }
}

/** Sends a duel to the attacker. `result` is sent when the client has reported it. */
export function showDuel(player: Player, duel: Duel, start: Reply, result: Reply): void {
  const { vid, type, seed, time, winner } = duel
  const record = player.data("duel")
  record.sent = record.sent.filter(sent => sent.type !== type)
  record.sent.push({ vid, type, seed, time, winner, start, result })
  player.send(start[0], start[1])
}

/** Handles the result that a client reports. If it names another winner, the one stored here counts. */
export function endDuel(player: Player, type: ChapterType, isWon: boolean, vid?: number): void {
  const sent = lastOf(player, type)
  if (!sent || (vid !== undefined && vid !== sent.vid)) {
    refuse(player, Refusal.Invalid)
    return
  }
  if (isWon !== (sent.winner === player.id))
    printLogWarn(`world: duel ${sent.vid}, seed ${sent.seed}: ${sent.winner} has won, but not in the client`)
  sent.start = undefined
  player.send(sent.result[0], sent.result[1])
}

/**
 * Call this first when a player requests a duel: on a slow connection, the previous one may not have arrived yet. Then
 * it is sent again, and the function returns true.
 */
export function repeatDuel(player: Player, type: ChapterType): boolean {
  const sent = lastOf(player, type)
  if (!sent?.start || isOld(player, sent)) return false
  player.send(sent.start[0], sent.start[1])
  return true
}

/** Sends all duels again that the client hasn't reported. It shows only the one for which it is waiting. */
export function repeatLostDuels(player: Player): void {
  for (const sent of player.data("duel").sent) {
    if (!sent.start) continue
    player.send(sent.start[0], sent.start[1])
    // After the next lost connection, the client may be waiting for another duel of this type.
    if (isOld(player, sent)) sent.start = undefined
  }
}

/** Returns the last duel of a type that was sent to a player. */
function lastOf(player: Player, type: ChapterType): SentDuel | undefined {
  return player.data("duel").sent.find(sent => sent.type === type)
}

function isOld({ world }: Player, { time }: SentDuel): boolean {
  return world.seconds() - time > DELIVERY_TIME
}

function storeOf(world: World): DuelStore {
  return world.store.shared<DuelStore>("duels", () => ({ last: 0, duels: [] }))
}
