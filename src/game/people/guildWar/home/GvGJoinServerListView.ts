/*
 * Asks the control for the realms at each opening and fills the list when `GVG_SERVER_LIST_BACK`
 * brings them. Each row turns a realm's number into a tag, so 12 becomes "[s12]".
 */
import { Label } from "../../../../engine/components/Label"
import { ListItem } from "../../../../ui/list/ListItem"
import type { UIList } from "../../../../ui/list/UIList"
import { BaseView } from "../../../../ui/view/BaseView"
import { GvGEventDefine } from "../GvGDefine"

class ServerRow extends ListItem<number> {
  override onRender(server: number): void {
    this.need("txtServer", Label).text = `[s${server}]`
  }
}

/** The list of realms that take part in a cross-server war. */
export class GvGJoinServerListView extends BaseView {
  #list!: UIList<ServerRow>

  override onInit(): void {
    this.#list = this.addList("scroll", ServerRow)
  }

  override registerUpdateHandler(): void {
    this.addEvent(GvGEventDefine.GVG_SERVER_LIST_BACK, servers => {
      this.#list.datas = [...servers]
    })
  }

  override onAfterOpen(): void {
    // Emptied before the request, so that realms from an earlier answer don't stand there while
    // the new one is awaited.
    this.#list.datas = []
    ISN("GvGControl").reqGvGServList()
  }
}
