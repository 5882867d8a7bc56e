/*
 * Supplies opening arguments for the mount views and a player whose state gives them something to
 * show.
 */
import type { Player } from "../../../../world/Player"
import { update } from "../../../base/update"

export const samples = {
  HorseView: [81],
  // The pages are tabs of `HorseView`, so they are reached by opening that window with the number
  // of a tab.
  HorseUpgradeView: () => void uiMgr.openView("HorseView", 81),
  HorseEnableView: () => void uiMgr.openView("HorseView", 83),
  HorseSkinView: () => void uiMgr.openView("HorseView", 82),
  HorseGetView: [103],
  HorseUpgradeInfoView: [101, 3],
  UpgradeResultView: [],
  EnableResultView: [{ is_succ: 0, talent_id: 1, talent_lev: 4 }],
}

/** Gives the player mounts, talents and goods. */
export function prepare(player: Player): void {
  const { saved } = player
  saved.goods[3] = 30_000_000
  saved.level = 60
  update(saved.goods, { 1: 125_000, 1008: 160, 1025: 40, 27101: 3, 27102: 1 })
  // The talents add up to 8, which selects the price, and the ridden mount 3 leads the upgrade
  // page to tier 3.
  update(player.data("mount"), {
    use: 3,
    exp: 1130,
    skins: { 101: 3, 103: 7 },
    skill: 101,
    talents: { 1: 4, 2: 3, 3: 1 },
  })
}
