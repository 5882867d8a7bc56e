import { enterViews } from "../../../ui/view/enterViews"
import { ActivityFlappyFrogGameResultView } from "./ActivityFlappyFrogGameResultView"
import { ActivityFlappyFrogGameView } from "./ActivityFlappyFrogGameView"
import { ActivityFlappyFrogView } from "./ActivityFlappyFrogView"
import { ActivityFrogGameConfirmView } from "./ActivityFrogGameConfirmView"
import { ActivityFrogGameGuideView } from "./ActivityFrogGameGuideView"
import { ActivityFrogGameHammerView } from "./ActivityFrogGameHammerView"
import { ActivityFrogGameMainView } from "./ActivityFrogGameMainView"
import { ActivityFrogGameMaskView } from "./ActivityFrogGameMaskView"
import { ActivityFrogGameResultView } from "./ActivityFrogGameResultView"
import { ActivityFrogGameView } from "./ActivityFrogGameView"

export default enterViews("ui/module/frog", {
  ActivityFrogGameGuideView,
  ActivityFrogGameConfirmView,
  ActivityFrogGameHammerView,
  ActivityFrogGameMainView,
  ActivityFrogGameMaskView,
  ActivityFrogGameResultView,
  ActivityFrogGameView,
  ActivityFlappyFrogView,
  ActivityFlappyFrogGameView,
  ActivityFlappyFrogGameResultView,
})
