import type { Node } from "../../../../engine/Node"
import { BaseView } from "../../../../ui/view/BaseView"
import { EFriendListOpenType, type Help } from "../../../people/friend/FriendDefine"

/** Lists the player's friends, to visit their farms or to ask them for help. */
export class PlantFriendView extends BaseView {
  declare openArgs: [mode?: EFriendListOpenType, help?: Help]

  override onInit(): void {
    this.addSubView("FriendListView")
  }

  override onAfterOpen(): void {
    const [mode = EFriendListOpenType.Plant, help] = this.openArgs
    this.subViews.get("FriendListView")?.setActive(true, [mode, help])
  }

  protected override containerOf(): Node {
    return this.need("list")
  }
}
