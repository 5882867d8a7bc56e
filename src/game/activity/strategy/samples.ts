import { openEdition, startNow } from "../../../../world/activities"
import type { Player } from "../../../../world/Player"
import { ActivityType } from "../../../config/contract/activities"
import { IDEA, LAUREL } from "./StrategyDefine"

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
  ActivityStrategyEquipAttrView: [1],
  ActivityStrategyEquipTipsView: () => [uiMgr.getOpenView("MainView")!.need("subRoots/taskRoot"), 1, 50, 51, 0],
  ActivityStrategySkillMainView: [],
  ActivityStrategySkillInfoView: () => [ISN("ActivityStrategyDataCache").getSortAllSkillList()[0]],
  ActivityStrategyPetMainView: [],
  ActivityStrategyPetInfoView: () => [ISN("ActivityStrategyDataCache").getSortAllPetList()[0]],
  // Runs in the client under test, where this file's imports are missing.
  ActivityStrategyConfirmView: () => [{ desc1: GetLanguage(999000607), goodsId: 1038, num: 60, cb() {} }],
}

/** Starts the third day of the event, with the chapters of the first two won. */
export function prepare(player: Player): void {
  const { world } = player
  if (!openEdition(world, ActivityType.Strategy)) startNow(world, ActivityType.Strategy, 7)
  const { skillLine, petLine } = player.edition("strategy", ActivityType.Strategy)
  world.command(player, "plans 3")
  skillLine.layouts[1] = { 2: 1001, 3: 1003 }
  petLine.layouts[1] = { 1: 2101 }
}
