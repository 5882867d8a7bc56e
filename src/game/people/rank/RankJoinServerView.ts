/*
 * Requests the servers of one rank type when the view opens, and fills the list when the reply
 * event arrives. The list's data are bare server ids, which each row turns into a name as it
 * renders.
 */
import { StringUtil } from "../../../core/util/StringUtil"
import { Label } from "../../../engine/components/Label"
import { ListItem } from "../../../ui/list/ListItem"
import type { UIList } from "../../../ui/list/UIList"
import { BaseView } from "../../../ui/view/BaseView"
import { RankDefine } from "./RankDefine"

class ServerItem extends ListItem<number> {
  override onRender(server: number): void {
    this.need("txtServer", Label).text = StringUtil.GetServNameById(server)
  }
}

/** Lists the servers that take part in a rank list. */
export class RankJoinServerView extends BaseView {
  declare openArgs: [rankType: number]
  #list!: UIList<ServerItem>

  override onInit(): void {
    this.#list = this.addList("content/scroll", ServerItem)
    this.closesOn("content/btnClose")
  }

  override registerUpdateHandler(): void {
    this.addEvent(RankDefine.RankServList, ({ serv_list }) => {
      this.#list.datas = serv_list
    })
  }

  override onAfterOpen(): void {
    // The reply comes back through the `RankServList` event, not as a result of this call.
    ISN("RankControl").reqRankServ(this.openArgs[0])
  }
}
