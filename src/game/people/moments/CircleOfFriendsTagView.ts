/*
 * Lets the player choose one tag from the config table and sends it on confirmation. A tap on a
 * row goes through `choose`, which stores the id and fills the list again to move the tick.
 */
import type { Row } from "../../../config/Tables"
import { Label } from "../../../engine/components/Label"
import { ListItem } from "../../../ui/list/ListItem"
import type { UIList } from "../../../ui/list/UIList"
import { BaseView } from "../../../ui/view/BaseView"
import { CircleOfFriendsControl } from "./CircleOfFriendsControl"

/** Selects the tag on the player's card. */
export class CircleOfFriendsTagView extends BaseView {
  declare openArgs: [label?: number]
  chosen = 0
  #list!: UIList<LabelRow>

  override onInit(): void {
    this.#list = this.addList("scroll", LabelRow)
    this.onClick("btnSend", () => {
      IS(CircleOfFriendsControl).sendToSetTag(this.chosen)
      this.close()
    })
  }

  override onAfterOpen(): void {
    const rows = configCircle_label.rows
    // Without a given label the first tag is chosen, or 0 if the table is empty. A given 0 is
    // kept, as `??` replaces just null and undefined.
    this.choose(this.openArgs[0] ?? rows[0]?.id ?? 0)
  }

  choose(id: number): void {
    this.chosen = id
    this.#list.datas = [...configCircle_label.rows]
  }
}

class LabelRow extends ListItem<Row<"Circle_label">, CircleOfFriendsTagView> {
  override onRender({ id, name }: Row<"Circle_label">): void {
    this.need("txtName", Label).text = name
    this.need("tick").active = id === this.view.chosen
  }

  override onTap(): void {
    this.view.choose(this.data.id)
  }
}
