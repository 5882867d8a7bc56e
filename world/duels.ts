import type { Fighter, RoleSnapshot } from "../build/generated/messages"
import { printLogWarn } from "../src/base/log"
import { WHOLE } from "../src/base/shares"
import { AttribDefine } from "../src/battle/attr/AttribDefine"
import type { ChapterType } from "../src/battle/enums"
import { BattleMainServer } from "../src/battle/runner/BattleMainServer"
import { fightOf } from "../src/battle/runner/fightOf"
import { newSeed } from "./chance"
import { publicInfoOf } from "./character"
import type { Player } from "./Player"
import { refuse } from "./refuse"
import type { World } from "./World"

/** A decided duel. Fight records, replays and chat cards refer to it by its `vid`. */
export interface Duel {
  vid: number
  type: ChapterType
  chapterId: number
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

/** Number of duels that are kept. */
const MAX_DUELS = 200
/** `ErrorInfo` code: the duel isn't kept any more. */
const NOT_FOUND = 221

interface DuelStore {
  last: number
  duels: Duel[]
}

/** Decides a duel by the same rules as the client, and stores it. */
export function fightDuel(
  world: World,
  type: ChapterType,
  chapterId: number,
  atk_data: RoleSnapshot,
  def_data: RoleSnapshot,
): Duel {
  const seed = newSeed()
  const fight = new BattleMainServer(world.tables, seed)
  fight.start(fightOf(world.tables, type, chapterId, seed, [atk_data, def_data]))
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
    chapterId,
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
    ext: [{ k: 1, v: Number(isNew) }],
  }
}

/** The answer to a request for a replay. `source` is the `RecordSource` of the request. */
export function replayOf(player: Player, vid: number, source: number) {
  const duel = duelOf(player.world, vid)
  if (!duel) refuse(player, NOT_FOUND)
  const { seed = 0, winner = 0, atk_data, def_data } = duel ?? {}
  return { code: duel ? 0 : NOT_FOUND, vid: duel ? vid : 0, seed, winner_id: winner, source, atk_data, def_data }
}

const reported = new WeakSet<Duel>()

/**
 * Whether the result is reported for the first time. A client that lost the connection before the answer reports it
 * again: it gets the same answer, but no second reward.
 */
export function isFirstReport(duel: Duel): boolean {
  const isFirst = !reported.has(duel)
  reported.add(duel)
  return isFirst
}

/** Whether the client computed the same winner. If not, a warning is logged, and the winner stored here counts. */
export function isAgreed({ vid, seed, winner }: Duel, claimed: number): boolean {
  const isSame = claimed === winner
  if (!isSame) printLogWarn(`world: duel ${vid}, seed ${seed}: ${winner} has won, the client says ${claimed}`)
  return isSame
}

function storeOf(world: World): DuelStore {
  return world.store.shared<DuelStore>("duels", () => ({ last: 0, duels: [] }))
}
