/*
 * Lists friends and sends them team invitations. The rows ask the view whether a friend is
 * invited, and the view answers from the apply_list of the team data. Inviting sends a chat card
 * and then requests that list again, and TEAM_APPLY_INFO redraws the rows, so a button turns grey
 * through the data and not through the tap.
 */
import type { FriendRoleInfo } from "../../../../build/generated/messages"
import { Texts } from "../../../../build/generated/texts"
import { Channel, ChatLinkType } from "../../../config/contract/chat"
import { FriendListType } from "../../../config/contract/friends"
import { Button } from "../../../engine/components/Button"
import { Label } from "../../../engine/components/Label"
import { LoginEventDefine } from "../../../net/login/LoginEventDefine"
import { ListItem } from "../../../ui/list/ListItem"
import { SelectedType, type UIList } from "../../../ui/list/UIList"
import { tip } from "../../../ui/text/tip"
import { BaseView } from "../../../ui/view/BaseView"
import { FriendDefine } from "../../people/friend/FriendDefine"
import { showRankNumber } from "../../shared/widgets/medals"
import { showPerson, wirePerson } from "../../shared/widgets/showPerson"
import { TeamEvent } from "./TeamDefine"

class FriendRow extends ListItem<FriendRoleInfo, FriendInviteView> {
  override onInit(): void {
    wirePerson(this)
    this.onClick("btnCall", () => this.view.invite(this.data.role_id))
  }

  override onRender({ role_id }: FriendRoleInfo, index: number): void {
    showPerson(this)
    // The index counts from 0, so the first friend gets number 1.
    showRankNumber(this.need("place"), index + 1)
    const isInvited = this.view.isInvited(role_id)
    this.need("btnCall", Button).grey = isInvited
    this.need("btnCall/Label", Label).text = GetLanguage(isInvited ? Texts.FriendInvited : Texts.Invite)
  }
}

/** Lists the player's friends with buttons that invite them into the team. */
export class FriendInviteView extends BaseView {
  override poolTime = 3000
  readonly #data = ISN("TeamDataCache")
  #list!: UIList<FriendRow>

  override onInit(): void {
    this.#list = this.addList("friends/scroll", FriendRow)
    this.#list.selectedMode = SelectedType.SINGLE
  }

  override registerUpdateHandler(): void {
    this.addEvent(FriendDefine.FriendInfoBack, this.#show)
    this.addEvent(TeamEvent.TEAM_APPLY_INFO, this.#show)
    // Asks for the invitations again after a reconnect, as the cached list may have become stale
    // meanwhile.
    this.addEvent(LoginEventDefine.RECONNECT_NET_LINK, () => ISN("TeamControl").reqTeamApply())
  }

  override onAfterOpen(): void {
    // Set before the first request, so the list can already ask for more friends when its first
    // page is shown.
    this.#list.nextPage = () => ISN("FriendControl").reqMoreFriends()
    ISN("FriendControl").reqFriendList(FriendListType.FriendList, 1)
    this.#show()
  }

  isInvited(roleId: number): boolean {
    return this.#data.apply_list.includes(roleId)
  }

  /** Sends an invitation card in the private chat. */
  invite(roleId: number): void {
    const { team_id = 0, teamDiff } = this.#data
    // A grey button can belong to a friend invited earlier, so the list is checked again here and
    // a second card is not sent.
    if (this.isInvited(roleId)) {
      tip(Texts.AlreadyInvited)
      return
    }
    // MakeTeamView shares a card with the same two fields, so a change to them must be made in
    // both places.
    const card = { teamID: team_id, level: teamDiff }
    ISN("ChatDataCache").SendShareData(ChatLinkType.MakeTeam, card, Channel.Private, roleId)
    ISN("TeamControl").reqTeamApply()
  }

  #show(): void {
    const friends = ISN("FriendModel").GetListByType(FriendListType.FriendList) ?? []
    // Hands over a copy, so the list does not hold the model's own array.
    this.#list.datas = [...friends]
    this.need("friends/nodeEmpty").active = !friends.length
  }
}
