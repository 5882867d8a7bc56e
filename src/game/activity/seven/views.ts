/*
 * Enters the views of the seven-day event, except for the slingshot attempt, which has its own
 * list. Three of them are shared views that get just what is particular to this slingshot: its
 * game, the view to close, and its bullets.
 */
import { enterViews } from "../../../ui/view/enterViews"
import { ChapterBoardView } from "../common/chapters/ChapterBoardView"
import { GameResultView } from "../common/chapters/GameResultView"
import { type BulletSwitch, BulletSwitchView } from "../common/slingshot/BulletSwitchView"
import { ActivitySevenBossRewardView } from "./ActivitySevenBossRewardView"
import { ActivitySevenBossView } from "./ActivitySevenBossView"
import { ActivitySevenShotGuideView } from "./ActivitySevenShotGuideView"
import { ActivitySevenTaskView } from "./ActivitySevenTaskView"
import { ActivitySevenView } from "./ActivitySevenView"
import { ActivitySevenView2 } from "./ActivitySevenView2"
import { slingshot } from "./games"
import { ActivitySevenEventDefine } from "./SevenDefine"

class ActivitySevenGameMainView extends ChapterBoardView {
  override readonly game = slingshot
}

class ActivitySevenGameResultView extends GameResultView {
  /**
   * Leaving the result also ends the attempt that lies beneath it.
   */
  override goBack(): void {
    uiMgr.close("ActivitySevenShotView")
  }
}

/**
 * A chosen bullet reaches the attempt through the `changed` event, on which
 * `ActivitySevenShotView` loads it. `bullets` is a function, so the table is read when the list is
 * needed.
 */
class ActivitySevenShotSwitchView extends BulletSwitchView {
  override readonly rules: BulletSwitch = {
    bullets: () => configSeven_trial_bullet.rows,
    changed: ActivitySevenEventDefine.OnSevenShotSwitch,
  }
}

export default enterViews("ui/module/activity", {
  ActivitySevenView,
  ActivitySevenView2,
  ActivitySevenTaskView,
  ActivitySevenBossView,
  ActivitySevenBossRewardView,
  ActivitySevenShotGuideView,
  ActivitySevenGameMainView,
  ActivitySevenGameResultView,
  ActivitySevenShotSwitchView,
})
