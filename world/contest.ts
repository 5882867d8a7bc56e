import type { Messages } from "../build/generated/messages"
import type { DuelType } from "../src/battle/duelChapters"
import { headOf } from "./character"
import { fightDuel } from "./duels"
import type { Player } from "./Player"
import { snapshotFor } from "./presets"

/** Rules of a competition in which duels change the players' scores. */
export interface Contest {
  type: DuelType
  /** The result values of a win and a loss in the rating formula, usually 1 and 0. */
  worth: readonly number[]
  /** The largest score change of one duel (the factor K of the rating formula). */
  maxChange: number
  /** Lowest and highest score change. */
  range: readonly number[]
  recordOf(player: Player): { score: number }
  /** Returns the player's place in the rank list that the viewer sees. */
  placeOf(player: Player, viewer: Player): number
}

/** With a lead of this many points, a player is expected to win ten times as often as to lose. */
const TENFOLD = 400

/** Decides a duel and changes both scores, unless it isn't for points. `result` is the message for the player. */
export function challenge(contest: Contest, player: Player, rival: Player, isForPoints = true) {
  const { type } = contest
  const duel = fightDuel(player.world, type, snapshotFor(player, type), snapshotFor(rival, type))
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
    my_rank: contest.placeOf(player, player),
    e_score: other.score,
    e_score_change: otherChange,
    e_rank: contest.placeOf(rival, player),
    e_name: rival.saved.name,
    e_head: headOf(rival),
  }
  return { duel, result }
}

function changeOf({ worth, maxChange, range }: Contest, own: number, other: number, isWon: boolean): number {
  const [win = 1, loss = 0] = worth
  const [lowest = -maxChange, highest = maxChange] = range
  const expected = 1 / (1 + 10 ** ((other - own) / TENFOLD))
  return Math.min(Math.max(Math.round(maxChange * ((isWon ? win : loss) - expected)), lowest), highest)
}
