/*
 * Gathers the dungeon's view classes under one resource path. The shorthand makes each class name
 * its key, and screenOf returns such names, so a renamed class must be renamed there as well.
 */
import { enterViews } from "../../../ui/view/enterViews"
import { BattleSimulateView } from "./BattleSimulateView"
import { DungeonDefeatView } from "./DungeonDefeatView"
import { DungeonInfoView } from "./DungeonInfoView"
import { DungeonMainView } from "./DungeonMainView"
import { MountDungeonRewardView } from "./MountDungeonRewardView"
import { WorldBossRankRewardView } from "./WorldBossRankRewardView"
import { WorldBossView } from "./WorldBossView"

export default enterViews("ui/module/dungeon", {
  DungeonMainView,
  DungeonInfoView,
  DungeonDefeatView,
  MountDungeonRewardView,
  WorldBossView,
  WorldBossRankRewardView,
  BattleSimulateView,
})
