import { Texts } from "../../../../build/generated/texts"
import { percent } from "../../../base/numbers"
import { Label } from "../../../engine/components/Label"
import { BaseView } from "../../../ui/view/BaseView"
import { PrivilegeEventDefine } from "./PrivilegeDefine"

/** Frees the player from ads. */
const NO_FILMS_BUNDLE = 10401

/** Offers the end of all ads. */
export class PrivilegeADView extends BaseView {
  override onInit(): void {
    this.onClick("buttons/btnBuy", () => ISN("PayDataCache").Pay(NO_FILMS_BUNDLE))
  }

  override registerUpdateHandler(): void {
    this.addEvent(PrivilegeEventDefine.ROLE_PRIVILEGE_UPDATE, () => this.#showState())
  }

  override onAfterOpen(): void {
    const { ratio = 0, cost_level = 0 } = configPay_mall.getDataByKey(NO_FILMS_BUNDLE) ?? {}
    this.need("show/slip").active = !!ratio
    this.need("show/slip/txtSlip", Label).text = percent(ratio)
    this.need("buttons/btnBuy/Label", Label).text = ISN("PayDataCache").GetPriceString(cost_level)
    this.#showState()
  }

  #showState(): void {
    const isFree = ISN("AdModel").needsNoAds
    this.need("show/txtState", Label).text = GetLanguage(isFree ? Texts.Active : Texts.AdPrivilegeMissing)
    this.need("buttons/btnBuy").active = !isFree
    this.need("buttons/imgUsed").active = isFree
  }
}
