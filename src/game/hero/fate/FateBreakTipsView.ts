/*
 * Lists the quality filters next to the button that opened the list and reports the choice by an
 * event. `FateBreakView` passes the button and its current filter as `openArgs`, and listens for
 * `FateSelectBreak` to apply the new one.
 */
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { Label } from "../../../engine/components/Label"
import type { Node } from "../../../engine/Node"
import { ListItem } from "../../../ui/list/ListItem"
import type { UIList } from "../../../ui/list/UIList"
import { BasePopupView } from "../../../ui/view/BasePopupView"
import { filterName, LOWEST_KEPT_QUALITY } from "./breakFilter"
import { FateEventDefine } from "./FateDefine"

class FilterRow extends ListItem<number, FateBreakTipsView> {
  override onRender(quality: number): void {
    this.need("txtName", Label).text = filterName(quality)
    this.need("imgSelected").active = quality === this.view.openArgs[1]
  }

  override onTap(): void {
    // The view itself returns nothing to its opener; the quality travels with this event.
    normalEvent.emit(FateEventDefine.FateSelectBreak, this.data)
    this.view.close()
  }
}

/** The quality filters of the dismantle tab, in a list above the filter button. */
export class FateBreakTipsView extends BasePopupView {
  declare openArgs: [anchor: Node, filter: number]
  #list!: UIList<FilterRow>

  override onInit(): void {
    this.#list = this.addList("view/scroll", FilterRow, { atOnce: true })
  }

  override onAfterOpen(): void {
    super.onAfterOpen()
    const [anchor, filter] = this.openArgs
    const qualities = ConfigGlobal.fate_quality
      .map(([quality]) => quality)
      .filter(quality => quality < LOWEST_KEPT_QUALITY)
    // The 0 in front stands for no chosen quality, which lists all cards that can be dismantled.
    this.#list.datas = [0, ...qualities]
    this.#list.scrollTo(filter, 0)
    const list = this.need("view")
    const { x, y } = this.node.toLocal(anchor.toWorld({ x: 0, y: 0 }))
    // Half of both heights puts the list's lower edge on the button's upper edge: heights of 64
    // and 284 give a shift of 174.
    list.setPosition(x, y + (anchor.height + list.height) / 2)
  }
}
