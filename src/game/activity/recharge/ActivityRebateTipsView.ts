/*
 * Lists the slots of the next spin with the chance of each. The slots are read from the cache once
 * per opening, and no event refreshes them while the window is open.
 */
import { percent } from "../../../base/numbers"
import type { ActivityType } from "../../../config/contract/activities"
import type { Row } from "../../../config/Tables"
import { Label } from "../../../engine/components/Label"
import { ListItem } from "../../../ui/list/ListItem"
import type { UIList } from "../../../ui/list/UIList"
import { BaseView } from "../../../ui/view/BaseView"
import { showSlot } from "./showSlot"

/** The chances of the lucky cat's slots in the next spin. */
export class ActivityRebateTipsView extends BaseView {
  declare openArgs: [type: ActivityType]
  #list!: UIList<SlotRow>

  override onInit(): void {
    this.#list = this.addList("scroll", SlotRow)
  }

  override onAfterOpen(): void {
    this.#list.datas = ISN("ActivityRechargeDataCache").nextSlots
  }
}

class SlotRow extends ListItem<Row<"Lucky_cat_reward">> {
  override onRender(slot: Row<"Lucky_cat_reward">): void {
    showSlot(this.view, this.node, slot)
    // The weight isn't divided by the sum of the weights, so a row depends on its own weight
    // alone: 1250 is passed on as 12.5.
    this.need("txtShare", Label).text = percent(slot.weight / 100)
  }
}
