import { BaseSubView } from "../../../ui/view/BaseSubView"
import { type Bundle, PayEventDefine } from "../payment/PayDefine"
import { Packs } from "../payment/public/Packs"

const TAB = 1
/** Buys ads that needn't be watched. */
const NO_FILMS = 10401

/** Bundles that are always there. */
export class PayGiftView extends BaseSubView {
  #packs!: Packs

  override onInit(): void {
    const refuses = ({ conditon }: Bundle) => !ISN("PayDataCache").CheckConditon(conditon)
    this.#packs = new Packs(this, { refuses }, "page/scroll")
  }

  override onAfterOpen(): void {
    this.addEvent(PayEventDefine.PAY_INFO_UPDATE, () => this.#show())
    this.#packs.open()
    this.#show()
  }

  #show(): void {
    const packs = ISN("PayDataCache").GetGiftListByTabType(TAB)
    this.#packs.show([{ packs: packs.filter(({ id }) => id !== NO_FILMS || !ISN("AdModel").needsNoAds) }])
  }
}
