/*
 * Shows the friends' car parks from the shared `null_space` field, which the other pages read too,
 * and a hint when there are none.
 */
import { ParkingListName } from "../../../../config/contract/parking"
import { ParkRow } from "./ParkRow"
import { SpacePage } from "./SpacePage"

/** The car parks of friends. */
export class ParkingFriendSpaceView extends SpacePage<ParkRow> {
  protected override readonly list = ParkingListName.friendSpaceList
  protected override readonly row = ParkRow

  protected override show(): void {
    const parks = ISN("ParkingDataCache").null_space
    this.rows.datas = parks
    this.need("nodeEmpty").active = !parks.length
  }
}
