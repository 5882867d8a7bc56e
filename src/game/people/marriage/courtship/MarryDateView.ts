import { Label } from "../../../../engine/components/Label"
import { ScrollView } from "../../../../engine/components/ScrollView"
import type { UIList } from "../../../../ui/list/UIList"
import { BaseView } from "../../../../ui/view/BaseView"
import { FavorFriendRow } from "../friends/FavorFriendRow"
import { FriendPages } from "../friends/FriendPages"
import { MarryEventDefine } from "../MarryDefine"
import { type FavorFriend, MarryDialogDataCache } from "../MarryDialogDataCache"

const NOTICE = 204144
const AHEAD = 1000

/** Whom to ask for a date. */
export class MarryDateView extends BaseView {
  #list!: UIList<DateRow>
  #pages!: FriendPages

  override onInit(): void {
    this.closesOn("btnClose", "imgMask")
    this.#list = this.addUIList(this.need("friends/scroll", ScrollView), DateRow)
    this.#pages = new FriendPages(this, "friends/scroll", AHEAD)
    this.need("txtNotice", Label).text = GetLanguage(NOTICE)
  }

  override registerUpdateHandler(): void {
    this.addEvent(MarryEventDefine.MARRY_FAVOR_FRIEND_INFO_UPDATE, () => {
      this.#show(this.#pages.take())
      this.#pages.askForMore()
    })
    // Somebody the player has asked says yes.
    this.addEvent(MarryEventDefine.MARRY_STATUS_UPDATE, () => {
      if (IS(MarryDialogDataCache).GetLoverId()) this.close()
    })
  }

  override onAfterOpen(): void {
    this.#show([])
    this.#pages.begin()
  }

  #show(friends: readonly FavorFriend[]): void {
    this.#list.datas = [...friends]
    this.need("friends/scroll").active = friends.length > 0
    this.need("friends/nodeEmpty").active = !friends.length
  }
}

class DateRow extends FavorFriendRow {
  override onInit(): void {
    super.onInit()
    this.onClick("btnDate", () => uiMgr.openView("MarryProposeView", this.data.role_id))
  }
}
