import { Label } from "../../../engine/components/Label"
import { ScrollView } from "../../../engine/components/ScrollView"
import type { Node } from "../../../engine/Node"
import { cloneNode } from "../../../engine/Prefab"
import { ListItem } from "../../../ui/list/ListItem"
import type { UIList } from "../../../ui/list/UIList"
import { BaseView } from "../../../ui/view/BaseView"

/** Cards under a title. */
export interface CardGroup {
  readonly id: number
  readonly title: string
  /** What stands at the end of its title. */
  readonly note?: string
  /** Templates. */
  readonly cards: readonly number[]
}

const HEAD = 64

class GroupRow extends ListItem<CardGroup, CardGroupsView> {
  override adaptiveSize = true
  readonly #cells: Node[] = []

  override onInit(): void {
    this.onClick("head", () => this.view.fold(this.data.id))
  }

  override onRender({ id, title, note = "", cards }: CardGroup): void {
    const isOpen = this.view.isOpen(id)
    this.need("head/txtName", Label).text = title
    this.need("head/txtNote", Label).text = note
    this.need("head/imgFold").active = isOpen
    this.need("head/imgUnfold").active = !isOpen
    const template = this.need("cell")
    const shown = isOpen ? cards : []
    const { columns } = this.view
    while (this.#cells.length < shown.length) {
      const cell = cloneNode(template)
      const place = this.#cells.length
      const column = place % columns
      cell.setPosition(
        (column - (columns - 1) / 2) * template.width,
        template.y - Math.floor(place / columns) * template.height,
      )
      this.node.addChild(cell)
      this.#cells.push(cell)
      this.onClick(cell, () => this.view.tap(this.data.cards[place]!))
    }
    for (const [i, cell] of this.#cells.entries()) {
      cell.active = i < shown.length
      if (cell.active) this.view.showCell(cell, shown[i]!)
    }
    this.node.height = HEAD + Math.ceil(shown.length / columns) * template.height
  }
}

/** Groups of cards of which one is unfolded; opening begins with the first. Its prefab is a `CardGroups`. */
export abstract class CardGroupsView extends BaseView {
  abstract readonly columns: number
  #list!: UIList<GroupRow>
  #curType = 1
  #isFolded = false

  protected abstract groups(): readonly CardGroup[]
  abstract showCell(cell: Node, card: number): void
  tap(_card: number): void {}

  override onInit(): void {
    this.#list = this.addUIList(this.need("scroll", ScrollView), GroupRow, true, 0, 0)
  }

  override onAfterOpen(): void {
    this.#curType = 1
    this.#isFolded = false
    this.#list.datas = this.groups()
    this.#list.scrollTo(0, 0)
  }

  isOpen(group: number): boolean {
    return group === this.#curType && !this.#isFolded
  }

  /** Folds a group, or unfolds it in place of the other. */
  fold(group: number): void {
    this.#isFolded = this.isOpen(group)
    this.#curType = group
    this.#list.updateAll()
  }
}
