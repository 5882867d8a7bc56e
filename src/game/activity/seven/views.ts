import { enterViews } from "../../../ui/view/enterViews"
import { chapterBoard } from "../common/chapters/chapterBoard"
import { gameResult } from "../common/chapters/gameResult"
import { bulletSwitch } from "../common/slingshot/bulletSwitch"
import { ActivitySevenShotGuideView } from "./ActivitySevenShotGuideView"
import { leaveSlingshot, slingshot } from "./games"
import { ActivitySevenEventDefine } from "./SevenDefine"

export default enterViews("ui/module/activity", {
  ActivitySevenShotGuideView,
  ActivitySevenGameMainView: chapterBoard(slingshot),
  ActivitySevenGameResultView: gameResult(leaveSlingshot),
  ActivitySevenShotSwitchView: bulletSwitch({
    bullets: () => configSeven_trial_bullet.getDatas() ?? [],
    told: ActivitySevenEventDefine.OnSevenShotSwitch,
  }),
})
