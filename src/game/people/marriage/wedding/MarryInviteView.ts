import { StringUtil } from "../../../../core/util/StringUtil"
import { Label } from "../../../../engine/components/Label"
import { ScrollView } from "../../../../engine/components/ScrollView"
import type { UIList } from "../../../../ui/list/UIList"
import { BaseView } from "../../../../ui/view/BaseView"
import { Channel, ChatLinkType } from "../../chat/ChatDefine"
import { FavorFriendRow } from "../friends/FavorFriendRow"
import { FriendPages } from "../friends/FriendPages"
import { MarryEventDefine } from "../MarryDefine"
import { type FavorFriend, MarryDialogDataCache } from "../MarryDialogDataCache"

const COUNT = 204115
const AHEAD = 1000

/** Who comes to the player's wedding. */
export class MarryInviteView extends BaseView {
  readonly cache = IS(MarryDialogDataCache)
  #list!: UIList<GuestRow>
  #pages!: FriendPages

  override onInit(): void {
    this.closesOn("btnClose", "imgMask")
    this.#list = this.addUIList(this.need("friends/scroll", ScrollView), GuestRow)
    this.#pages = new FriendPages(this, "friends/scroll", AHEAD)
  }

  override registerUpdateHandler(): void {
    this.addEvent(MarryEventDefine.MARRY_INVITE_FRIEND_LIST_UPDATE, () => {
      const { min = 0, max = 0 } = this.cache.GetInviteInfo() ?? {}
      this.need("txtCount", Label).text = StringUtil.formatStr(GetLanguage(COUNT), min, max)
      this.#pages.begin()
    })
    this.addEvent(MarryEventDefine.MARRY_FAVOR_FRIEND_INFO_UPDATE, () => {
      this.#show(this.#pages.take())
      this.#pages.askForMore()
    })
  }

  override onAfterOpen(): void {
    this.#show([])
    ISN("MarryControl").send_marry_invite_friend_c2s()
  }

  invite(guest: number): void {
    const { cache } = this
    // The partner is the one of whom the player is fondest, so the first page knows the name.
    const lover = cache.GetFavorFriendInfo()?.friend_list.find(({ role_id }) => role_id === cache.GetLoverId())
    const invitation = {
      time: cache.GetWeddingDate(),
      type: cache.isSameGender ? 0 : 1,
      selfName: ISN("RoleDataCache").GetRoleName(),
      loverName: lover?.name ?? "",
    }
    ISN("ChatDataCache").SendShareData(ChatLinkType.WeddingInvite, invitation, Channel.Private, guest)
    ISN("MarryControl").send_marry_invite_friend_c2s()
  }

  #show(friends: readonly FavorFriend[]): void {
    this.#list.datas = [...friends]
    this.need("friends/scroll").active = friends.length > 0
    this.need("friends/nodeEmpty").active = !friends.length
  }
}

class GuestRow extends FavorFriendRow<MarryInviteView> {
  override onInit(): void {
    super.onInit()
    this.onClick("btnInvite", () => this.view.invite(this.data.role_id))
  }

  override onRender(friend: FavorFriend, index: number): void {
    super.onRender(friend, index)
    const { cache } = this.view
    const isPartner = friend.role_id === cache.GetLoverId()
    const state = cache.CheckInviteState(friend.role_id)
    for (const [i, node] of ["btnInvite", "sent", "accepted", "refused"].entries())
      this.need(node).active = !isPartner && state === i - 1
  }
}
