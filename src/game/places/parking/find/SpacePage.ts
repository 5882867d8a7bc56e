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
  /** The rows of the last reply. After opening, they are shown until the next reply arrives. */
  #lastRows: UIList<Row>["datas"] = null

  protected abstract show(): void

  override onInit(): void {
    this.rows = this.addList("scroll", this.row)
  }

  override registerUpdateHandler(): void {
    this.addEvent(ParkingEventDefine.PARKING_SPACE_UPDATE, () => {
      this.show()
      // A reply doesn't name its list. While this page's request is pending, the reply belongs to another page.
      if (!netManager.isPending("car_park.car_park_search_c2s", { type: this.list, park_name: "" }))
        this.#lastRows = this.rows.datas
    })
  }

  override onAfterOpen(): void {
    this.rows.datas = this.#lastRows
    this.search()
  }

  protected search(): void {
    ISN("ParkingControl").reqParkSearch(this.list, "")
  }
}
