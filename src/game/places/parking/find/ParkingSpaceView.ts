import { BaseTabView } from "../../../../ui/view/BaseTabView"
import { PanelTabType } from "../../../../ui/view/PanelTabType"

const { Parking_FriendSpace, Parking_SearchSpace, Parking_PublicSpace } = PanelTabType

/** The panel in which players choose another car park: of friends, offered ones, or the public one. */
export class ParkingSpaceView extends BaseTabView {
  override tabTypes = [Parking_FriendSpace, Parking_SearchSpace, Parking_PublicSpace]

  override onAfterOpen(): void {
    audioMgr.playSound("common_jiemian")
    this.openType = Parking_FriendSpace
    super.onAfterOpen()
  }
}
