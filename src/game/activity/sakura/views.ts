import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { enterViews } from "../../../ui/view/enterViews"
import { PagedGuideView, pagesOf } from "../../shared/guide/PagedGuideView"
import { ActivitySakuraGameConfirmView } from "./ActivitySakuraGameConfirmView"
import { ActivitySakuraGameMainView } from "./ActivitySakuraGameMainView"
import { ActivitySakuraGameResultView } from "./ActivitySakuraGameResultView"
import { ActivitySakuraGameView } from "./ActivitySakuraGameView"

class ActivitySakuraGameGuideView extends PagedGuideView {
  protected readonly atlas = "icon_sakura_guide"
  protected pages = () => pagesOf(ConfigGlobal.yinghua_lightshow_guidance)
}

export default enterViews("ui/module/activitySakura", {
  ActivitySakuraGameMainView,
  ActivitySakuraGameView,
  ActivitySakuraGameConfirmView,
  ActivitySakuraGameGuideView,
  ActivitySakuraGameResultView,
})
