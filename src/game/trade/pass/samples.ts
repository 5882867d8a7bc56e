/*
 * Gives sample arguments for three views of passes and a player whose pass 1 is under way.
 */
import type { Player } from "../../../../world/Player"
import { prepare as dress } from "../../hero/equip/samples"

/**
 * The arguments are the pass and, for the buying views, whether it is the second paid track.
 */
export const samples = {
  BattlePassView: [1],
  BuyBPView: [1, true],
  BattlePassBuyView: [1, true],
}

export function prepare(player: Player): void {
  dress(player)
  player.saved.goods[999] = 2500
  player.data("task").seconds = 0
  player.data("pass")[1] = {
    season: 0,
    experience: 640,
    boxes: 0,
    milestones: [],
    tasks: { 2: { before: -200 }, 3: { before: 0, isPaid: true } },
    bought: [1, 2],
    claimed: { 1: [1, 2, 3], 2: [1, 2], 4: [] },
  }
}
