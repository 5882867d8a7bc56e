/*
 * Defines the window with the two log pages and, as soon as the module loads, registers the same
 * tabs for counting red dots.
 */
import { RoleRedPointSystemEnum } from "../../../../config/contract/character"
import { PanelTabType } from "../../../../ui/view/PanelTabType"
import { countLogReds } from "../../../shared/logs/countLogReds"
import { LogView } from "../../../shared/logs/LogView"

const { Parking_DetailLog, Parking_BattleLog } = PanelTabType
const tabs = [Parking_DetailLog, Parking_BattleLog]

/** The tabs with the log and the fight reports. */
export class ParkingLogView extends LogView {
  /**
   * A copy, so that a change to the view's tabs can't alter the array that the count below
   * receives.
   */
  override tabTypes = [...tabs]
}

countLogReds("ParkingLogView", RoleRedPointSystemEnum.System_Parking, tabs)
