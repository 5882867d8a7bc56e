import { BaseTabView } from "../../../../ui/view/BaseTabView"
import { PanelTabType } from "../../../../ui/view/PanelTabType"

const { Slave_Search, Slave_Friend, Slave_Ranking } = PanelTabType

/** Whom the player might catch: anybody, friends, or the best at it. */
export class SlaveFindView extends BaseTabView {
  override tabTypes = [Slave_Search, Slave_Friend, Slave_Ranking]
}
