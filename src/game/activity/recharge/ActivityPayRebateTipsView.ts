/*
 * Shows the rewards of the box whose id is passed on opening. An id without a config entry gives
 * an empty list instead of an error.
 */
import { BaseView } from "../../../ui/view/BaseView"
import { ItemSlots } from "../../shared/widgets/ItemSlots"

/** The rewards in a box of the pay rebate. */
export class ActivityPayRebateTipsView extends BaseView {
  declare openArgs: [boxId: number]
  #rewards!: ItemSlots

  override onInit(): void {
    this.#rewards = new ItemSlots(this, this.need("rewards"))
  }

  override onAfterOpen(): void {
    this.#rewards.show(configPay_rebate_reward.getDataByKey(this.openArgs[0])?.reward ?? [])
  }
}
