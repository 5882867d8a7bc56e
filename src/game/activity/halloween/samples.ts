import { startNow } from "../../../../world/activities"
import type { Player } from "../../../../world/Player"

export const samples = {
  ActivityHalloweenView: [],
  ActivityHalloweenPopView: [],
  ActivityHalloweenTaskView: [54],
  ActivityHalloweenPassView: [],
  ActivityHalloweenTurnView: [],
  ActivityHalloweenTurnPreView: [53],
  ActivityHalloweenTurnTipsView: [],
  ActivityHalloweenGiftView: [],
  ActivityHalloweenStoreView: [],
  ActivityHalloweenGameMainView: [],
  ActivityHalloweenGamePlayView: [2],
  ActivityHalloweenGameResultView: [{ result: 1, step: 12, star: 3 }],
}

/** The fourth day, with two chapters won. */
export function prepare(player: Player): void {
  startNow(player.world, 49, 11)
  Object.assign(player.saved.goods, { 1058: 24, 1059: 640, 1060: 8 })
  player.world.command(player, "beads 4")
}
