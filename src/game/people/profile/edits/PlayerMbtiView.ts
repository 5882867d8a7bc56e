/*
 * Shows the personality types as a grid and sends the selected one. The type to start with comes
 * from the caller through openArgs. A tap goes from the cell to choose, which stores the type and
 * fills the list again, so that cells compare their id with the new choice.
 */
import type { Row } from "../../../../config/Tables"
import { Label } from "../../../../engine/components/Label"
import { ListItem } from "../../../../ui/list/ListItem"
import type { UIList } from "../../../../ui/list/UIList"
import { BaseView } from "../../../../ui/view/BaseView"

/** Number of background colours, which alternate. */
const BACKGROUNDS = 4

/** Selects the personality type on the player's profile. */
export class PlayerMbtiView extends BaseView {
  declare openArgs: [type: number]
  /** The selected type; 0 for none. */
  chosen = 0
  #list!: UIList<TypeCell>

  override onInit(): void {
    this.#list = this.addList("types/scroll", TypeCell)
    this.onClick("btnChange", () => {
      // With nothing selected this sends 0.
      roleControl.send_role_change_mbti_c2s(this.chosen)
      this.close()
    })
  }

  override onAfterOpen(): void {
    this.choose(this.openArgs[0])
  }

  choose(type: number): void {
    this.chosen = type
    // A new array is passed on each choice, which leaves the table's own rows untouched.
    this.#list.datas = [...configMbti.rows]
  }
}

class TypeCell extends ListItem<Row<"Mbti">, PlayerMbtiView> {
  override onRender({ id, type }: Row<"Mbti">, index: number): void {
    // Cells are reused, so the other papers must be hidden as well. Index 5 shows paper1, as 5 % 4
    // is 1.
    for (let i = 0; i < BACKGROUNDS; i++) this.need(`paper${i}`).active = i === index % BACKGROUNDS
    this.need(`paper${index % BACKGROUNDS}/txtType`, Label).text = type
    for (const mark of ["imgSelected", "imgConfirmed"]) this.need(mark).active = id === this.view.chosen
  }

  override onTap(): void {
    const { id } = this.data
    // Tapping the selected type again clears the selection.
    this.view.choose(id === this.view.chosen ? 0 : id)
  }
}
