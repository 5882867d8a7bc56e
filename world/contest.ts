import type { Messages } from "../build/generated/messages"
import type { ChapterType } from "../src/battle/enums"
import { headOf } from "./character"
import { type Duel, fightDuel } from "./duels"
import type { Player } from "./Player"
import { snapshotFor } from "./presets"

/** Where duels are fought for points. */
export interface Contest {
  type: ChapterType
  chapterId: number
  /** What a win and a loss count, where a draw of equals would be 0.5. */
  worth: readonly number[]
  /** The most that one duel moves, for better or worse. */
  most: number
  range: readonly number[]
  recordOf(player: Player): { score: number }
  placeOf(player: Player): number
}

/** By so many points more, a side is expected to win ten times as often. */
const TENFOLD = 400

/**
 * Lets a player challenge somebody, for points or for nothing. `result` is what the player's client is told as soon as it
 * has seen for itself who wins.
 */
export function challenge(contest: Contest, player: Player, rival: Player, isForPoints = true) {
  const { type } = contest
  const duel = fightDuel(player.world, type, contest.chapterId, snapshotFor(player, type), snapshotFor(rival, type))
  const isWon = duel.winner === player.id
  const [own, other] = [contest.recordOf(player), contest.recordOf(rival)]
  const change = isForPoints ? changeOf(contest, own.score, other.score, isWon) : 0
  const otherChange = isForPoints ? changeOf(contest, other.score, own.score, !isWon) : 0
  own.score = Math.max(own.score + change, 0)
  other.score = Math.max(other.score + otherChange, 0)
  const result: Messages["arena.arena_result_s2c"] = {
    is_win: Number(isWon),
    my_score: own.score,
    my_score_change: change,
    my_rank: contest.placeOf(player),
    e_score: other.score,
    e_score_change: otherChange,
    e_rank: contest.placeOf(rival),
    e_name: rival.saved.name,
    e_head: headOf(rival),
  }
  return { duel, result }
}

/** What a client needs to decide and show the duel itself. */
export function duelStartOf({ vid, seed, atk_data, def_data }: Duel) {
  return { code: 0, vid, seed, atk_data, def_data }
}

function changeOf({ worth, most, range }: Contest, own: number, other: number, isWon: boolean): number {
  const [win = 1, loss = 0] = worth
  const [lowest = -most, highest = most] = range
  const expected = 1 / (1 + 10 ** ((other - own) / TENFOLD))
  return Math.min(Math.max(Math.round(most * ((isWon ? win : loss) - expected)), lowest), highest)
}
