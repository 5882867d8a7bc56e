import { Label } from "../../../engine/components/Label"
import { ListItem } from "../../../ui/list/ListItem"
import type { BaseView } from "../../../ui/view/BaseView"

/** A line of text in a list. */
export class LineRow extends ListItem<string, BaseView> {
  override onRender(text: string): void {
    this.node.get(Label)!.text = text
  }
}
