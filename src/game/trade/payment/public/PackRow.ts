import { Texts } from "../../../../../build/generated/texts"
import { percent } from "../../../../base/numbers"
import { adGoods } from "../../../../config/adGoods"
import { GoodsType } from "../../../../config/contract/goods"
import type { Pairs } from "../../../../config/pairs"
import { Button } from "../../../../engine/components/Button"
import { Label } from "../../../../engine/components/Label"
import { RichText } from "../../../../engine/components/RichText"
import { Sprite } from "../../../../engine/components/Sprite"
import type { Node } from "../../../../engine/Node"
import { quickTaps } from "../../../../engine/quickTaps"
import { tip } from "../../../../ui/text/tip"
import type { BaseView } from "../../../../ui/view/BaseView"
import { need } from "../../../../ui/view/need"
import { IconAseetType } from "../../../../ui/widgets/ItemIcon"
import { fitInto } from "../../../shared/pictures/fitInto"
import { showFree } from "../../../shared/prices"
import type { Offer } from "../../mall/public/Offer"
import { type Bundle, BundleTag } from "../PayDefine"
import { type ChoiceSlot, PackCells } from "./PackCells"

/** The folder of single pictures of bundles. */
const PICTURES = "pay2"
const PICTURE_SIZE = 72
const fitPicture = fitInto(PICTURE_SIZE, PICTURE_SIZE)

/** The appearance of a bundle that is sold out. By default its button is grey, with `Texts.SoldOut`. */
interface SoldOutLook {
  /** The text above the button. */
  note?: string
  /** A text that replaces the button. */
  mark?: string
  /** The text on the grey button, which a tap shows as a message, too. */
  label?: Texts
  /** Whether the grey button keeps its price. `label` is only the message then. */
  keepsPrice?: boolean
}

/** Options of a list of bundles. */
export interface PackRules {
  /** Returns the contents without the chosen goods. Default: the row's rewards. */
  goods?(bundle: Bundle): Pairs
  /** Returns the text for the count of fixed contents. Default: the number. */
  countText?(gtid: number, count: number): string
  /** Returns markup for the text above the button, such as "2/3 left". Default: the name is followed by "(1/3)". */
  note?(bundle: Bundle): string
  soldOut?(bundle: Bundle): SoldOutLook
  choices?(bundle: Bundle): readonly ChoiceSlot[]
  /** Returns a text that replaces the button until the bundle can be bought, or "". Ads and offers pass no bundle. */
  opensOn?(bundle?: Bundle): string
  /** Returns whether a purchase is refused, and shows the reason. */
  refuses?(bundle: Bundle): boolean
  /** Whether to hide the discount of bundles that are sold out. */
  hidesSoldOutDiscount?: boolean
  /** Whether to hide the tags "Hot" and "New". */
  hidesTags?: boolean
  /** Returns a factor for `buy_times`. */
  times?(): number
  /** Whether free bundles have another background. */
  marksFree?: boolean
  /** Returns whether a bundle is highlighted by another background and the list's `tip` beside its contents. */
  isFeatured?(bundle: Bundle): boolean
  /** The delay between the lines that appear when the list opens, in seconds. */
  entranceStep?: number
  /** Whether to show the pictures named in `pic_back`, if there are files for them. */
  pictured?: boolean
}

/** An ad in a list of bundles. */
export interface AdOffer {
  readonly ad: number
  /** Whether the button has a red dot. */
  readonly isNew: boolean
}

type Content = Bundle | AdOffer | Offer

/** Fills a `PackSheet` or a `PackCard`, and buys the shown content. */
export class PackRow {
  readonly #cells: PackCells
  readonly #cellsPlace: { readonly x: number; readonly width: number }
  #content?: Content

  constructor(
    readonly view: BaseView,
    readonly node: Node,
    readonly rules: PackRules = {},
  ) {
    const rewards = need(node, "rewards")
    this.#cells = new PackCells(view, rewards)
    this.#cellsPlace = { x: rewards.x, width: rewards.width }
    view.onClick(need(node, "btnBuy"), () => this.buy())
  }

  showAny(content: Content): void {
    if ("ad" in content) this.showAd(content)
    else if ("goods" in content) this.showOffer(content)
    else this.show(content)
  }

  show(bundle: Bundle): void {
    const { node, rules } = this
    const { ratio, icon_name, price, cost_level, pic_back } = bundle
    this.#setContent(bundle)
    const shop = ISN("PayDataCache")
    const isSoldOut = shop.CheckSoldOut(bundle.id, rules.times?.())
    const soldOut = isSoldOut ? rules.soldOut?.(bundle) : undefined
    need(node, "txtName", Label).text = rules.note ? bundle.name : nameWithCount(bundle)
    need(node, "txtNote", RichText).text = (isSoldOut ? soldOut?.note : rules.note?.(bundle)) ?? ""
    need(node, "tags/slip").active = !!ratio && !(isSoldOut && rules.hidesSoldOutDiscount)
    need(node, "tags/slip/txtSlip", Label).text = percent(Math.round(ratio * 100))
    need(node, "tags/hot").active = icon_name === BundleTag.Hot && !rules.hidesTags
    need(node, "tags/new").active = icon_name === BundleTag.New && !rules.hidesTags
    if (rules.pictured) this.#showPicture(pic_back)
    if (rules.marksFree) need(node, "", Sprite).picture = `kit/sheet-24/${price ? "white" : "paper"}`
    if (rules.isFeatured) {
      const isFeatured = rules.isFeatured(bundle)
      need(node, "", Sprite).picture = `kit/sheet-24/${isFeatured ? "paper" : "white"}`
      need(node, "txtTip").active = isFeatured
    }
    const goods = rules.goods?.(bundle) ?? [...bundle.reward, ...bundle.extra_reward]
    this.#cells.show(goods, rules.choices?.(bundle), rules.countText)
    this.#showButton({
      text: price ? shop.GetPriceString(cost_level) : "",
      isSoldOut,
      mark: soldOut?.mark,
      soldOutLabel: soldOut?.label,
      keepsPrice: soldOut?.keepsPrice,
      red: !price && !isSoldOut,
      bundle,
    })
  }

  showAd(offer: AdOffer): void {
    const { node } = this
    const row = configAds.getDataByKey(offer.ad)
    this.#setContent(offer)
    need(node, "txtName", Label).text = row?.name ?? ""
    need(node, "txtNote", RichText).text = ""
    for (const tag of need(node, "tags").children) tag.active = false
    // Always the amount of the first ad, even if later ads give more.
    const [, , [, count = 0] = []] = row?.reward ?? []
    this.#cells.show([[adGoods(row), count]])
    this.#showButton({ text: "", red: offer.isNew, isAd: true })
  }

  /** Shows goods that are sold for a currency of the game. */
  showOffer(offer: Offer): void {
    const { name, note = "", goods, count, price, currency, dot, isSoldOut } = offer
    const { node } = this
    this.#setContent(offer)
    need(node, "txtName", Label).text = name
    need(node, "txtNote", RichText).text = note
    for (const tag of need(node, "tags").children) tag.active = false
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
    if (ISN("PayDataCache").CheckSoldOut(id, this.rules.times?.()))
      tip(this.rules.soldOut?.(bundle).label ?? Texts.SoldOut)
    else if (this.rules.refuses?.(bundle)) return
    else if (price) ISN("PayDataCache").Pay(id)
    else ISN("PayControl").send_19_2(id)
  }

  #setContent(content: Content): void {
    this.#content = content
    quickTaps.setSubject(this.node, keyOf(content))
  }

  /** Shows the bundle's picture before its contents, if there is a file. */
  #showPicture(frame: string): void {
    const hasFile = !!frame && resourceMgr.hasFile(`ui/icon/${PICTURES}/${frame}`)
    need(this.node, "picture").active = hasFile
    if (hasFile) {
      const picture = need(this.node, "picture", Sprite)
      this.view.loadIcon(picture, PICTURES, frame, fitPicture, IconAseetType.ICON_SPRITE)
    }
    const rewards = need(this.node, "rewards")
    const taken = hasFile ? PICTURE_SIZE + 4 : 0
    rewards.width = this.#cellsPlace.width - taken
    rewards.x = this.#cellsPlace.x + taken / 2
  }

  #showButton({
    text,
    isSoldOut = false,
    red = false,
    isAd = false,
    currency = 0,
    bundle,
    mark,
    soldOutLabel = Texts.SoldOut,
    keepsPrice = false,
  }: ButtonState): void {
    const button = need(this.node, "btnBuy")
    const opensOn = this.rules.opensOn?.(bundle) ?? ""
    button.active = !opensOn && mark === undefined
    need(this.node, "txtOpens", Label).text = mark ?? opensOn
    const hasCurrency = currency > 0 && !isSoldOut
    need(button, "", Button).grey = isSoldOut
    need(button, "imgAd").active = isAd && ISN("AdModel").hasAds
    need(button, "red").active = red && !isSoldOut
    need(button, "imgIcon").active = hasCurrency
    if (hasCurrency) this.view.loadGoodsIcon(need(button, "imgIcon", Sprite), currency)
    const label = isSoldOut && !keepsPrice ? GetLanguage(soldOutLabel) : text
    showFree(button, !label, label)
  }
}

interface ButtonState {
  /** The price; "" if it is free. */
  text: string
  isSoldOut?: boolean
  red?: boolean
  isAd?: boolean
  currency?: number
  bundle?: Bundle
  /** A text that replaces the button. */
  mark?: string
  soldOutLabel?: Texts
  keepsPrice?: boolean
}

function keyOf(content: Content): string | number {
  if ("ad" in content) return "ad"
  return "goods" in content ? content.name : content.id
}

/** Returns "x5" for common goods, and "Name x5" for others. */
export function countWithName(gtid: number, count: number): string {
  const goods = configGoods.getDataByKey(gtid)
  return !goods || goods.type === GoodsType.Normal ? `x${count}` : `${goods.name} x${count}`
}

/** Returns the name and how often the bundle was bought, such as "Parcel(1/3)". */
export function nameWithCount(bundle: Bundle): string {
  const { name, buy_times } = bundle
  return buy_times ? `${name}(${ISN("PayDataCache").timesBought(bundle)}/${buy_times})` : name
}
