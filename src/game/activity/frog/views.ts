import { enterViews } from "../../../ui/view/enterViews"
import { ActivityFlappyFrogGameResultView } from "./ActivityFlappyFrogGameResultView"
import { ActivityFlappyFrogGameView } from "./ActivityFlappyFrogGameView"
import { ActivityFlappyFrogView } from "./ActivityFlappyFrogView"
import { ActivityFrogGameGuideView } from "./ActivityFrogGameGuideView"

export default enterViews("ui/module/frog", {
  ActivityFrogGameGuideView,
  ActivityFlappyFrogView,
  ActivityFlappyFrogGameView,
  ActivityFlappyFrogGameResultView,
})
