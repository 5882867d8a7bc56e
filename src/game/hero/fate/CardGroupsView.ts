import { Label } from "../../../engine/components/Label"
import type { Node } from "../../../engine/Node"
import { cloneNode } from "../../../engine/Prefab"
import { ListItem } from "../../../ui/list/ListItem"
import type { UIList } from "../../../ui/list/UIList"
import { BaseView } from "../../../ui/view/BaseView"

/** A group of cards with a title. */
export interface CardGroup {
  readonly id: number
  readonly title: string
  /** Text at the end of the title line. */
  readonly note?: string
  /** Ids of rows of `Fate`. */
  readonly cards: readonly number[]
}

/** Height of the title line. */
const HEAD = 64

class GroupRow extends ListItem<CardGroup, CardGroupsView> {
  override adaptiveSize = true
  readonly #cells: Node[] = []

  override onInit(): void {
    this.onClick("head", () => this.view.toggle(this.data.id))
  }

  override onRender({ id, title, note = "", cards }: CardGroup): void {
    const isExpanded = this.view.isExpanded(id)
    this.need("head/txtName", Label).text = title
    this.need("head/txtNote", Label).text = note
    this.need("head/imgFold").active = isExpanded
    this.need("head/imgUnfold").active = !isExpanded
    const template = this.need("cell")
    const shown = isExpanded ? cards : []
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
      this.onClick(cell, () => this.view.onCardClick(this.data.cards[place]!))
    }
    for (const [i, cell] of this.#cells.entries()) {
      cell.active = i < shown.length
      if (cell.active) this.view.showCell(cell, shown[i]!)
    }
    this.node.height = HEAD + Math.ceil(shown.length / columns) * template.height
  }
}

/**
 * Base class of views that list cards in collapsible groups. At most one group is expanded; after opening it is the
 * first. The prefab is a `CardGroups`.
 */
export abstract class CardGroupsView extends BaseView {
  abstract readonly columns: number
  #list!: UIList<GroupRow>
  #currentGroup = 1
  #isCollapsed = false

  protected abstract groups(): readonly CardGroup[]
  abstract showCell(cell: Node, card: number): void
  onCardClick(_card: number): void {}

  override onInit(): void {
    this.#list = this.addList("scroll", GroupRow, { atOnce: true })
  }

  override onAfterOpen(): void {
    this.#currentGroup = 1
    this.#isCollapsed = false
    this.#list.datas = this.groups()
    this.#list.scrollTo(0, 0)
  }

  isExpanded(group: number): boolean {
    return group === this.#currentGroup && !this.#isCollapsed
  }

  /** Collapses a group, or expands it and collapses the others. */
  toggle(group: number): void {
    this.#isCollapsed = this.isExpanded(group)
    this.#currentGroup = group
    this.#list.updateAll()
  }
}
