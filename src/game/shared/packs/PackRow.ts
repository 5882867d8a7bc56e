import { Button } from "../../../engine/components/Button"
import { Label } from "../../../engine/components/Label"
import type { Node } from "../../../engine/Node"
import { platform } from "../../../engine/platform"
import { tip } from "../../../ui/text/tip"
import type { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import type { Bundle } from "../../trade/payment/PayDefine"
import { type ChoiceSlot, PackCells } from "./PackCells"

const SOLD_OUT = 200039
const FREE = 200045
/** What `icon_name` says of a bundle. */
const [HOT, NEW] = ["1", "2"]
/** What is taken sinks to the end of its list. A second tap in that place still means what has just left it. */
const DOUBLE_TAP_MS = 500

/** In what lists of bundles differ. */
export interface PackRules {
  /** What is in it without being chosen; the row's rewards when left out. */
  goods?(bundle: Bundle): readonly (readonly number[])[]
  /** How often it can still be bought; "name (1/3)" tells it when left out. */
  note?(bundle: Bundle): string
  choices?(bundle: Bundle): readonly ChoiceSlot[]
  /** Says no to a purchase, and why. */
  refuses?(bundle: Bundle): boolean
}

/** A film that stands among the bundles. */
export interface FilmOffer {
  readonly film: number
  /** Its button has a dot. */
  readonly isNew: boolean
}

/** Fills a `PackSheet`. What it shows is what a tap buys. */
export class PackRow {
  readonly #cells: PackCells
  #offer?: Bundle | FilmOffer
  #changedAt = 0

  constructor(
    readonly view: BaseView,
    readonly node: Node,
    readonly rules: PackRules = {},
  ) {
    this.#cells = new PackCells(view, need(node, "rewards"))
    view.onClick(need(node, "btnBuy"), () => this.buy())
  }

  show(bundle: Bundle): void {
    const { node, rules } = this
    const { ratio, icon_name, price, cost_level } = bundle
    this.#offers(bundle)
    const shop = ISN("PayDataCache")
    const isSoldOut = shop.CheckSoldOut(bundle.id)
    need(node, "txtName", Label).text = rules.note ? bundle.name : nameWithCount(bundle)
    need(node, "txtNote", Label).text = isSoldOut ? "" : (rules.note?.(bundle) ?? "")
    need(node, "slip").active = !!ratio
    need(node, "slip/txtSlip", Label).text = `${Math.round(ratio * 100)}%`
    need(node, "hot").active = icon_name === HOT
    need(node, "new").active = icon_name === NEW
    this.#cells.show(rules.goods?.(bundle) ?? [...bundle.reward, ...bundle.extra_reward], rules.choices?.(bundle))
    const button = need(node, "btnBuy")
    need(button, "imgFilm").active = false
    need(button, "", Button).grey = isSoldOut
    need(button, "red").active = !price && !isSoldOut
    need(button, "Label", Label).text = isSoldOut
      ? GetLanguage(SOLD_OUT)
      : price
        ? shop.GetPriceString(cost_level)
        : GetLanguage(FREE)
  }

  showFilm(offer: FilmOffer): void {
    const { node } = this
    const { name = "", reward: [, gtid] = [0, 0] } = configAds.getDataByKey(offer.film) ?? {}
    this.#offers(offer)
    need(node, "txtName", Label).text = name
    need(node, "txtNote", Label).text = ""
    for (const slip of ["slip", "hot", "new"]) need(node, slip).active = false
    this.#cells.show([[gtid, ISN("AdModel").getAdRewardValue(offer.film)]])
    const button = need(node, "btnBuy")
    need(button, "", Button).grey = false
    need(button, "imgFilm").active = true
    need(button, "red").active = offer.isNew
    need(button, "Label", Label).text = GetLanguage(FREE)
  }

  buy(): void {
    const offer = this.#offer
    if (!offer || platform.now() - this.#changedAt < DOUBLE_TAP_MS) return
    if ("film" in offer) {
      ISN("AdModel").tryWatchAd(offer.film)
      return
    }
    const { id, price } = offer
    if (ISN("PayDataCache").CheckSoldOut(id)) tip(SOLD_OUT)
    else if (this.rules.refuses?.(offer)) return
    else if (price) ISN("PayDataCache").Pay(id)
    else ISN("PayControl").send_19_2(id)
  }

  #offers(offer: Bundle | FilmOffer): void {
    const keyOf = (other: Bundle | FilmOffer) => ("film" in other ? 0 : other.id)
    if (this.#offer && keyOf(this.#offer) !== keyOf(offer)) this.#changedAt = platform.now()
    this.#offer = offer
  }
}

/** "Parcel (1/3)" */
export function nameWithCount(bundle: Bundle): string {
  const { name, buy_times } = bundle
  return buy_times ? `${name} (${ISN("PayDataCache").timesBought(bundle)}/${buy_times})` : name
}
