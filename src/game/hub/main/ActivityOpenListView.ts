/*
 * Lists the events from `carnivalEvents` and opens the one that is tapped. The data of an item is
 * just the icon id, and `showEvent` looks up the rest on each rendering.
 */
import { ListItem } from "../../../ui/list/ListItem"
import type { UIList } from "../../../ui/list/UIList"
import { BaseView } from "../../../ui/view/BaseView"
import { CommonEventDefine } from "../../shared/CommonDefine"
import { carnivalEvents, showEvent } from "./EventIcons"

class EventItem extends ListItem<number> {
  override onRender(id: number): void {
    showEvent(this.view, this.node, id)
  }

  override onTap(): void {
    ISN("MainViewModel").openEvent(this.data)
  }
}

/** The running events that have no place beside the fight. */
export class ActivityOpenListView extends BaseView {
  #list!: UIList<EventItem>

  override onInit(): void {
    this.#list = this.addList("scroll", EventItem, { atOnce: true })
    this.#list.lackCenter = true
  }

  override registerUpdateHandler(): void {
    for (const event of ["MAIN_ADD_ICON", "MAIN_REMOVE_ICON", "MAIN_SET_ICON"] as const)
      this.addEvent(CommonEventDefine[event], this.#show)
    // Keeps the remaining times and dots current. It leaves the list of ids as it is; that changes
    // only through the three events above.
    this.every(1, () => this.#list.updateAll())
  }

  override onAfterOpen(): void {
    this.#show()
  }

  #show(): void {
    this.#list.datas = carnivalEvents()
  }
}
