import { BaseTabView } from "../../../../ui/view/BaseTabView"
import { PanelTabType } from "../../../../ui/view/PanelTabType"

const { Slave_Search, Slave_Friend, Slave_Ranking } = PanelTabType

/** The search for players to capture, with a tab for nearby players, for friends and for the rank list. */
export class SlaveFindView extends BaseTabView {
  override tabTypes = [Slave_Search, Slave_Friend, Slave_Ranking]
}
