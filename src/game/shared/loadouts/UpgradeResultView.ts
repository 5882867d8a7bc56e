import { Label } from "../../../engine/components/Label"
import { ScrollView } from "../../../engine/components/ScrollView"
import { Widget } from "../../../engine/components/Widget"
import type { Node } from "../../../engine/Node"
import { cloneNode } from "../../../engine/Prefab"
import { ListItem } from "../../../ui/list/ListItem"
import type { UIList } from "../../../ui/list/UIList"
import { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import type { LoadoutKind } from "./LoadoutKind"

const IN_A_LINE = 5
const [LEAST, MOST] = [590, 800]
/** The list's distance from the top, without and with the picture above it. */
const [BELOW_TITLE, BELOW_ART] = [52, 242]

/** An upgraded skill or pet, with its old and new level. */
interface Raised {
  readonly id: number
  /** 0 when it is new. */
  readonly from: number
  readonly to: number
}

class RaisedRow extends ListItem<readonly Raised[], UpgradeResultView> {
  #items: Node[] = []

  override onInit(): void {
    const first = this.need("item")
    this.#items = [first]
    for (let i = 1; i < IN_A_LINE; i++) {
      const copy = cloneNode(first)
      this.node.addChild(copy)
      this.#items.push(copy)
    }
  }

  override onRender(raised: readonly Raised[]): void {
    for (const [i, node] of this.#items.entries()) {
      const one = raised[i]
      node.active = !!one
      if (!one) continue
      this.view.showSlot(this.view, need(node, "slot"), { id: one.id })
      need(node, "txtFrom", Label).text = String(one.from)
      need(node, "txtTo", Label).text = String(one.to)
    }
  }
}

/** Shows the skills or pets that were just upgraded. Its prefab is an `UpgradeResultWindow`. */
export abstract class UpgradeResultView extends BaseView {
  abstract readonly showSlot: LoadoutKind["showSlot"]
  protected abstract get raised(): readonly Raised[]
  #list!: UIList<RaisedRow>

  override onInit(): void {
    this.#list = this.addUIList(this.need("bg/scroll", ScrollView), RaisedRow)
    this.#list.lackCenter = true
    this.closesOn("bg/btnClose")
  }

  override onAfterOpen(): void {
    const { raised } = this
    const rows = Array.from({ length: Math.ceil(raised.length / IN_A_LINE) }, (_, i) =>
      raised.slice(i * IN_A_LINE, (i + 1) * IN_A_LINE),
    )
    this.need("bg").height = heightFor(raised.length)
    this.#list.datas = rows
    this.need("bg/scroll", ScrollView).enabled = rows.length > 1
    // Up to two rows leave room for a picture.
    const isFew = rows.length <= 2
    this.need("bg/art").active = isFew
    this.need("bg/scroll", Widget).top = isFew ? BELOW_ART : BELOW_TITLE
  }
}

/** Returns the window's height for a number of skills or pets. */
function heightFor(count: number): number {
  return Math.min(Math.max(40 + 150 * Math.ceil(count / IN_A_LINE), LEAST), MOST)
}
