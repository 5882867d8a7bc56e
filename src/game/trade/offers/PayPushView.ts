/*
 * Pages through the available offers, drawing the current one with `showBundle` of `OfferView`.
 * `#offers` and `#page` together determine the current offer, which the countdown reads every
 * second. An update that concerns a listed offer drops those that are bought up or over, and the
 * window closes once the shown one is among them.
 */
import { Texts } from "../../../../build/generated/texts"
import { percent } from "../../../base/numbers"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { textWith } from "../../../core/util/textWith"
import { Label } from "../../../engine/components/Label"
import { cloneNode } from "../../../engine/Prefab"
import { need } from "../../../ui/view/need"
import { type Bundle, PayEventDefine, type PayGiftInfo } from "../payment/PayDefine"
import { OfferView } from "./OfferView"

/** Shows the offers that the server has pushed, one per page. */
export class PayPushView extends OfferView {
  declare openArgs: [offer?: PayGiftInfo]
  #offers: readonly PayGiftInfo[] = []
  #page = 0

  override onInit(): void {
    super.onInit()
    this.onClick("btnLeft", () => this.#showPage(this.#page - 1))
    this.onClick("btnRight", () => this.#showPage(this.#page + 1))
  }

  override registerUpdateHandler(): void {
    this.addEvent(PayEventDefine.PAY_INFO_UPDATE, changed => {
      if (this.#offers.some(({ id }) => changed[id])) this.#onUpdate()
    })
  }

  override onAfterOpen(): void {
    // Draws nothing yet, but starts the timer for the countdown; `timeText` copes with an empty
    // list.
    super.onAfterOpen()
    const [offer] = this.openArgs
    this.#offers = ISN("PayDataCache").GetPushGiftList()
    // The list lacks offers without an end. Such an offer is only shown if there is no other.
    if (!this.#offers.length && offer && isAvailable(offer)) this.#offers = [offer]
    if (!this.#offers.length) {
      this.close()
      return
    }
    this.#updateDots()
    // An offer that isn't in the list gives -1, which becomes the first page.
    this.#showPage(offer ? Math.max(this.#offers.indexOf(offer), 0) : 0)
  }

  get #offer(): PayGiftInfo | undefined {
    return this.#offers[this.#page]
  }

  protected override timeText(): string {
    const end = this.#offer?.end_time ?? 0
    // An end of 0 means that the offer has no end, so the countdown is hidden.
    return end ? textWith(Texts.DurationLeft, TimeUtil.formatTimeForSecond(end - TimeUtil.serverTime)) : ""
  }

  /** Returns the value relative to the price, or the name of a bundle that isn't worth more than it costs. */
  protected override titleOf(bundle: Bundle): string {
    if (!bundle.ratio) return bundle.name
    // A ratio of 3.456 is rounded to 346 before it is formatted.
    return textWith(Texts.ValueOfOffer, percent(Math.round(bundle.ratio * 100)))
  }

  protected override worthOf(): string {
    // The title already gives the value, so the slip stays hidden.
    return ""
  }

  #showPage(page: number): void {
    const offer = this.#offers[page]
    // Ignores pages before the first and after the last.
    if (!offer) return
    // Has to be set before `showBundle`, which updates the countdown from the current offer.
    this.#page = page
    for (const [i, dot] of this.need("page").children.entries()) {
      need(dot, "selected").active = i === page
      need(dot, "normal").active = i !== page
    }
    this.need("btnLeft").active = page > 0
    this.need("btnRight").active = page < this.#offers.length - 1
    this.showBundle(offer.payCfg)
    const { buy_times } = offer.payCfg
    // With a limit of 3 and 1 bought, 2 are left.
    const left = buy_times - offer.bought_times
    this.need("txtCount", Label).text = textWith(Texts.LeftOfLimit, left, buy_times)
  }

  #updateDots(): void {
    const dots = this.need("page")
    dots.active = this.#offers.length > 1
    // Dots are only added; surplus ones are hidden below and used again when needed.
    while (dots.children.length < this.#offers.length) dots.addChild(cloneNode(dots.children[0]!))
    for (const [i, dot] of dots.children.entries()) dot.active = i < this.#offers.length
  }

  #onUpdate(): void {
    // Read before the list is filtered, because `#page` counts in the old list. If the first of
    // three offers goes while the third is shown, the shown one moves from page 2 to page 1.
    const shown = this.#offer
    if (!shown || !isAvailable(shown)) {
      this.close()
      return
    }
    this.#offers = this.#offers.filter(isAvailable)
    this.#updateDots()
    this.#showPage(this.#offers.indexOf(shown))
  }
}

function isAvailable({ bought_times, end_time, payCfg }: PayGiftInfo): boolean {
  // An offer whose end equals the current server time is already over.
  return bought_times < payCfg.buy_times && (!end_time || end_time > TimeUtil.serverTime)
}
