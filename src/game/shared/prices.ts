import { Texts } from "../../../build/generated/texts"
import type { Pairs } from "../../config/pairs"
import { StringUtil } from "../../core/util/StringUtil"
import { Label } from "../../engine/components/Label"
import { Sprite } from "../../engine/components/Sprite"
import type { Node } from "../../engine/Node"
import { quickTaps } from "../../engine/quickTaps"
import type { BaseView } from "../../ui/view/BaseView"
import { need } from "../../ui/view/need"
import { BAD, GOOD } from "./colours"

/** Returns the first goods of a price and their count. Both are 0 for an empty price. */
export function firstOf(price: Pairs | undefined): readonly [gtid: number, count: number] {
  const [gtid = 0, count = 0] = price?.[0] ?? []
  return [gtid, count]
}

export function owned(gtid: number): number {
  return gtid ? ISN("BagModel").getGoodsCountByGoodsGtid(gtid) : 0
}

/** Returns a text such as "3/5": how many the player owns, and how many are needed or allowed. */
export function ownedText(gtid: number, max: number): string {
  return `${StringUtil.GetNumString(owned(gtid))}/${max}`
}

/** Returns green for a price that the player can pay, else red. */
export function priceColour(isCovered: boolean): number {
  return isCovered ? GOOD : BAD
}

/** Fills a `Price`. */
export function showPrice(view: BaseView, node: Node, gtid: number, count: number): void {
  view.loadGoodsIcon(need(node, "imgIcon", Sprite), gtid)
  const label = need(node, "txtPrice", Label)
  label.text = StringUtil.GetNumString(count)
  label.color = priceColour(owned(gtid) >= count)
}

/** Text colours of an `OutlinedPrice`. */
export const payable = { color: 0xffffff, outlineColor: 0x294115 }
export const tooHigh = { color: 0xf23434, outlineColor: 0x4c4c4c }

/** Fills an `OutlinedPrice`. */
export function showOutlinedPrice(view: BaseView, node: Node, gtid: number, count: number): void {
  showPrice(view, node, gtid, count)
  Object.assign(need(node, "txtPrice", Label), owned(gtid) >= count ? payable : tooHigh)
}

/** Sets a button's text, or "Free". When the button stops being free, a quick second tap is ignored. */
export function showFree(button: Node, isFree: boolean, text: string): void {
  need(button, "Label", Label).text = isFree ? GetLanguage(Texts.Free) : text
  quickTaps.setSubject(button, isFree)
}

/** Fills a `Purse`. */
export function showPurse(view: BaseView, node: Node, gtid: number): void {
  view.loadGoodsIcon(need(node, "imgIcon", Sprite), gtid)
  need(node, "txtNum", Label).text = StringUtil.GetNumString(owned(gtid))
}
