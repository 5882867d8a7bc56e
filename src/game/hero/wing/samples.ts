/*
 * Supplies sample arguments for opening the wing views, and a player whose saved data gives them
 * something to show.
 */
import type { Player } from "../../../../world/Player"
import { update } from "../../../base/update"

export const samples = {
  WingView: [],
  // The three pages are opened through their window with a tab number; `void` keeps the function
  // from returning a value.
  WingUpgradeView: () => void uiMgr.openView("WingView", 151),
  WingTalentView: () => void uiMgr.openView("WingView", 152),
  WingSkinView: () => void uiMgr.openView("WingView", 153),
  WingTalentUpgradeView: [1002],
  WingUpgradeInfoView: [70101, 3],
  WingBookView: [],
  WingGetView: [70102],
  WingDungeonView: [1],
  // A function, so the record is read when the sample is used and not while the module loads.
  WingDungeonBossView: () => [chapterDataCache.getDungeonInfoByID(28)],
  WingDungeonAttrView: () => [chapterDataCache.getDungeonInfoByID(28)],
  WingDungeonFastView: () => [chapterDataCache.getDungeonInfoByID(28), 16],
  WingDungeonTipsView: [],
}

/** A hero with feathers, wings and talents, and half of a trial. */
export function prepare(player: Player): void {
  const { saved } = player
  saved.goods[3] = 30_000_000
  saved.level = 90
  update(saved.goods, { 1: 125_000, 1084: 160, 1085: 24, 10701: 3, 10703: 1 })
  update(player.data("wing"), {
    use: 70001,
    feathers: { 1001: 1250, 1002: 850, 1003: 980 },
    skins: { 70101: 3, 70102: 7 },
    skill: 70102,
    talents: { 1001: 5, 1002: 3, 1003: 1 },
  })
  // Uses the same id, 28, as the dungeon samples above.
  player.data("dungeon").records[28] = { best: 16, next: 9, resets: 0, capFrom: 16 }
}
