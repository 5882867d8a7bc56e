import type { Fighter, RoleSnapshot } from "../build/generated/messages"
import { printLogWarn } from "../src/base/log"
import { AttribDefine } from "../src/battle/attr/AttribDefine"
import type { ChapterType } from "../src/battle/enums"
import { BattleMainServer } from "../src/battle/runner/BattleMainServer"
import { fightOf } from "../src/battle/runner/fightOf"
import { newSeed } from "./chance"
import { infoOf } from "./character"
import type { Player } from "./Player"
import { refuse } from "./refuse"
import type { World } from "./World"

/** A fight of two as it was decided. Histories, replays and shared cards ask for it again by its `vid`. */
export interface Duel {
  vid: number
  type: ChapterType
  chapterId: number
  seed: number
  /** When it was fought, in server seconds. */
  time: number
  atk_data: RoleSnapshot
  def_data: RoleSnapshot
  /** The winner's role id. */
  winner: number
  /** What is left of the defender's health, in parts of 10000. */
  left: number
  /** What is left of both fighters' health, in parts of 10000, the attacker first. */
  shares: readonly [number, number]
}

/** Older ones are forgotten. */
const KEPT = 200
const FORGOTTEN = 221

interface Fought {
  last: number
  duels: Duel[]
}

/** Lets two fight it out by the rules that clients have too, and keeps how it went. */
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
    return Math.ceil((10_000 * data.currenHp) / data.getAttribByInt(AttribDefine.hp))
  }
  const shares = [shareOf(0), shareOf(1)] as const

  const fought = foughtIn(world)
  const duel = {
    vid: ++fought.last,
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
  fought.duels.push(duel)
  fought.duels.splice(0, fought.duels.length - KEPT)
  return duel
}

export function duelOf(world: World, vid: number): Duel | undefined {
  return foughtIn(world).duels.find(duel => duel.vid === vid)
}

/** A side of a duel, as records and cards tell of it. */
export function fighterOf(player: Player): Fighter {
  const { job, gender } = player.data("role")
  return { id: player.id, name: player.saved.name, power: player.power, job, sex: gender }
}

/** A duel in somebody's list of them, with all that is told of both. */
export function recordOf({ vid, time, winner }: Duel, attacker: Player, defender: Player, isNew: boolean) {
  return {
    vid,
    time,
    win_id: winner,
    atk_info_list: infoOf(attacker, attacker.power),
    def_info_list: infoOf(defender, defender.power),
    ext: [{ k: 1, v: Number(isNew) }],
  }
}

/** What clients need to see a duel again. `source` tells them where they asked for it. */
export function replayOf(player: Player, vid: number, source: number) {
  const duel = duelOf(player.world, vid)
  if (!duel) refuse(player, FORGOTTEN)
  const { seed = 0, winner = 0, atk_data, def_data } = duel ?? {}
  return { code: duel ? 0 : FORGOTTEN, vid: duel ? vid : 0, seed, winner_id: winner, source, atk_data, def_data }
}

const settled = new WeakSet<Duel>()

/** A client tells the result again when its line broke before the answer: it has the same answer, but pays once. */
export function isFirstReport(duel: Duel): boolean {
  const isFirst = !settled.has(duel)
  settled.add(duel)
  return isFirst
}

/** Whether a client came to the same end; if not, one of both has a fault. The world's own decision counts. */
export function isAgreed({ vid, seed, winner }: Duel, reported: number): boolean {
  const isSame = reported === winner
  if (!isSame) printLogWarn(`world: duel ${vid}, seed ${seed}: ${winner} has won, the client says ${reported}`)
  return isSame
}

function foughtIn(world: World): Fought {
  return world.store.shared<Fought>("duels", () => ({ last: 0, duels: [] }))
}
