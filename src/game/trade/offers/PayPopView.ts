import { PayEventDefine } from "../payment/PayDefine"
import { OfferView } from "./OfferView"

/** A bundle for who has come so far. */
export class PayPopView extends OfferView {
  declare openArgs: [bundle: number]

  override registerUpdateHandler(): void {
    this.addEvent(PayEventDefine.PAY_REWARD_UPDATE, () => this.close())
    this.addEvent(PayEventDefine.PAY_RECHARGE_SUCCESS, () => this.close())
  }

  override onAfterOpen(): void {
    super.onAfterOpen()
    this.showBundle(configPay_mall.getDataByKey(this.openArgs[0])!)
  }

  protected override timeText(): string {
    return ""
  }
}
