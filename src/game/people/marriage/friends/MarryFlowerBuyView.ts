import { ItemBuyView } from "../../../shared/dialogs/ItemBuyView"

/** Buys flowers, as many as the day still allows. */
export class MarryFlowerBuyView extends ItemBuyView {
  protected override buy(_flower: number, count: number): void {
    ISN("MarryControl").send_favor_buy_flower_c2s(count)
  }
}
