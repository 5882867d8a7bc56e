import { PlatformUtil } from "../../../core/util/PlatformUtil"
import { BaseView } from "../../../ui/view/BaseView"
import { AutumnShotEvent } from "../../activity/autumn/AutumnDefine"

const OPEN_SOUND = "common_jiemian"
const SLINGSHOT = 2

/** The platform's friend ranking of the slingshot game. It opens once the player's own progress is stored. */
export class RankActView extends BaseView {
  override onInit(): void {
    this.closesOn("content/btnClose")
  }

  override registerUpdateHandler(): void {
    this.addEvent(AutumnShotEvent.OnAutumnShotInfoBack, () => PlatformUtil.openFriendRank(SLINGSHOT))
  }

  override onAfterOpen(): void {
    audioMgr.playSound(OPEN_SOUND)
    netManager.send("act.act_autumn_angry_bird_info_c2s", {})
  }
}
