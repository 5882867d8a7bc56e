import type { After } from "../../../../tools/samples"
import { startIfClosed } from "../../../../world/activities"
import type { Player } from "../../../../world/Player"
import { ActivityType } from "../../../config/contract/activities"
import { IDEA, LAUREL } from "../../../config/contract/eventGoods"

export const samples = {
  ActivityStrategyView: [],
  ActivityStrategyPopView: [],
  ActivityStrategyDungeonView: [],
  ActivityStrategyMilestoneView: [],
  ActivityStrategyTimeRewardView: [],
  ActivityStrategyPayView: [],
  ActivityStrategyRewardView: [
    {
      reward_list: [
        { gtid: 2, num: 25 },
        { gtid: IDEA, num: 24 },
        { gtid: LAUREL, num: 10 },
      ],
    },
  ],
  ActivityStrategyRoleInfoView: [],
  ActivityStrategyRoleAttrDetailView: [],
  ActivityStrategyRoleJobView: [],
  ActivityStrategyEquipDetailView: [1],
  /** With other attributes chosen than the piece has. */
  ActivityStrategyEquipAttrView: (after: After) => {
    after("ActivityStrategyEquipAttrView", view => {
      for (const [slot, id] of [70, 74].entries()) view.choose(slot, configEquipment_attr.getDataByKey(id)!)
    })
    return [1]
  },
  /** Opens above its button, which is on another view. */
  ActivityStrategyEquipTipsView: (after: After) => {
    after("ActivityStrategyEquipAttrView", view => {
      const open = () =>
        uiMgr.openView("ActivityStrategyEquipTipsView", view.need("root/extras/extra1/btnTarget"), 1, 72, 71, 1)
      // The window first drops to its place.
      if ("document" in globalThis) view.after(0.5, open)
      else open()
    })
    uiMgr.openView("ActivityStrategyEquipAttrView", 1)
  },
  ActivityStrategySkillMainView: [],
  ActivityStrategySkillInfoView: () => [ISN("ActivityStrategyDataCache").getSortAllSkillList()[0]],
  ActivityStrategyPetMainView: [],
  ActivityStrategyPetInfoView: () => [ISN("ActivityStrategyDataCache").getSortAllPetList()[0]],
  /** Asks whether to unlock the skill with the longest description. */
  ActivityStrategyConfirmView: (after: After) => {
    after("ActivityStrategySkillMainView", view => view.openOrUnlock(1045))
    uiMgr.openView("ActivityStrategySkillMainView")
  },
}

/** Starts the fourth day of the event, with the chapters of the first three won. */
export function prepare(player: Player): void {
  const { world } = player
  startIfClosed(world, ActivityType.Strategy, 7)
  const strategist = player.edition("strategy", ActivityType.Strategy)
  const { skillLine, petLine } = strategist
  world.command(player, "plans 4")
  strategist.step = 4
  skillLine.layouts[1] = { 2: 1001, 3: 1003 }
  petLine.layouts[1] = { 1: 2101 }
}
