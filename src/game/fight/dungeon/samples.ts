/*
 * Holds sample opening arguments for the dungeon views, and prepares a player's data for them. An
 * array is the argument list of a view, which is why the rewards sit in a second array, and a
 * function opens its panel itself.
 */
import type { Player } from "../../../../world/Player"
import { ChapterType } from "../../../battle/enums"

export const samples = {
  DungeonMainView: () => void ISN("MainViewModel").TryJumpToMainViewPanel(3),
  DungeonInfoView: [ChapterType.Coin],
  DungeonDefeatView: [],
  MountDungeonRewardView: [
    [
      { gtid: 1, num: 5000, type: 0 },
      { gtid: 1001, num: 12, type: 0 },
      { gtid: 2, num: 40, type: 0 },
    ],
  ],
  WorldBossView: [],
  WorldBossRankRewardView: [2],
  BattleSimulateView: [],
}

/** Unlocks all dungeons. */
export function prepare(player: Player): void {
  player.saved.goods[3] = 2_000_000
  player.data("dungeon").records[ChapterType.Coin] = { best: 3, next: 4, resets: 0, capFrom: 0 }
}
