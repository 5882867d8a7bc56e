import type { Texts } from "../../../../build/generated/texts"
import { StringUtil } from "../../../core/util/StringUtil"
import { textWith } from "../../../core/util/textWith"
import { Label } from "../../../engine/components/Label"
import { Sprite } from "../../../engine/components/Sprite"
import type { Node } from "../../../engine/Node"
import type { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import { tooHigh } from "../../shared/prices"

const WHITE = 0xffffff
const OUTLINE = 0x364b14

/** The two draw options of a pool, on the nodes `btnDraw0` and `btnDraw1`. */
export class DrawButtons {
  pool = 0
  readonly #redOutline: number

  /**
   * `title` is a text with a placeholder for the number of draws. `onSent` runs when a request was sent. `redOutline` is
   * the outline of prices that the player can't pay.
   */
  constructor(
    readonly view: BaseView,
    readonly node: Node,
    readonly title: Texts,
    { onSent, redOutline = OUTLINE }: { onSent?: () => void; redOutline?: number },
  ) {
    this.#redOutline = redOutline
    for (const i of [0, 1])
      view.onClick(need(node, `btnDraw${i}`), () => ISN("DrawModel").tryDraw(this.pool, i, onSent))
  }

  show(pool: number): void {
    this.pool = pool
    for (const i of [0, 1]) this.#showOption(i)
  }

  #showOption(index: number): void {
    const button = need(this.node, `btnDraw${index}`)
    const price = ISN("DrawModel").priceOf(this.pool, index)
    button.active = !!price
    if (!price) return
    const { num, gtid, count, held, missing, currency, total, canPay } = price
    need(button, "txtTitle", Label).text = textWith(this.title, num)
    this.#showCost(need(button, "costs/own"), gtid, missing ? held : count)
    this.#showCost(need(button, "costs/money"), currency, missing ? total : 0)
    const money = need(button, "costs/money/txtNum", Label)
    money.color = canPay ? WHITE : tooHigh.color
    money.outlineColor = canPay ? OUTLINE : this.#redOutline
  }

  #showCost(node: Node, gtid: number, count: number): void {
    node.active = count > 0
    if (!count) return
    this.view.loadGoodsIcon(need(node, "imgIcon", Sprite), gtid)
    need(node, "txtNum", Label).text = StringUtil.GetNumString(count)
  }
}
