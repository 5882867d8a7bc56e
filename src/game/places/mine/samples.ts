import type { Player } from "../../../../world/Player"
import { update } from "../../../base/update"

export const samples: Record<string, unknown[]> = { MineView: [] }

/** Gives the player tools, and a mine with a first tunnel. */
export function prepare(player: Player): void {
  const { saved, world } = player
  update(saved.goods, { 1007: 1240, 4001: 60, 4002: 4, 4003: 3 })
  world.answer(player, "home.home_mine_info_c2s", {})
  for (let i = 0; i < 12; i++) world.answer(player, "home.home_mine_auto_use_goods_c2s", { type: 0 })
}
