import type { Player } from "../../../../world/Player"
import { update } from "../../../base/update"

export const samples = {
  // A page of the hero's view.
  RoleJobView: () => void ISN("MainViewModel").TryJumpToMainViewPanel(1, 11),
  JobTreeView: [],
  JobSelectView: [],
  JobSelectView_4: [],
  JobSelectView_2: [1121],
  JobUpgradeView: [1121, 1002],
  JobEffectView: [1002, 0, 1121, 1],
  // Below a skill of the hero's job.
  JobSkillTipsView: () => {
    const [, skill] = configJobs.getDataByKey(1002)!.passive_skill[1]!
    const { desc, desc_parm } = configSkill_level.getDataByKeys("id", skill[0], "level", skill[1])!
    const values = [...desc_parm]
    const text = desc.replace(/%s/g, () => String(values.shift()))
    ISN("MainViewModel").TryJumpToMainViewPanel(1, 11)
    // The place of the second passive skill, which keeps its distance from the screen's upper edge.
    return [text, { toWorld: () => ({ x: -141, y: uiMgr.getView("MainView")!.node.height / 2 - 767 }) }]
  },
}

/** A hero after one job transfer, with the level for the next one. */
export function prepare(player: Player): void {
  player.saved.goods[3] = 1_000_000
  player.saved.goods[1022] = 1
  update(player.data("role"), { job: 1002, style: 1002, jobTimes: 1 })
}
