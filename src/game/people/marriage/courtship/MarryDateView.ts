import type { FavorFriend } from "../../../../../build/generated/messages"
import { Texts } from "../../../../../build/generated/texts"
import { Label } from "../../../../engine/components/Label"
import type { UIList } from "../../../../ui/list/UIList"
import { BaseView } from "../../../../ui/view/BaseView"
import { FavorFriendRow } from "../friends/FavorFriendRow"
import { MarryEventDefine } from "../MarryDefine"

/** The next page is requested when less than this of the list lies below the visible part. */
const PREFETCH_DISTANCE = 1000

/** The friends whom the player can ask for a date. */
export class MarryDateView extends BaseView {
  #list!: UIList<DateRow>

  override onInit(): void {
    this.#list = this.addList("friends/scroll", DateRow)
    this.#list.prefetchDistance = PREFETCH_DISTANCE
    this.need("txtNotice", Label).text = GetLanguage(Texts.DateRules)
  }

  override registerUpdateHandler(): void {
    this.addEvent(MarryEventDefine.MARRY_FAVOR_FRIEND_INFO_UPDATE, () =>
      this.#show(ISN("MarryDialogDataCache").GetFavorFriendInfo()?.friend_list ?? []),
    )
    // With a partner, the buttons would send proposals.
    this.addEvent(MarryEventDefine.MARRY_STATUS_UPDATE, () => {
      if (ISN("MarryDialogDataCache").GetLoverId()) this.close()
    })
  }

  override onAfterOpen(): void {
    // Request the first page before the list is emptied, because an empty list requests the next page.
    ISN("MarryControl").send_favor_friend_info_c2s(1)
    this.#show([])
    this.#list.nextPage = () => ISN("MarryControl").requestNextFriends()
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
