/*
 * Shows the one bundle whose id it is opened with, and closes as soon as a purchase or reward
 * message arrives. The layout, the buying and the sold-out state come from `OfferView`.
 */
import { IconAseetType } from "../../../ui/widgets/ItemIcon"
import { type Bundle, BundleTag, PayEventDefine } from "../payment/PayDefine"
import { countWithName } from "../payment/public/PackRow"
import { OfferView } from "./OfferView"

/** Offers a bundle after a certain level, task or chapter. */
export class PayPopView extends OfferView {
  declare openArgs: [bundle: number]
  protected override readonly countText = countWithName

  override registerUpdateHandler(): void {
    this.addEvent(PayEventDefine.PAY_REWARD_UPDATE, () => this.close())
    this.addEvent(PayEventDefine.PAY_RECHARGE_SUCCESS, () => this.close())
  }

  override onAfterOpen(): void {
    super.onAfterOpen()
    // The id has to exist in the table, because the row is used without a check.
    const bundle = configPay_mall.getDataByKey(this.openArgs[0])!
    this.need("show/hot").active = bundle.icon_name === BundleTag.Hot
    this.need("show/new").active = bundle.icon_name === BundleTag.New
    this.showBundle(bundle)
  }

  protected override pictureOf({ pic_back }: Bundle) {
    // If no file has this name, `OfferView` shows the icon of the first goods instead.
    return ["pay2", pic_back, IconAseetType.ICON_SPRITE] as const
  }

  protected override timeText(): string {
    return ""
  }
}
