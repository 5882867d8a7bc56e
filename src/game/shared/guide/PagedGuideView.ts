/*
 * Shows one page at a time, with arrows to its neighbours and a row of dots for the position. A
 * subclass supplies the atlas and the pages, which are read again at each opening. Both arrows and
 * the opening go through `#show`, which alone moves to a page.
 */
import { Label } from "../../../engine/components/Label"
import { Sprite } from "../../../engine/components/Sprite"
import type { Node } from "../../../engine/Node"
import { cloneNode } from "../../../engine/Prefab"
import { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"

/** A picture of the view's atlas, and its text. */
export type GuidePage = readonly [picture: string, text: string]

/** Picture help with several pages. Its prefab uses the kit's `PageHelp`. */
export abstract class PagedGuideView extends BaseView {
  protected abstract readonly atlas: string
  /** The current page, from 1. */
  protected page = 0
  #pages: readonly GuidePage[] = []
  #dot!: Node

  protected abstract pages(): readonly GuidePage[]

  override onInit(): void {
    this.#dot = this.need("view/page/pageItem")
    // The dot is kept outside the row as a template, since each opening empties the row.
    this.#dot.removeFromParent()
    this.closesOn("view/btnClose")
    this.onClick("view/btnLeft", () => this.#show(this.page - 1))
    this.onClick("view/btnRight", () => this.#show(this.page + 1))
  }

  override onAfterOpen(): void {
    this.#pages = this.pages()
    // With an empty list `#show` returns early, so this 0 stays instead of the previous opening's
    // page.
    this.page = 0
    const dots = this.need("view/page")
    dots.removeAllChildren()
    for (const _ of this.#pages) dots.addChild(cloneNode(this.#dot))
    this.#show(1)
  }

  /** Pages count from 1. */
  #show(page: number): void {
    const shown = this.#pages[page - 1]
    this.need("view/btnLeft").active = !!shown && page > 1
    this.need("view/btnRight").active = !!shown && page < this.#pages.length
    this.need("view/img").active = !!shown
    this.need("view/txtDesc", Label).text = shown?.[1] ?? ""
    if (!shown) return
    this.page = page
    // Dots count from 0: page 2 selects dot 1.
    for (const [i, dot] of this.need("view/page").children.entries()) {
      need(dot, "normal").active = i !== page - 1
      need(dot, "selected").active = i === page - 1
    }
    this.loadIcon(this.need("view/img", Sprite), this.atlas, shown[0])
  }
}
