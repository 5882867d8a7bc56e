import { BaseTabView } from "../../../../ui/view/BaseTabView"
import { PanelTabType } from "../../../../ui/view/PanelTabType"

const { Parking_FriendSpace, Parking_SearchSpace, Parking_PublicSpace } = PanelTabType

/** Where else to go: friends, neighbours, the public yard. It lies over the yard that is shown. */
export class ParkingSpaceView extends BaseTabView {
  override tabTypes = [Parking_FriendSpace, Parking_SearchSpace, Parking_PublicSpace]

  override onAfterOpen(): void {
    audioMgr.playSound("common_jiemian")
    this.openType = Parking_FriendSpace
    super.onAfterOpen()
  }
}
