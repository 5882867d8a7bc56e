import type { Player } from "../../../../world/Player"

export const samples = {
  RoleView: [],
  // A page of the hero's view.
  RoleJobView: () => void ISN("MainViewModel").TryJumpToMainViewPanel(1, 11),
  JobTreeView: [],
  JobSelectView: [],
  JobSelectView_4: [],
  JobSelectView_2: [1121],
  JobSelectView_3: [],
  JobUpgradeView: [1121, 1002],
  JobEffectView: [1002, 0, 1121, 3],
  JobSkillTipsView: () => [GetLanguage(400204), uiMgr.getView("MainView")!.node],
}

/** A hero after one job transfer, with the level for the next one. */
export function prepare(player: Player): void {
  player.saved.goods[3] = 1_000_000
  player.saved.goods[1022] = 1
  Object.assign(player.data("role"), { job: 1002, style: 1002, jobTimes: 1 })
}
