import { FixMath } from "../../../base/FixMath"
import { Label } from "../../../engine/components/Label"
import type { Node } from "../../../engine/Node"
import { ListItem } from "../../../ui/list/ListItem"
import type { UIList } from "../../../ui/list/UIList"
import { BasePopupView } from "../../../ui/view/BasePopupView"

export interface Choice {
  text: string
  color?: number
  isSelected?: boolean
  hasRed?: boolean
  /** Runs when the choice is tapped. The menu stays open if it returns false. */
  choose(): unknown
}

const ROW = 60
/** Smallest distance to the sides of the screen. */
const MARGIN = 40
/** Distance between the button and a menu above it. */
const GAP = 12

/** A pop-up menu above the button that was tapped, or below it if there is no room above. Its prefab is a `Menu`. */
export abstract class MenuView extends BasePopupView {
  declare openArgs: [anchor: Node]
  /** Opens the menu below the button in any case. */
  protected readonly isBelow: boolean = false
  #list!: UIList<ChoiceRow>
  /** Height and position of the background with the largest number of choices. */
  #full = { height: 0, y: 0 }

  override onInit(): void {
    const { height, y } = this.need("view/paper")
    this.#full = { height, y }
    this.#list = this.addList("view/scroll", ChoiceRow, { atOnce: true })
  }

  override onAfterOpen(): void {
    super.onAfterOpen()
    this.show()
    const [anchor] = this.openArgs
    const { x, y } = this.node.toLocal(anchor.toWorld({ x: 0, y: 0 }))
    const menu = this.need("view")
    const aside = (this.node.width - menu.width) / 2 - MARGIN
    const unused = this.#full.height - this.need("view/paper").height
    const distance = (anchor.height + menu.height) / 2
    const hasRoom = !this.isBelow && y + distance - unused + menu.height / 2 < this.node.height / 2
    menu.setPosition(FixMath.clamp(x, -aside, aside), hasRoom ? y + distance - unused + GAP : y - distance)
  }

  protected abstract choices(): Choice[]

  protected show(): void {
    const choices = this.choices()
    this.#list.datas = choices
    // The background ends below the last choice.
    const paper = this.need("view/paper")
    const { height, y } = this.#full
    const rows = Math.floor(this.need("view").height / ROW)
    paper.height = height - ROW * Math.max(rows - choices.length, 0)
    paper.y = y + (height - paper.height) / 2
  }
}

class ChoiceRow extends ListItem<Choice, MenuView> {
  #plain = 0

  override onInit(): void {
    this.#plain = this.need("txtName", Label).color
  }

  override onRender({ text, color = this.#plain, isSelected, hasRed }: Choice): void {
    const name = this.need("txtName", Label)
    name.text = text
    name.color = color
    this.need("imgSelected").active = !!isSelected
    this.need("red").active = !!hasRed
  }

  override onTap(): void {
    if (this.data.choose() !== false) this.view.close()
  }
}
