import type { Player } from "../../../../world/Player"
import { update } from "../../../base/update"

export const samples: Record<string, unknown[]> = { TaskAchievementView: [1] }

/** A hero in the middle of the day: two daily tasks are done, and the reward of the first is claimed. */
export function prepare(player: Player): void {
  const { saved, world } = player
  saved.goods[3] = 1_000_000
  saved.day = world.day()
  update(player.data("task"), { daily: [1, 4], boxes: [1], seconds: 1200 })
}
