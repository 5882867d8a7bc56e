/*
 * Shows the private conversations inside `ChatView`, each with its partner, unread count and last
 * message. Opening the view only sends requests; the rows are set later, when an event from
 * `ChatEventDefine` runs `UpdateScroll`. That method reads the partners from `ChatDataCache`,
 * sorts them and hands them to the list. A change of the unread counts merely renders the existing
 * rows again.
 */
import { Texts } from "../../../../../build/generated/texts"
import { Channel, ChatContentType } from "../../../../config/contract/chat"
import { TimeUtil } from "../../../../core/util/TimeUtil"
import { Label } from "../../../../engine/components/Label"
import { Sprite } from "../../../../engine/components/Sprite"
import { ListItem } from "../../../../ui/list/ListItem"
import type { UIList } from "../../../../ui/list/UIList"
import { mirrorChild } from "../../../../ui/text/gameText"
import { BaseSubView } from "../../../../ui/view/BaseSubView"
import { showHead } from "../../../shared/widgets/heads"
import { ChatDefine, ChatEventDefine, type ChatMessage, type ChatPartner } from "../ChatDefine"
import { type ChatView, PrivatePage } from "../ChatView"

/** The number of characters that a row shows of the last message. */
const MAX_LENGTH = 13

class ConversationRow extends ListItem<ChatPartner, ChatPrivateChatView> {
  override onInit(): void {
    mirrorChild(this.need("name/gmIcon"))
    this.onClick(this.node, () => this.view.window.showPrivateChatConetnt(this.data.role_id))
    this.onClick("head", () => {
      // The agent is no player whose details could be requested, so a tap on that head does
      // nothing.
      if (!isAgent(this.data)) ISN("FriendControl").reqOtherRoleNotice(this.data.role_id)
    })
  }

  override onRender(partner: ChatPartner): void {
    const data = ISN("ChatDataCache")
    const isService = isAgent(partner)
    // The agent's unread count and online state come from the customer service data in the cache,
    // not from the partner record that serves for players.
    const unread = isService ? data.GetVipGmRed() : partner.num
    const isOnline = isService ? data.GetKfList()[0]?.online_state === 1 : !!partner.is_online
    showHead(this.view, this.need("head"), partner.head)
    this.need("head").active = !isService
    for (const part of ["gmBg", "gmIcon", "name/gmIcon"]) this.need(part).active = isService
    this.need("bg").active = !isService
    this.need("name", Label).text = partner.name
    this.need("noRead", Label).text = unread > 0 ? `【${unread}】` : ""
    this.need("lineState", Sprite).grey = !isOnline
    // `UpdateScroll` lets through just partners with a `chat_info`, so the rows it sets have a
    // last message.
    if (partner.chat_info) this.#showLastMessage(partner.chat_info)
  }

  #showLastMessage({ type, content, time }: ChatMessage): void {
    const isFace = type === ChatContentType.Face
    const face = this.need("face", Sprite)
    // Face and text exclude each other. Both are set on each call, so a row that showed a face can
    // show a text next time.
    face.node.active = isFace
    if (isFace) this.view.loadIcon(face, "icon_chat", ISN("ChatDataCache").GetFaceIconByContent(content)[0])
    const text = type === ChatContentType.Pic ? GetLanguage(Texts.Picture) : shorten(content)
    this.need("content", Label).text = isFace ? "" : text
    this.need("time", Label).text = TimeUtil.getDateDiff(time)
  }
}

/** Lists the private conversations, the latest first. The list is filled when the server has sent their state. */
export class ChatPrivateChatView extends BaseSubView {
  #list!: UIList<ConversationRow>

  override onInit(): void {
    this.#list = this.addList("ScrollView", ConversationRow)
    this.onClick("friendBtn", () => this.window.showPrivateChatType(PrivatePage.Friends))
  }

  override registerUpdateHandler(): void {
    // Passed directly, so that `UpdateScroll` receives the new message and can check its channel.
    this.addEvent(ChatEventDefine.InsertNewMsg, this.UpdateScroll)
    const { UpdateChatFriendInfo, UpdateBlackMsg, UpdateGmList, UpdateGmOpenInfo } = ChatEventDefine
    // The arrow functions drop the arguments of these events. Otherwise `UpdateScroll` would take
    // them for a message and might return early.
    for (const event of [UpdateChatFriendInfo, UpdateBlackMsg, UpdateGmList, UpdateGmOpenInfo])
      this.addEvent(event, () => this.UpdateScroll())
    // The unread messages are counted after InsertNewMsg.
    this.addEvent(ChatEventDefine.UpdateChatRed, () => this.#list.updateAll())
  }

  override onAfterOpen(): void {
    ISN("ChatControl").send_customer_service_kf_list_c2s()
    this.#list.scrollTo(0, 0)
    ISN("ChatDataCache").ReqPrivateChatFriend()
  }

  get window(): ChatView {
    return this.parentView as ChatView
  }

  /**
   * Without a message the list is always rebuilt; with one, only if it belongs to the private
   * channel.
   */
  UpdateScroll(message?: ChatMessage): void {
    if (message && message.channel !== Channel.Private) return
    const partners = [...ISN("ChatDataCache").GetChatFriendInfoList().values()].filter(({ chat_info }) => chat_info)
    // The assertion relies on the filter above, which removed the partners without a last message.
    const lastTime = ({ chat_info }: ChatPartner) => chat_info!.time
    // The agent comes first whatever the time. An agent at time 50 and players at 100 and 300 give
    // the order agent, 300, 100.
    partners.sort((a, b) => Number(isAgent(b)) - Number(isAgent(a)) || lastTime(b) - lastTime(a))
    this.#list.datas = partners
    this.need("empty").active = !partners.length
  }
}

function isAgent({ role_id }: ChatPartner): boolean {
  return role_id === ChatDefine.VIPGmUid
}

/** Shortens a text without splitting a surrogate pair. */
function shorten(text: string): string {
  if (text.length < MAX_LENGTH) return text
  // Lengths count UTF-16 units. If the unit at index 12 is the first half of a pair, the cut moves
  // from 13 to 12 and the whole character is dropped.
  const end = /[\uD800-\uDBFF]/.test(text[MAX_LENGTH - 1]!) ? MAX_LENGTH - 1 : MAX_LENGTH
  return `${text.slice(0, end)}...`
}
