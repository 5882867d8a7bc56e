import { PanelTabType } from "../../../../ui/view/PanelTabType"
import { RoleRedPointSystemEnum } from "../../../hero/role/RoleDefine"
import { countLogReds, LogView } from "../../../shared/logs/LogView"

const { Parking_DetailLog, Parking_BattleLog } = PanelTabType
const tabs = [Parking_DetailLog, Parking_BattleLog]

/** What has happened to the player's mounts and yard, and who has fought for them. */
export class ParkingLogView extends LogView {
  override tabTypes = [...tabs]
}

countLogReds("ParkingLogView", RoleRedPointSystemEnum.System_Parking, tabs)
