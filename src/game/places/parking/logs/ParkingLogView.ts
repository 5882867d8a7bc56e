import { PanelTabType } from "../../../../ui/view/PanelTabType"
import { RoleRedPointSystemEnum } from "../../../hero/role/RoleDefine"
import { LogView } from "../../../shared/logs/LogView"

const { Parking_DetailLog, Parking_BattleLog } = PanelTabType

/** What has happened to the player's mounts and in the own yard, and who has fought for them. */
export class ParkingLogView extends LogView {
  override tabTypes = [Parking_DetailLog, Parking_BattleLog]
  protected override readonly system = RoleRedPointSystemEnum.System_Parking
}
