import { ItemBuyView } from "../../../shared/dialogs/ItemBuyView"

/** Buys flowers, up to the daily limit. */
export class MarryFlowerBuyView extends ItemBuyView {
  protected override buy(_flower: number, count: number): void {
    ISN("MarryControl").send_favor_buy_flower_c2s(count)
  }
}
