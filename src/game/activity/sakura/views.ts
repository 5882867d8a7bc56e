import { enterViews } from "../../../ui/view/enterViews"
import { ActivitySakuraGameConfirmView } from "./ActivitySakuraGameConfirmView"
import { ActivitySakuraGameGuideView } from "./ActivitySakuraGameGuideView"
import { ActivitySakuraGameMainView } from "./ActivitySakuraGameMainView"
import { ActivitySakuraGameResultView } from "./ActivitySakuraGameResultView"
import { ActivitySakuraGameView } from "./ActivitySakuraGameView"

export default enterViews("ui/module/activitySakura", {
  ActivitySakuraGameMainView,
  ActivitySakuraGameView,
  ActivitySakuraGameConfirmView,
  ActivitySakuraGameGuideView,
  ActivitySakuraGameResultView,
})
