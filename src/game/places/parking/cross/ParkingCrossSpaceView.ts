import { ParkingListName } from "../../../../config/contract/parking"
import { FloorRow } from "../find/ParkRow"
import { SpacePage } from "../find/SpacePage"

/** The floors of the cross-server car park. The list is empty, because no message of the protocol fills it. */
export class ParkingCrossSpaceView extends SpacePage<FloorRow> {
  protected override readonly list = ParkingListName.publicSpaceList
  protected override readonly row = FloorRow

  override onInit(): void {
    super.onInit()
    this.onClick("buttons/btnRank", () => uiMgr.openView("ParkingCrossRankView"))
    this.onClick("buttons/btnReward", () => uiMgr.openView("ParkingCrossRewardView"))
  }

  /** The search returns only car parks of this server, which are not listed here. */
  protected override show(): void {
    this.rows.datas = []
    this.need("nodeEmpty").active = true
  }
}
