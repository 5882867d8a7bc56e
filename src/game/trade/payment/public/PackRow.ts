import { Texts } from "../../../../../build/generated/texts"
import { percent } from "../../../../base/numbers"
import { adGoods } from "../../../../config/adGoods"
import { Button } from "../../../../engine/components/Button"
import { Label } from "../../../../engine/components/Label"
import { Sprite } from "../../../../engine/components/Sprite"
import type { Node } from "../../../../engine/Node"
import { quickTaps } from "../../../../engine/quickTaps"
import { tip } from "../../../../ui/text/tip"
import type { BaseView } from "../../../../ui/view/BaseView"
import { need } from "../../../../ui/view/need"
import { showFree } from "../../../shared/prices"
import type { Offer } from "../../mall/public/Offer"
import type { Bundle } from "../PayDefine"
import { type ChoiceSlot, PackCells } from "./PackCells"

/** What `icon_name` says of a bundle. */
const [HOT, NEW] = [1, 2]

/** How lists of bundles differ. */
export interface PackRules {
  /** What is in it without being chosen; the row's rewards when left out. */
  goods?(bundle: Bundle): readonly (readonly number[])[]
  /** How often it can still be bought; "name (1/3)" tells it when left out. */
  note?(bundle: Bundle): string
  choices?(bundle: Bundle): readonly ChoiceSlot[]
  /** Stands in the button's place where a bundle, or nothing at all, can be bought now. */
  opensOn?(bundle?: Bundle): string
  /** Says no to a purchase, and why. */
  refuses?(bundle: Bundle): boolean
  /** How many times as often as usual they can be bought. */
  times?(): number
}

/** An ad that stands among the bundles. */
export interface AdOffer {
  readonly ad: number
  /** Its button has a dot. */
  readonly isNew: boolean
}

type Content = Bundle | AdOffer | Offer

/** Fills a `PackSheet`. What it shows is what a tap buys. */
export class PackRow {
  readonly #cells: PackCells
  #content?: Content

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
    this.#take(bundle)
    const shop = ISN("PayDataCache")
    const isSoldOut = shop.CheckSoldOut(bundle.id, rules.times?.())
    need(node, "txtName", Label).text = rules.note ? bundle.name : nameWithCount(bundle)
    need(node, "txtNote", Label).text = isSoldOut ? "" : (rules.note?.(bundle) ?? "")
    need(node, "slip").active = !!ratio
    need(node, "slip/txtSlip", Label).text = percent(Math.round(ratio * 100))
    need(node, "hot").active = icon_name === HOT
    need(node, "new").active = icon_name === NEW
    this.#cells.show(rules.goods?.(bundle) ?? [...bundle.reward, ...bundle.extra_reward], rules.choices?.(bundle))
    this.#showButton({ text: price ? shop.GetPriceString(cost_level) : "", isSoldOut, red: !price, bundle })
  }

  showAd(offer: AdOffer): void {
    const { node } = this
    const row = configAds.getDataByKey(offer.ad)
    this.#take(offer)
    need(node, "txtName", Label).text = row?.name ?? ""
    need(node, "txtNote", Label).text = ""
    for (const slip of ["slip", "hot", "new"]) need(node, slip).active = false
    this.#cells.show([[adGoods(row), ISN("AdModel").getAdRewardValue(offer.ad)]])
    this.#showButton({ text: "", red: offer.isNew, isAd: true })
  }

  /** Something for the game's own currencies. */
  showOffer(offer: Offer): void {
    const { name, note = "", goods, count, price, currency, dot, isSoldOut } = offer
    const { node } = this
    this.#take(offer)
    need(node, "txtName", Label).text = name
    need(node, "txtNote", Label).text = isSoldOut ? "" : note
    for (const slip of ["slip", "hot", "new"]) need(node, slip).active = false
    this.#cells.show([[goods, count]])
    this.#showButton({ text: String(price), isSoldOut, red: dot, currency })
  }

  buy(): void {
    const content = this.#content
    if (!content) return
    if ("ad" in content) ISN("AdModel").tryWatchAd(content.ad)
    else if ("goods" in content) {
      if (content.isSoldOut) tip(Texts.SoldOut)
      else content.buy()
    } else this.#buyBundle(content)
  }

  #buyBundle(bundle: Bundle): void {
    const { id, price } = bundle
    if (ISN("PayDataCache").CheckSoldOut(id, this.rules.times?.())) tip(Texts.SoldOut)
    else if (this.rules.refuses?.(bundle)) return
    else if (price) ISN("PayDataCache").Pay(id)
    else ISN("PayControl").send_19_2(id)
  }

  #take(content: Content): void {
    this.#content = content
    quickTaps.setSubject(this.node, keyOf(content))
  }

  #showButton({ text, isSoldOut = false, red = false, isAd = false, currency = 0, bundle }: ButtonLook): void {
    const button = need(this.node, "btnBuy")
    const opensOn = this.rules.opensOn?.(bundle) ?? ""
    button.active = !opensOn
    need(this.node, "txtOpens", Label).text = opensOn
    const hasSign = currency > 0 && !isSoldOut
    need(button, "", Button).grey = isSoldOut
    need(button, "imgAd").active = isAd && ISN("AdModel").hasAds
    need(button, "red").active = red && !isSoldOut
    need(button, "imgIcon").active = hasSign
    if (hasSign) this.view.loadGoodsIcon(need(button, "imgIcon", Sprite), currency)
    showFree(button, !text && !isSoldOut, isSoldOut ? GetLanguage(Texts.SoldOut) : text)
  }
}

interface ButtonLook {
  /** "": it is free. */
  text: string
  isSoldOut?: boolean
  red?: boolean
  isAd?: boolean
  currency?: number
  bundle?: Bundle
}

function keyOf(content: Content): string | number {
  if ("ad" in content) return "ad"
  return "goods" in content ? content.name : content.id
}

/** "Parcel (1/3)" */
export function nameWithCount(bundle: Bundle): string {
  const { name, buy_times } = bundle
  return buy_times ? `${name} (${ISN("PayDataCache").timesBought(bundle)}/${buy_times})` : name
}
