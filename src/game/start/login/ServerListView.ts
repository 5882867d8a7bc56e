/*
 * Lists the servers held by LoginDataCache and reports the tapped one as an event. LoginView
 * handles that event: it stores the server and shows its name on its button.
 */
import { Label } from "../../../engine/components/Label"
import { LoginDataCache, type ServerEntry } from "../../../net/login/LoginDataCache"
import { LoginEventDefine } from "../../../net/login/LoginEventDefine"
import { ListItem } from "../../../ui/list/ListItem"
import type { UIList } from "../../../ui/list/UIList"
import { BaseView } from "../../../ui/view/BaseView"

class ServerItem extends ListItem<ServerEntry> {
  override onRender({ id, name }: ServerEntry): void {
    // Id 3 with the name Oak reads "3 [Oak]".
    this.need("txtName", Label).text = `${id} [${name}]`
  }

  override onTap(): void {
    this.view.close()
    normalEvent.emit(LoginEventDefine.LOGIN_SELECT_SERVER, this.data)
  }
}

/** Lists the servers of the player's area. */
export class ServerListView extends BaseView {
  #list!: UIList<ServerItem>

  override onInit(): void {
    this.#list = this.addList("scrollServerList", ServerItem)
  }

  override onAfterOpen(): void {
    // Read at each opening, because the servers may have been loaded since the last one.
    this.#list.datas = IS(LoginDataCache).serverList
  }
}
