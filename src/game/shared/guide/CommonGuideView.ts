import type { Row } from "../../../config/Tables"
import { Label } from "../../../engine/components/Label"
import { Sprite } from "../../../engine/components/Sprite"
import type { Node } from "../../../engine/Node"
import { cloneNode } from "../../../engine/Prefab"
import { BaseView } from "../../../ui/view/BaseView"

type Page = Row<"Pic_text_guide">

/** Explains a feature in pictures, page by page. */
export class CommonGuideView extends BaseView {
  declare openArgs: [type: number]
  #pages: readonly Page[] = []
  #page = 0
  #dot!: Node

  override onInit(): void {
    this.#dot = this.need("view/page/pageItem")
    this.#dot.removeFromParent()
    this.closesOn("view/btnClose")
    this.onClick("view/btnLeft", () => this.#show(this.#page - 1))
    this.onClick("view/btnRight", () => this.#show(this.#page + 1))
  }

  override onAfterOpen(): void {
    const [type] = this.openArgs
    const rows = configPic_text_guide.getDatas() ?? []
    this.#pages = rows.filter(row => row.type === type).sort((a, b) => a.order - b.order)
    this.#page = 0
    const dots = this.need("view/page")
    dots.removeAllChildren()
    for (const _ of this.#pages) dots.addChild(cloneNode(this.#dot))
    this.#show(1)
  }

  /** Pages count from 1. */
  #show(page: number): void {
    const row = this.#pages[page - 1]
    this.need("view/btnLeft").active = !!row && page > 1
    this.need("view/btnRight").active = !!row && page < this.#pages.length
    this.need("view/img").active = !!row
    this.need("view/txtDesc", Label).text = row?.text ?? ""
    if (!row) return
    this.#page = page
    for (const [i, dot] of this.need("view/page").children.entries()) {
      dot.find("normal")!.active = i !== page - 1
      dot.find("selected")!.active = i === page - 1
    }
    this.loadIcon(this.need("view/img", Sprite), "icon_common_guide", row.pic)
  }
}
