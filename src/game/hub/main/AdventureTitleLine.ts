/*
 * Copies the title from `AdventureTitleDataCache` into a label. `listen` subscribes but draws
 * nothing, so the first text needs a separate call of `update`.
 */
import { Label } from "../../../engine/components/Label"
import type { Node } from "../../../engine/Node"
import type { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import { AdventureTitleEventDefine } from "../../hero/adventureTitle/AdventureTitleDefine"

/** The line beside the treasure box that shows the hero's adventure title. */
export class AdventureTitleLine {
  constructor(
    readonly view: BaseView,
    readonly node: Node,
  ) {}

  listen(): void {
    this.view.addEvent(AdventureTitleEventDefine.OnAdventureTitleUpdate, () => this.update())
  }

  update(): void {
    const data = ISN("AdventureTitleDataCache")
    // Without a row the text is emptied, so no earlier title stays behind.
    need(this.node, "txtLine", Label).text = data.row ? GetLanguage(data.row.language_id) : ""
  }
}
