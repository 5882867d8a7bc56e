import { percent } from "../../../base/numbers"
import type { Row } from "../../../config/Tables"
import { Label } from "../../../engine/components/Label"
import { ScrollView } from "../../../engine/components/ScrollView"
import { Sprite } from "../../../engine/components/Sprite"
import { ListItem } from "../../../ui/list/ListItem"
import type { UIList } from "../../../ui/list/UIList"
import { BaseView } from "../../../ui/view/BaseView"

/** How likely each place of the lucky cat's next turn is. */
export class ActivityRebateTipsView extends BaseView {
  declare openArgs: [type: number]
  #list!: UIList<PlaceRow>

  override onInit(): void {
    this.closesOn("btnClose", "imgMask")
    this.#list = this.addUIList(this.need("scroll", ScrollView), PlaceRow)
  }

  override onAfterOpen(): void {
    this.#list.datas = ISN("ActivityRechargeDataCache").places
  }
}

class PlaceRow extends ListItem<Row<"Lucky_cat_reward">> {
  override onRender({ icon_picture, per, weight }: Row<"Lucky_cat_reward">): void {
    this.view.loadIcon(this.need("imgIcon", Sprite), "act_rebate", icon_picture)
    this.need("txtName", Label).text = percent(per / 100)
    this.need("txtShare", Label).text = percent(weight / 100)
  }
}
