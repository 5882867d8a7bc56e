import { RoleRedPointSystemEnum } from "../../../../config/contract/character"
import { PanelTabType } from "../../../../ui/view/PanelTabType"
import { countLogReds } from "../../../shared/logs/countLogReds"
import { LogView } from "../../../shared/logs/LogView"
import type { OtherFarmInfo } from "../PlantDefine"

const tabs = [PanelTabType.Plant_DetailLog, PanelTabType.Plant_BattleLog]

/** The farm log, with a tab for events and a tab for fights against thieves. */
export class PlantLogView extends LogView {
  /** `tab` is ignored: the first tab opens. `farm` is the farm below this view. It reopens after a replay. */
  declare openArgs: [tab: number, farm?: OtherFarmInfo | number]
  override tabTypes = [...tabs]
}

countLogReds("PlantLogView", RoleRedPointSystemEnum.System_Farm, tabs)
