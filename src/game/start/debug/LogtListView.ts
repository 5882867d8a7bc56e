/*
 * Shows the entries of `printLogListInfo` as text rows. The list is filled after each opening and
 * again when btnRef is pressed; entries logged in between appear only then.
 */
import { Label } from "../../../engine/components/Label"
import { ListItem } from "../../../ui/list/ListItem"
import type { UIList } from "../../../ui/list/UIList"
import { BaseView } from "../../../ui/view/BaseView"

class LogRow extends ListItem<string> {
  override adaptiveSize = true

  override onRender(text: string): void {
    const label = this.need("txtName", Label)
    label.text = text
    // The prefab puts the label 5 below the row's top, so adding 10 leaves 5 at the bottom too: a
    // label 60 high makes a row of 70.
    this.node.height = label.node.height + 10
  }
}

/** Lists the latest exceptions of this run. */
export class LogtListView extends BaseView {
  #list!: UIList<LogRow>

  override onInit(): void {
    this.#list = this.addList("scrollAssets", LogRow)
    this.onClick("btnRef", () => this.#fill())
  }

  override onAfterOpen(): void {
    this.#fill()
  }

  #fill(): void {
    // A copy keeps later log entries from changing the array the list holds.
    this.#list.datas = [...printLogListInfo]
  }
}
