import { FloorRow } from "../find/ParkRow"
import { SpacePage } from "../find/SpacePage"
import { ParkingListName } from "../ParkingDefine"

/** The yard between the realms, floor by floor. No server tells of one yet. */
export class ParkingCrossSpaceView extends SpacePage<FloorRow> {
  protected override readonly list = ParkingListName.publicSpaceList
  protected override readonly row = FloorRow

  override onInit(): void {
    super.onInit()
    this.onClick("buttons/btnRank", () => uiMgr.openView("ParkingCrossRankView"))
    this.onClick("buttons/btnReward", () => uiMgr.openView("ParkingCrossRewardView"))
  }

  /** What the search finds are yards of this realm. */
  protected override show(): void {
    this.rows.datas = []
    this.need("nodeEmpty").active = true
  }
}
