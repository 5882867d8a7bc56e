import { FixMath } from "../../../base/FixMath"
import { format } from "../../../base/format"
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

const PER_ROW = 5
const MIN_HEIGHT = 590
const MAX_HEIGHT = 800
/** The list's distance from the top without the picture above it. */
const BELOW_TITLE = 52
/** The list's distance from the top with the picture above it. */
const BELOW_ART = 242

/** An upgraded skill or pet, with its old and new level. */
interface Upgrade {
  readonly id: number
  /** 0 when it is new. */
  readonly from: number
  readonly to: number
}

class UpgradeRow extends ListItem<readonly (Upgrade | undefined)[], UpgradeResultView> {
  #items: Node[] = []

  override onInit(): void {
    const first = this.need("item")
    this.#items = [first]
    for (let i = 1; i < PER_ROW; i++) {
      const copy = cloneNode(first)
      this.node.addChild(copy)
      this.#items.push(copy)
    }
  }

  override onRender(raised: readonly (Upgrade | undefined)[]): void {
    for (const [i, node] of this.#items.entries()) {
      const item = raised[i]
      node.active = i < raised.length
      node.opacity = item ? 1 : 0
      if (!item) continue
      this.view.showSlot(this.view, need(node, "slot"), { id: item.id })
      need(node, "txtFrom", Label).text = format("Lv.%s", item.from)
      need(node, "txtTo", Label).text = String(item.to)
    }
  }
}

/** Shows the skills or pets that were just upgraded. Its prefab is an `UpgradeResultWindow`. */
export abstract class UpgradeResultView extends BaseView {
  abstract readonly showSlot: LoadoutKind["showSlot"]
  /** The upgrades in order. Undefined leaves a gap. */
  protected abstract get raised(): readonly (Upgrade | undefined)[]
  #list!: UIList<UpgradeRow>

  override onInit(): void {
    this.#list = this.addList("bg/scroll", UpgradeRow)
    this.#list.lackCenter = true
    this.closesOn("bg/btnClose")
  }

  override onAfterOpen(): void {
    const { raised } = this
    const rows = Array.from({ length: Math.ceil(raised.length / PER_ROW) }, (_, i) =>
      raised.slice(i * PER_ROW, (i + 1) * PER_ROW),
    )
    this.need("bg").height = heightFor(raised.length)
    // Up to two rows leave room for a picture.
    const isFew = rows.length <= 2
    this.need("bg/art").active = isFew
    this.need("bg/scroll", Widget).top = isFew ? BELOW_ART : BELOW_TITLE
    this.#list.datas = rows
    this.need("bg/scroll", ScrollView).enabled = rows.length > 1
  }
}

/** Returns the window's height for a number of skills or pets. */
function heightFor(count: number): number {
  return FixMath.clamp(40 + 150 * Math.ceil(count / PER_ROW), MIN_HEIGHT, MAX_HEIGHT)
}
