import type { FavorFriend } from "../../../../../build/generated/messages"
import { Texts } from "../../../../../build/generated/texts"
import { Channel, ChatLinkType } from "../../../../config/contract/chat"
import { Invitation } from "../../../../config/contract/marriage"
import { textWith } from "../../../../core/util/textWith"
import { Label } from "../../../../engine/components/Label"
import type { UIList } from "../../../../ui/list/UIList"
import { BaseView } from "../../../../ui/view/BaseView"
import { TabRow } from "../../../../ui/widgets/TabRow"
import { personOf } from "../../../shared/person"
import { FriendDefine } from "../../friend/FriendDefine"
import { GuildEventDefine } from "../../guild/GuildDefine"
import { FavorFriendRow } from "../friends/FavorFriendRow"
import { MarryEventDefine } from "../MarryDefine"

/** Distance from the end of the list at which the next page is requested. */
const AHEAD = 1000
enum Tab {
  Friends,
  Guild,
}

/** A friend or a guild member. Guild members have a career: the name of their position in the guild. */
type Guest = FavorFriend & { career?: string }

/** Invites friends and guild members to the player's wedding, and shows their answers. */
export class MarryInviteView extends BaseView {
  readonly cache = ISN("MarryDialogDataCache")
  #list!: UIList<GuestRow>
  #tabs!: TabRow
  /** The partner's name, which invitations contain. Empty until received. */
  #partner = ""

  override onInit(): void {
    this.#list = this.addList("friends/scroll", GuestRow)
    this.#list.prefetchDistance = AHEAD
    this.#tabs = new TabRow(this, "tabs/tab", [Tab.Friends, Tab.Guild], tab => this.#selectTab(tab))
  }

  override registerUpdateHandler(): void {
    this.addEvent(MarryEventDefine.MARRY_STATUS_UPDATE, () => {
      // The partner has cancelled the date, or the party is over.
      if (!this.cache.wedding_time_id) this.close()
    })
    this.addEvent(MarryEventDefine.MARRY_INVITE_FRIEND_LIST_UPDATE, () => {
      const { min = 0, max = 0 } = this.cache.GetInviteInfo() ?? {}
      this.need("txtCount", Label).text = textWith(Texts.Invited, min, max)
      this.#requestGuests()
    })
    this.addEvent(MarryEventDefine.MARRY_FAVOR_FRIEND_INFO_UPDATE, () => {
      if (this.#tabs.current === Tab.Friends) this.#show(this.cache.GetFavorFriendInfo()?.friend_list ?? [])
    })
    this.addEvent(FriendDefine.roleOthersCheck, ({ other_role_info: [other] }) => {
      if (other?.role_id === this.cache.GetLoverId()) this.#partner = personOf(other.info_list).name
    })
    this.addEvent(GuildEventDefine.GUILD_INFO_UPDATE, () => {
      if (this.#tabs.current === Tab.Guild) this.#show(members())
    })
  }

  override onAfterOpen(): void {
    this.#partner = ""
    ISN("FriendControl").reqOtherRoleNotice(this.cache.GetLoverId(), 0, 1)
    this.#clear(Tab.Friends)
    // The reply also requests the friends.
    ISN("MarryControl").send_marry_invite_friend_c2s()
  }

  #selectTab(tab: Tab): void {
    this.#clear(tab)
    this.#requestGuests()
  }

  #clear(tab: Tab): void {
    this.#tabs.choose(tab)
    // An empty list would request the next page.
    this.#list.nextPage = null
    this.#show([])
    // The friends haven't been received yet.
    this.need("friends/nodeEmpty").active = false
  }

  #requestGuests(): void {
    const guild = ISN("RoleDataCache").GetGuildId()
    this.#list.nextPage = this.#tabs.current === Tab.Friends ? () => ISN("MarryControl").requestNextFriends() : null
    if (this.#tabs.current === Tab.Friends) ISN("MarryControl").send_favor_friend_info_c2s(1)
    else if (guild) ISN("GuildControl").send_29_1(guild)
  }

  invite(guest: number): void {
    const { cache } = this
    const invitation = {
      time: cache.GetWeddingDate(),
      type: cache.isSameGender ? 0 : 1,
      selfName: ISN("RoleDataCache").GetRoleName(),
      loverName: this.#partner,
    }
    ISN("ChatDataCache").SendShareData(ChatLinkType.WeddingInvite, invitation, Channel.Private, guest)
    ISN("MarryControl").send_marry_invite_friend_c2s()
  }

  #show(guests: readonly Guest[]): void {
    this.#list.datas = [...guests]
    this.need("friends/scroll").active = guests.length > 0
    this.need("friends/nodeEmpty").active = this.#tabs.current === Tab.Friends && !guests.length
    this.need("friends/noGuild").active = this.#tabs.current === Tab.Guild && !ISN("RoleDataCache").HasGuild()
  }
}

/** What a row shows for each state of the invitation. Players who aren't invited have a button. */
const stateNodes = [
  ["btnInvite", Invitation.None],
  ["sent", Invitation.Sent],
  ["accepted", Invitation.Accepted],
  ["refused", Invitation.Refused],
] as const

class GuestRow extends FavorFriendRow<MarryInviteView> {
  override onInit(): void {
    super.onInit()
    this.onClick("btnInvite", () => this.view.invite(this.data.role_id))
  }

  override onRender(friend: Guest, index: number): void {
    super.onRender(friend, index)
    this.need("badge").active = friend.career === undefined
    if (friend.career !== undefined) this.need("txtPower", Label).text = friend.career
    const { cache } = this.view
    const isOfCouple = [cache.GetLoverId(), ISN("RoleDataCache").GetRoleId()].includes(friend.role_id)
    const state = cache.CheckInviteState(friend.role_id)
    for (const [node, shown] of stateNodes) this.need(node).active = !isOfCouple && state === shown
  }
}

/** Returns the members of the player's guild as rows of the list. */
function members(): Guest[] {
  return ISN("GuildDataCache").members.map(({ role_id, role_name, role_head, career }) => ({
    role_id,
    name: role_name,
    head: role_head,
    career: configGuild_career.getDataByKey(career)?.name ?? "",
    cur_power: 0,
    favor: 0,
    favor_lv: 0,
    gender: 0,
    list: [],
    reward_times: [],
  }))
}
