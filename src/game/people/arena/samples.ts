/*
 * Supplies opening arguments for the views of the arena and the tournament, and prepares a player
 * whose saved state gives these views something to show. The fights in `prepare` go through the
 * world's request handlers, so the history is made of their answers and not written by hand. The
 * steps build on each other: the player is equipped first, the fights follow, and the times of the
 * finished records are moved back last.
 */
import type { Player } from "../../../../world/Player"
import { update } from "../../../base/update"
import { prepare as dress } from "../../hero/equip/samples"

export const samples = {
  PvpMainView: [2],
  PvpChalleneView: [],
  PvpRecordView: [],
  PvpResultView: () => {
    const own = { name: "", head: "", score: 1024, scoreChange: 24, rank: 12 }
    const other = { name: "Rosalind", head: "heads/Rosalind", score: 1180, scoreChange: -11, rank: 3 }
    return [1, { isWin: true, objs: [own, other] }]
  },
  FarmPvpResultView: () => {
    const [own, other] = ["", "Rosalind"].map(name => ({ name, head: name && `heads/${name}` }))
    return [12, { isWin: false, objs: [own, other] }]
  },
  PvpRewardView: [],
  PvpBuyView: [{ goods: [1006, 1], price: [2, 500] }],
  PvpCometitionRankView: [],
  PvpCompetitionRecordView: [],
  PvpCompetitionRewardView: [],
  PvPCompetitionStoreView: [],
}

/** Gives the player tickets and some fights in the arena and the tournament. */
export function prepare(player: Player): void {
  dress(player)
  player.saved.goods[3] = 200_000
  player.saved.goods[1006] = 9
  player.saved.level = 60
  const { world } = player
  player.saved.day = world.day()
  for (let i = 0; i < 7; i++) {
    world.answer(player, "arena.arena_info_c2s", {})
    // `i % 4` goes round the first four offered opponents, so the seven fights use the places 0,
    // 1, 2, 3, 0, 1, 2.
    world.answer(player, "arena.arena_combat_c2s", { eid: player.data("arena").offered[i % 4]! })
    const { vid, win_id: wid } = player.data("arena").history[0]!
    world.answer(player, "arena.arena_result_c2s", { vid, wid })
  }
  update(player.saved.goods, { 12: 640, 1037: 8 })
  for (const phase of ["1", "2"]) {
    world.feature("tournament").console!.tournament!(player, [phase])
    for (let i = 0; i < 4; i++) {
      // An `eid` of 0 leaves the choice of the opponent to the server, as in `challengeAny` of the
      // tournament's page.
      world.answer(player, "cross_pvp.cross_pvp_combat_c2s", { eid: 0 })
      world.answer(player, "cross_pvp.cross_pvp_result_c2s", { wid: player.data("tournament").history[0]!.win_id })
    }
  }
  // Spreads the records over the past: entry 0 moves back by 400, entry 1 by 2900 and entry 2 by
  // 5400.
  for (const { history } of [player.data("arena"), player.data("tournament")])
    for (const [i, record] of history.entries()) record.time -= 400 + 2500 * i
}
