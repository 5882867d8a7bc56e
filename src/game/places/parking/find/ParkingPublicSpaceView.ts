/*
 * Shows the public floors from the same cache field as the other pages, so it depends on this
 * page's request having filled it.
 */
import { ParkingListName } from "../../../../config/contract/parking"
import { FloorRow } from "./ParkRow"
import { SpacePage } from "./SpacePage"

/** The floors of the public car park. */
export class ParkingPublicSpaceView extends SpacePage<FloorRow> {
  protected override readonly list = ParkingListName.publicSpaceList
  protected override readonly row = FloorRow

  protected override show(): void {
    this.rows.datas = ISN("ParkingDataCache").null_space
  }
}
