import { PanelTabType } from "../../../../ui/view/PanelTabType"
import { RoleRedPointSystemEnum } from "../../../hero/role/RoleDefine"
import { countLogReds, LogView } from "../../../shared/logs/LogView"
import type { OtherFarmInfo } from "../PlantDefine"

const { Plant_DetailLog, Plant_BattleLog } = PanelTabType
const tabs = [Plant_DetailLog, Plant_BattleLog]

/** What has happened on the player's farm, and which thieves were fought. */
export class PlantLogView extends LogView {
  /** The farm that shows below, for fights that are seen again. */
  declare openArgs: [tab: number, farm?: OtherFarmInfo | number]
  override tabTypes = [...tabs]

  override onAfterOpen(): void {
    this.openType = tabs[this.openArgs[0]] ?? Plant_DetailLog
    super.onAfterOpen()
  }
}

countLogReds("PlantLogView", RoleRedPointSystemEnum.System_Farm, tabs)
