import { enterViews } from "../../../ui/view/enterViews"
import { eventPass } from "../common/eventPass"
import { ActivityType } from "../framework/ActivityDefine"
import { MINING_PASS } from "./ActivityMiningDefine"
import { ActivityMiningGameView } from "./ActivityMiningGameView"
import { ActivityMiningGuideView } from "./ActivityMiningGuideView"
import { ActivityMiningView } from "./ActivityMiningView"

const ROUNDS = 5

/** The round that was won to reach a level of the pass: "2-3". */
function roundOf(level: number): string {
  const won = level - 2
  return `${Math.floor(won / ROUNDS) + 1}-${(won % ROUNDS) + 1}`
}

export default enterViews("ui/module/mining", {
  ActivityMiningView,
  ActivityMiningGameView,
  ActivityMiningGuideView,
  ActivityMiningPassView: eventPass({
    type: ActivityType.Mining,
    id: MINING_PASS,
    roundOf,
    guide: () => uiMgr.openView("ActivityMiningGuideView"),
  }),
})
