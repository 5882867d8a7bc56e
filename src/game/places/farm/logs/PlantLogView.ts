import { PanelTabType } from "../../../../ui/view/PanelTabType"
import { RoleRedPointSystemEnum } from "../../../hero/role/RoleDefine"
import { LogView } from "../../../shared/logs/LogView"
import type { OtherFarmInfo } from "../PlantDefine"

const { Plant_DetailLog, Plant_BattleLog } = PanelTabType

/** What has happened on the player's farm, and which thieves were fought. */
export class PlantLogView extends LogView {
  /** The farm that shows below, for fights that are seen again. */
  declare openArgs: [tab: number, farm?: OtherFarmInfo | number]
  override tabTypes = [Plant_DetailLog, Plant_BattleLog]
  protected override readonly system = RoleRedPointSystemEnum.System_Farm
}
