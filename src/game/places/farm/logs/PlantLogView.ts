import { PanelTabType } from "../../../../ui/view/PanelTabType"
import { RoleRedPointSystemEnum } from "../../../hero/role/RoleDefine"
import { countLogReds, LogView } from "../../../shared/logs/LogView"
import type { OtherFarmInfo } from "../PlantDefine"

const { Plant_DetailLog, Plant_BattleLog } = PanelTabType
const tabs = [Plant_DetailLog, Plant_BattleLog]

/** The farm log, with a tab for events and a tab for fights against thieves. */
export class PlantLogView extends LogView {
  /** `farm` is the farm below this view. It reopens after a replay. */
  declare openArgs: [tab: number, farm?: OtherFarmInfo | number]
  override tabTypes = [...tabs]

  override onAfterOpen(): void {
    this.openType = tabs[this.openArgs[0]] ?? Plant_DetailLog
    super.onAfterOpen()
  }
}

countLogReds("PlantLogView", RoleRedPointSystemEnum.System_Farm, tabs)
