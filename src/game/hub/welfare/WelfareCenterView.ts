import { TimeUtil } from "../../../core/util/TimeUtil"
import { BaseTabView } from "../../../ui/view/BaseTabView"
import { PanelTabType } from "../../../ui/view/PanelTabType"
import { WelfareEvent } from "./WelfareDefine"

const { Welfare_Share, Welfare_Bind, Welfare_VIP, Welfare_Jump } = PanelTabType
/** The feedback form is available from 26 April 2024. */
const FEEDBACK_START = 1714060800
/** The feedback form is available until 5 May 2024. */
const FEEDBACK_END = 1714838400

/** The welfare centre: rewards for activities outside the game. */
export class WelfareCenterView extends BaseTabView {
  override tabTypes = currentTabs()

  override onInit(): void {
    super.onInit()
    this.onClick("btnClose", () => {
      uiMgr.close("MenuView")
      this.close()
    })
  }

  override registerUpdateHandler(): void {
    this.addEvent(WelfareEvent.WELFARE_VIP_UPDATE, () => {
      // The tab buttons only change when the window is created again.
      this.tabTypes = currentTabs()
    })
  }
}

function currentTabs(): PanelTabType[] {
  const now = TimeUtil.serverTime
  return [
    Welfare_Share,
    Welfare_Bind,
    ...(isVipServiceOpen() ? [Welfare_VIP] : []),
    ...(now >= FEEDBACK_START && now <= FEEDBACK_END ? [Welfare_Jump] : []),
  ]
}

/** Whether the VIP customer service is open. */
function isVipServiceOpen(): boolean {
  return ISN("ChatDataCache").GetGmOpenInfo().is_open !== 0
}
