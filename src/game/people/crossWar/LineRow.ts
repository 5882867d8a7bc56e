import { Label } from "../../../engine/components/Label"
import { ListItem } from "../../../ui/list/ListItem"
import type { BaseView } from "../../../ui/view/BaseView"

/** A list row that consists of one label. */
export class LineRow extends ListItem<string, BaseView> {
  override onRender(text: string): void {
    this.node.get(Label)!.text = text
  }
}
