import { TimeUtil } from "../../../core/util/TimeUtil"
import { BaseTabView } from "../../../ui/view/BaseTabView"
import { PanelTabType } from "../../../ui/view/PanelTabType"
import { WelfareEvent } from "./WelfareDefine"

const { Welfare_Share, Welfare_Bind, Welfare_VIP, Welfare_Jump } = PanelTabType
/** Players were asked for their thoughts from 26 April to 5 May 2024. */
const [ASKED_FROM, ASKED_TO] = [1714060800, 1714838400]

/** Rewards for what players do outside the game. */
export class WelfareCenterView extends BaseTabView {
  override tabTypes = tabsOfToday()

  override onInit(): void {
    super.onInit()
    this.onClick("btnClose", () => {
      uiMgr.close("MenuView")
      this.close()
    })
  }

  override registerUpdateHandler(): void {
    this.addEvent(WelfareEvent.WELFARE_VIP_UPDATE, () => {
      // The strip stays as it was made until the window is made anew.
      this.tabTypes = tabsOfToday()
    })
  }
}

function tabsOfToday(): PanelTabType[] {
  const now = TimeUtil.serverTime
  return [
    Welfare_Share,
    Welfare_Bind,
    ...(hasDesk() ? [Welfare_VIP] : []),
    ...(now >= ASKED_FROM && now <= ASKED_TO ? [Welfare_Jump] : []),
  ]
}

/** The desk for the best customers is open. */
function hasDesk(): boolean {
  return ISN("ChatDataCache").GetGmOpenInfo().is_open !== 0
}
