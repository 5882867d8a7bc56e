import { Button } from "../../../engine/components/Button"
import { Label } from "../../../engine/components/Label"
import type { Node } from "../../../engine/Node"
import { tip } from "../../../ui/text/tip"
import type { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import type { Bundle } from "../../trade/payment/PayDefine"
import { ItemGrid } from "../widgets/ItemGrid"

const SOLD_OUT = 200039
const FREE = 200045
/** What `icon_name` says of a bundle. */
const [HOT, NEW] = ["1", "2"]

/** A place in a bundle for something that the player chooses. */
export interface ChoiceSlot {
  /** 0: nothing yet. */
  gtid: number
  count: number
  change(): void
}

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

/** Fills a `PackSheet`. What it shows is what a tap buys. */
export class PackRow {
  readonly #cells: { item: ItemGrid; choice: Node; empty: Node }[]
  #goods: readonly (readonly number[])[] = []
  #bundle!: Bundle
  #choices: readonly ChoiceSlot[] = []

  constructor(
    readonly view: BaseView,
    readonly node: Node,
    readonly rules: PackRules = {},
  ) {
    this.#cells = need(node, "rewards").children.map((cell, i) => {
      const item = new ItemGrid(view, cell, () => this.#onCell(i))
      return { item, choice: need(cell, "choice"), empty: need(cell, "empty") }
    })
    view.onClick(need(node, "btnBuy"), () => this.buy())
  }

  show(bundle: Bundle): void {
    const { node, rules } = this
    const { ratio, icon_name, price, cost_level } = bundle
    this.#bundle = bundle
    const shop = ISN("PayDataCache")
    const isSoldOut = shop.CheckSoldOut(bundle.id)
    need(node, "txtName", Label).text = rules.note ? bundle.name : nameWithCount(bundle)
    need(node, "txtNote", Label).text = isSoldOut ? "" : (rules.note?.(bundle) ?? "")
    need(node, "slip").active = !!ratio
    need(node, "slip/txtSlip", Label).text = `${Math.round(ratio * 100)}%`
    need(node, "hot").active = icon_name === HOT
    need(node, "new").active = icon_name === NEW
    this.#showCells(bundle)
    const button = need(node, "btnBuy")
    need(button, "", Button).grey = isSoldOut
    need(button, "red").active = !price && !isSoldOut
    need(button, "Label", Label).text = isSoldOut
      ? GetLanguage(SOLD_OUT)
      : price
        ? shop.GetPriceString(cost_level)
        : GetLanguage(FREE)
  }

  buy(): void {
    const { id, price } = this.#bundle
    if (ISN("PayDataCache").CheckSoldOut(id)) tip(SOLD_OUT)
    else if (this.rules.refuses?.(this.#bundle)) return
    else if (price) ISN("PayDataCache").Pay(id)
    else ISN("PayControl").send_19_2(id)
  }

  #showCells(bundle: Bundle): void {
    this.#goods = this.rules.goods?.(bundle) ?? [...bundle.reward, ...bundle.extra_reward]
    this.#choices = this.rules.choices?.(bundle) ?? []
    for (const [i, { item, choice, empty }] of this.#cells.entries()) {
      const chosen = this.#choices[i - this.#goods.length]
      const [gtid = 0, count = 0] = this.#goods[i] ?? (chosen ? [chosen.gtid, chosen.count] : [])
      item.node.active = !!gtid || !!chosen
      choice.active = !!chosen
      empty.active = !gtid
      if (gtid) item.SetItemId(gtid, count)
    }
  }

  #onCell(place: number): void {
    const choice = this.#choices[place - this.#goods.length]
    const { item } = this.#cells[place]!
    if (choice) choice.change()
    else ISN("BagModel").OpenItemTips(item.itemId, item.node)
  }
}

/** "Parcel (1/3)" */
export function nameWithCount(bundle: Bundle): string {
  const { name, buy_times } = bundle
  return buy_times ? `${name} (${ISN("PayDataCache").timesBought(bundle)}/${buy_times})` : name
}
