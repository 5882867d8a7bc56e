import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { enterViews } from "../../../ui/view/enterViews"
import { PagedGuideView, pagesOf } from "../../shared/guide/PagedGuideView"
import { chapterBoard } from "../common/chapters/chapterBoard"
import { gameResult } from "../common/chapters/gameResult"
import { bulletSwitch } from "../common/slingshot/bulletSwitch"
import { leaveSlingshot, slingshot } from "./games"
import { ActivitySevenEventDefine } from "./SevenDefine"

class ActivitySevenShotGuideView extends PagedGuideView {
  protected readonly atlas = "icon_seven_shot_guide"
  protected pages = () => pagesOf(ConfigGlobal.seven_trial_guidance)
}

export default enterViews("ui/module/activity", {
  ActivitySevenShotGuideView,
  ActivitySevenGameMainView: chapterBoard(slingshot),
  ActivitySevenGameResultView: gameResult(leaveSlingshot),
  ActivitySevenShotSwitchView: bulletSwitch({
    bullets: () => configSeven_trial_bullet.getDatas() ?? [],
    told: ActivitySevenEventDefine.OnSevenShotSwitch,
  }),
})
