import { enterViews } from "../../../ui/view/enterViews"
import { chapterBoard } from "../common/chapters/chapterBoard"
import { gameResult } from "../common/chapters/gameResult"
import { bulletSwitch } from "../common/slingshot/bulletSwitch"
import { ActivitySevenBossRewardView } from "./ActivitySevenBossRewardView"
import { ActivitySevenBossView } from "./ActivitySevenBossView"
import { ActivitySevenShotGuideView } from "./ActivitySevenShotGuideView"
import { ActivitySevenTaskView } from "./ActivitySevenTaskView"
import { ActivitySevenView } from "./ActivitySevenView"
import { ActivitySevenView2 } from "./ActivitySevenView2"
import { leaveSlingshot, slingshot } from "./games"
import { ActivitySevenEventDefine } from "./SevenDefine"

export default enterViews("ui/module/activity", {
  ActivitySevenView,
  ActivitySevenView2,
  ActivitySevenTaskView,
  ActivitySevenBossView,
  ActivitySevenBossRewardView,
  ActivitySevenShotGuideView,
  ActivitySevenGameMainView: chapterBoard(slingshot),
  ActivitySevenGameResultView: gameResult(leaveSlingshot),
  ActivitySevenShotSwitchView: bulletSwitch({
    bullets: () => configSeven_trial_bullet.getDatas() ?? [],
    told: ActivitySevenEventDefine.OnSevenShotSwitch,
  }),
})
