import { BaseView } from "../../../ui/view/BaseView"
import { ItemSlots } from "../../shared/widgets/ItemSlots"

/** What is in a box of thanks. */
export class ActivityPayRebateTipsView extends BaseView {
  declare openArgs: [box: number]
  #rewards!: ItemSlots

  override onInit(): void {
    this.#rewards = new ItemSlots(this, this.need("rewards"))
  }

  override onAfterOpen(): void {
    this.#rewards.show(configPay_rebate_reward.getDataByKey(this.openArgs[0])?.reward ?? [])
  }
}
