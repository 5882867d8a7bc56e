import { startNow } from "../../../../world/activities"
import type { Player } from "../../../../world/Player"

export const samples = {
  ActivityRebateView: [],
  ActivityRebateTipsView: [69],
  ActivityPayRebateView: [],
  ActivityPayRebateTipsView: [200204],
  AccRechargeView: [],
  AccRechargeBaseView: [],
  AccRechargeTotalView: [],
  AccRechargeDayView: [],
  AccRechargeTotalView2: [],
  AccRechargeDayView2: [],
}

/** Somebody who has just bought something. */
export function prepare(player: Player): void {
  for (const type of [2, 3, 69, 2002, 2007, 2009]) startNow(player.world, type, 5)
}
