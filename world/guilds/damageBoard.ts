/*
 * Turns a list of damage scores into message rows: the 20 strongest, plus the player's own row
 * even when it ranks lower.
 */
import type { GuildBossRankRow } from "../../build/generated/messages"
import { figureOf, headOf } from "../character"
import type { Player } from "../Player"

const SHOWN = 20

export interface Score {
  who: Player
  damage: number
}

/** Returns the members with the most damage, and the player's own rank. */
export function damageBoard(player: Player, scores: readonly Score[]) {
  const ranked = scores.filter(({ damage }) => damage > 0).sort((a, b) => b.damage - a.damage)
  // A player without damage gets -1 here, so the fallback row below has damage 0 and rank 0. Index
  // 24 gives rank 25.
  const own = ranked.findIndex(({ who }) => who === player)
  return {
    rank_list: ranked.slice(0, SHOWN).map((score, i) => rowOf(score, i + 1)),
    my_rank: rowOf(ranked[own] ?? { who: player, damage: 0 }, own + 1),
  }
}

function rowOf({ who, damage }: Score, rank: number): GuildBossRankRow {
  return {
    rank,
    role_id: who.id,
    role_name: who.saved.name,
    value: damage,
    role_head: headOf(who),
    figure: figureOf(who),
  }
}
