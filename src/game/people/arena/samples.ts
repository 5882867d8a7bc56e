import type { Player } from "../../../../world/Player"
import { prepare as dress } from "../../hero/equip/samples"

export const samples = {
  PvpMainView: [],
  PvpChalleneView: [],
  PvpRecordView: [],
  PvpResultView: () => {
    const own = { name: "", head: "", score: 1024, scoreChange: 24, rank: 12 }
    const other = { name: "Rosalind", head: "", score: 1180, scoreChange: -11, rank: 3 }
    ISN("FightControl").result = { isWin: true, objs: [own, other] }
    return [1]
  },
  FarmPvpResultView: () => {
    const [own, other] = ["Maple", "Rosalind"].map(name => ({ name, head: "" }))
    ISN("FightControl").result = { isWin: false, objs: [own!, other!] }
    return [12]
  },
  PvpRewardView: [],
  PvpBuyView: [1006],
}

/** Somebody with some fights behind them. */
export function prepare(player: Player): void {
  dress(player)
  player.saved.goods[3] = 200_000
  player.saved.goods[1006] = 9
  player.saved.level = 40
  const { world } = player
  for (let i = 0; i < 6; i++) {
    world.answer(player, "arena.arena_info_c2s", {})
    world.answer(player, "arena.arena_combat_c2s", { eid: player.data("arena").offered[i % 4]! })
  }
}
