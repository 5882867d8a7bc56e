/*
 * Shows the friend list inside `ChatView`, with the customer service agent on top while that
 * service is open. Opening the view asks the server for the first page and at once draws what
 * `FriendModel` already holds. The registered events then run `UpdateScroll` again, which rebuilds
 * the rows from the caches each time. Rows keep no state of their own; their taps go to the parent
 * window or to `FriendControl`.
 */
import type { FriendRoleInfo } from "../../../../../build/generated/messages"
import { Texts } from "../../../../../build/generated/texts"
import { FriendListType } from "../../../../config/contract/friends"
import { TimeUtil } from "../../../../core/util/TimeUtil"
import { Label } from "../../../../engine/components/Label"
import { Sprite } from "../../../../engine/components/Sprite"
import { ListItem } from "../../../../ui/list/ListItem"
import type { UIList } from "../../../../ui/list/UIList"
import { RedPointType } from "../../../../ui/red/RedPointType"
import { BaseSubView } from "../../../../ui/view/BaseSubView"
import { showHead } from "../../../shared/widgets/heads"
import { FriendDefine } from "../../friend/FriendDefine"
import { ChatDefine, ChatEventDefine } from "../ChatDefine"
import { type ChatView, PrivatePage } from "../ChatView"

/** A friend, or the customer service agent. */
type Entry = FriendRoleInfo | { role_id: number; name: string; is_online: number; kf_uid: number }

class FriendRow extends ListItem<Entry, ChatFriendSubView> {
  override onInit(): void {
    // Works for both kinds of entry, since the agent's row carries `VIPGmUid` as its `role_id`.
    this.onClick("chatBtn", () => this.view.window.showPrivateChatConetnt(this.data.role_id))
    this.onClick("normaltem/head", () => ISN("FriendControl").reqOtherRoleNotice(this.data.role_id))
  }

  override onRender(entry: Entry): void {
    // The presence of the key `kf_uid` tells the agent from a friend, so friend records must not
    // have a field of that name. The check also narrows the type for the lines below.
    const isAgent = "kf_uid" in entry
    this.need("gmItem").active = isAgent
    this.need("normaltem").active = !isAgent
    // Set before the early return because both kinds of row show it.
    this.need("lineState", Sprite).grey = !entry.is_online
    if (isAgent) {
      this.need("gmItem/name", Label).text = entry.name
      return
    }
    const { name, lv, cur_power, is_online, offline_time, head } = entry
    this.need("normaltem/name", Label).text = `${name}    Lv.${lv}`
    this.need("normaltem/battle", Label).text = `${GetLanguage(Texts.PowerOfFriend)}${cur_power}`
    // Friends who are online get an empty text, which also clears the time of an earlier render.
    const lastSeen = is_online ? "" : `${TimeUtil.getDateDiff(offline_time)}${GetLanguage(Texts.LastSeenSuffix)}`
    this.need("normaltem/time", Label).text = lastSeen
    showHead(this.view, this.need("normaltem/head"), head)
  }
}

/** Lists friends, and opens a private chat with the tapped one. */
export class ChatFriendSubView extends BaseSubView {
  /**
   * Set in `onInit`, so it must not be used before that.
   */
  #list!: UIList<FriendRow>

  override onInit(): void {
    this.#list = this.addList("ScrollView", FriendRow)
    this.onClick("priviateChatBtn", () => this.window.showPrivateChatType(PrivatePage.Conversations))
    this.addRedPoint("private_red", this.need("priviateChatBtn"), { x: 31, y: 16 }, RedPointType.Dot, 0.7)
  }

  override registerUpdateHandler(): void {
    const { UpdateGmList, UpdateGmOpenInfo } = ChatEventDefine
    for (const event of [FriendDefine.FriendInfoBack, UpdateGmList, UpdateGmOpenInfo])
      this.addEvent(event, this.UpdateScroll)
  }

  override onAfterOpen(): void {
    // Further pages are requested when the list asks for them; their rows appear through
    // `UpdateScroll`, not through this callback.
    this.#list.nextPage = () => ISN("FriendControl").reqMoreFriends()
    ISN("FriendControl").reqFriendList(FriendListType.FriendList, 1)
    this.UpdateScroll()
    this.#list.scrollTo(0, 0)
  }

  /**
   * The cast holds just while this view is a child of `ChatView`.
   */
  get window(): ChatView {
    return this.parentView as ChatView
  }

  UpdateScroll(): void {
    const data = ISN("ChatDataCache")
    // The spread makes a copy, so the `unshift` below does not add the agent to the array that
    // `FriendModel` returned. A missing list counts as empty.
    const rows: Entry[] = [...(ISN("FriendModel").GetListByType(FriendListType.FriendList) ?? [])]
    // Just the first agent of the list is used. With the service closed or the list empty, there
    // is no agent row.
    const agent = data.GetGmIsOpen() ? data.GetKfList()[0] : undefined
    if (agent) {
      // The agent's fields are renamed to those of a friend, so that `FriendRow` can read
      // `role_id`, `name` and `is_online` from either.
      const { name, online_state: is_online, uid: kf_uid } = agent
      rows.unshift({ role_id: ChatDefine.VIPGmUid, name, is_online, kf_uid })
    }
    this.#list.datas = rows
    this.need("empty").active = !rows.length
  }
}
