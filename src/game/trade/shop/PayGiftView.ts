/*
 * Shows the gift bundles of one shop tab as a single group of packs. The rules given to `Packs` in
 * `onInit` say how a bundle is judged and presented, and `#show` supplies the current bundles on
 * opening and again on each payment update.
 */
import { GiftBundle } from "../../../config/contract/bundles"
import { ScrollView } from "../../../engine/components/ScrollView"
import { BaseSubView } from "../../../ui/view/BaseSubView"
import { type Bundle, PayEventDefine } from "../payment/PayDefine"
import { countWithName } from "../payment/public/PackRow"
import { Packs } from "../payment/public/Packs"
import { soldOut } from "./soldOut"

/** The `tab_id` of this page in `Pay_mall`. */
const TAB = 1

/** The shop's page for gift bundles. */
export class PayGiftView extends BaseSubView {
  #packs!: Packs

  override onInit(): void {
    // `refuses` is the reverse of `CheckConditon`: a bundle is refused while its condition is not
    // met.
    const refuses = ({ conditon }: Bundle) => !ISN("PayDataCache").CheckConditon(conditon)
    const goods = ({ reward }: Bundle) => reward
    const rules = { refuses, goods, soldOut, countText: countWithName, pictured: true, entranceStep: 0.08 }
    this.#packs = new Packs(this, rules, "page/scroll")
  }

  override onAfterOpen(): void {
    this.addEvent(PayEventDefine.PAY_INFO_UPDATE, this.#show)
    this.#packs.open()
    this.need("page/scroll", ScrollView).scrollToTop()
    this.#show()
  }

  #show(): void {
    const bundles = ISN("PayDataCache").GetGiftListByTabType(TAB)
    // The ad-free bundle drops out once the player is free of ads; any other id passes the first
    // test and stays.
    this.#packs.show([{ packs: bundles.filter(({ id }) => id !== GiftBundle.NoAds || !ISN("AdModel").isAdFree) }])
  }
}
