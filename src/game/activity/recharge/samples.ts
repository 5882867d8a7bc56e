/*
 * Supplies sample arguments for opening the recharge views and puts a player's world into a state
 * in which they have something to show.
 */
import { startNow } from "../../../../world/activities"
import type { Player } from "../../../../world/Player"
import { ActivityType } from "../../../config/contract/activities"

/**
 * Each key is a view and each array its opening arguments: the chances need an activity type, the
 * box rewards a box id.
 */
export const samples = {
  ActivityRebateView: [],
  ActivityRebateTipsView: [ActivityType.LuckyCat],
  ActivityPayRebateView: [],
  ActivityPayRebateTipsView: [200204],
  AccRechargeView: [],
  AccRechargeBaseView: [],
  AccRechargeTotalView: [],
  AccRechargeDayView: [],
  AccRechargeTotalView2: [],
  AccRechargeDayView2: [],
}

export function prepare(player: Player): void {
  for (const type of [
    ActivityType.AccRechargeDaily,
    ActivityType.AccRechargeTotal,
    ActivityType.LuckyCat,
    ActivityType.PayRebate,
    ActivityType.AccRechargeTotal2,
    ActivityType.AccRechargeDay2,
  ])
    startNow(player.world, type, 5)
  // Five dollars, paid since the event began, have earned turns.
  player.edition("rebates", ActivityType.LuckyCat).before -= 500
}
