import { percent } from "../../../base/numbers"
import type { Row } from "../../../config/Tables"
import { Label } from "../../../engine/components/Label"
import { ScrollView } from "../../../engine/components/ScrollView"
import { Sprite } from "../../../engine/components/Sprite"
import { ListItem } from "../../../ui/list/ListItem"
import type { UIList } from "../../../ui/list/UIList"
import { BaseView } from "../../../ui/view/BaseView"
import { showShare } from "./showShare"

/** How likely each place of the lucky cat's next turn is. */
export class ActivityRebateTipsView extends BaseView {
  declare openArgs: [type: number]
  #list!: UIList<PlaceRow>

  override onInit(): void {
    this.#list = this.addUIList(this.need("scroll", ScrollView), PlaceRow)
  }

  override onAfterOpen(): void {
    this.#list.datas = ISN("ActivityRechargeDataCache").places
  }
}

class PlaceRow extends ListItem<Row<"Lucky_cat_reward">> {
  override onRender(place: Row<"Lucky_cat_reward">): void {
    this.view.loadIcon(this.need("imgIcon", Sprite), "act_rebate", place.icon_picture)
    showShare(this.view, this.node, place)
    this.need("txtShare", Label).text = percent(place.weight / 100)
  }
}
