import type { ParkingListName } from "../../../../config/contract/parking"
import type { ListItem } from "../../../../ui/list/ListItem"
import type { UIList } from "../../../../ui/list/UIList"
import { BaseSubView } from "../../../../ui/view/BaseSubView"
import { ParkingEventDefine } from "../ParkingDefine"

/** A page with a list of car parks, which it requests at each opening. */
export abstract class SpacePage<Row extends ListItem = ListItem> extends BaseSubView {
  protected abstract readonly list: ParkingListName
  protected abstract readonly row: new () => Row
  protected rows!: UIList<Row>

  protected abstract show(): void

  override onInit(): void {
    this.rows = this.addList("scroll", this.row)
  }

  override registerUpdateHandler(): void {
    this.addEvent(ParkingEventDefine.PARKING_SPACE_UPDATE, () => this.show())
  }

  override onAfterOpen(): void {
    this.search()
  }

  protected search(): void {
    ISN("ParkingControl").reqParkSearch(this.list, "")
  }
}
