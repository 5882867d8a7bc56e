/*
 * Writes the adventure title from its cache into a line of text, and after `listen` does so again
 * on each title update.
 */
import { Label } from "../../../engine/components/Label"
import type { Node } from "../../../engine/Node"
import type { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import { AdventureTitleEventDefine } from "../../hero/adventureTitle/AdventureTitleDefine"

/** The rank of the hero's adventures. */
export class TitleLine {
  constructor(
    readonly view: BaseView,
    readonly node: Node,
  ) {}

  listen(): void {
    this.view.addEvent(AdventureTitleEventDefine.OnAdventureTitleUpdate, () => this.update())
  }

  update(): void {
    const data = ISN("AdventureTitleDataCache")
    // Without a row the text is emptied, so that an earlier title doesn't stay.
    need(this.node, "txtLine", Label).text = data.row ? GetLanguage(data.row.language_id) : ""
  }
}
