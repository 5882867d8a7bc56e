/*
 * Fills the window that sells freedom from ads. Opening it reads the bundle's row in
 * `configPay_mall` for the discount slip and the price, then shows whether the player already owns
 * the privilege. A tap on the button only starts the payment: the window changes when
 * `ROLE_PRIVILEGE_UPDATE` arrives and the state is read again from `AdModel`.
 */
import { Texts } from "../../../../build/generated/texts"
import { percent } from "../../../base/numbers"
import { GiftBundle } from "../../../config/contract/bundles"
import { Label } from "../../../engine/components/Label"
import { BaseView } from "../../../ui/view/BaseView"
import { PrivilegeEventDefine } from "./PrivilegeDefine"

/** Sells the privilege to get the rewards of ads without watching them. */
export class PrivilegeADView extends BaseView {
  override onInit(): void {
    this.onClick("buttons/btnBuy", () => ISN("PayDataCache").Pay(GiftBundle.NoAds))
  }

  override registerUpdateHandler(): void {
    this.addEvent(PrivilegeEventDefine.ROLE_PRIVILEGE_UPDATE, this.#showState)
  }

  override onAfterOpen(): void {
    // Without a row both values become 0: the slip is hidden, and the price is the one for level
    // 0.
    const { ratio = 0, cost_level = 0 } = configPay_mall.getDataByKey(GiftBundle.NoAds) ?? {}
    this.need("show/slip").active = !!ratio
    this.need("show/slip/txtSlip", Label).text = percent(ratio)
    this.need("buttons/btnBuy/Label", Label).text = ISN("PayDataCache").GetPriceString(cost_level)
    this.#showState()
  }

  /**
   * Button and mark follow the same flag in opposite ways, so exactly one of them is switched on.
   */
  #showState(): void {
    const isOwned = ISN("AdModel").isAdFree
    this.need("show/txtState", Label).text = GetLanguage(isOwned ? Texts.AlreadyBought : Texts.NotOwned)
    this.need("buttons/btnBuy").active = !isOwned
    this.need("buttons/imgUsed").active = isOwned
  }
}
