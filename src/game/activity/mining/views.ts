import { enterViews } from "../../../ui/view/enterViews"
import { eventPass } from "../common/eventPass"
import { ActivityType } from "../framework/ActivityDefine"
import { ActivityMiningGameView } from "./ActivityMiningGameView"
import { ActivityMiningGuideView } from "./ActivityMiningGuideView"
import { ActivityMiningView } from "./ActivityMiningView"

export default enterViews("ui/module/mining", {
  ActivityMiningView,
  ActivityMiningGameView,
  ActivityMiningGuideView,
  ActivityMiningPassView: eventPass({ type: ActivityType.Mining }),
})
