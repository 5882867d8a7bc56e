import { Texts } from "../../../../../build/generated/texts"
import { TimeUtil } from "../../../../core/util/TimeUtil"
import { Label } from "../../../../engine/components/Label"
import { ScrollView } from "../../../../engine/components/ScrollView"
import { Sprite } from "../../../../engine/components/Sprite"
import { ListItem } from "../../../../ui/list/ListItem"
import type { UIList } from "../../../../ui/list/UIList"
import { BaseSubView } from "../../../../ui/view/BaseSubView"
import { showHead } from "../../../shared/widgets/heads"
import {
  Channel,
  ChatContentType,
  ChatDefine,
  ChatEventDefine,
  type ChatMessage,
  type ChatPartner,
} from "../ChatDefine"
import { type ChatView, PrivatePage } from "../ChatView"

/** As much of the last message as the row has room for. */
const MOST_LETTERS = 13

class TalkRow extends ListItem<ChatPartner, ChatPrivateChatView> {
  override onInit(): void {
    this.onClick(this.node, () => this.view.window.showPrivateChatConetnt(this.data.role_id))
    this.onClick("head", () => {
      if (!isAgent(this.data)) ISN("FriendControl").reqOtherRoleNotice(this.data.role_id)
    })
  }

  override onRender(partner: ChatPartner): void {
    const data = ISN("ChatDataCache")
    const isService = isAgent(partner)
    const unread = isService ? data.GetVipGmRed() : partner.num
    const isHere = isService ? data.GetKfList()[0]?.online_state === 1 : !!partner.is_online
    showHead(this.view, this.need("head"), partner.head)
    this.need("head").active = !isService
    this.need("gmIcon").active = isService
    this.need("name", Label).text = isService ? data.GetGmName() : partner.name
    this.need("noRead", Label).text = unread > 0 ? `[${unread}]` : ""
    this.need("lineState", Sprite).grey = !isHere
    if (partner.chat_info) this.#showLast(partner.chat_info)
  }

  #showLast({ type, content, time }: ChatMessage): void {
    const isFace = type === ChatContentType.Face
    const face = this.need("face", Sprite)
    face.node.active = isFace
    if (isFace) this.view.loadIcon(face, "icon_chat", ISN("ChatDataCache").GetFaceIconByContent(content)[0])
    const text = type === ChatContentType.Pic ? GetLanguage(Texts.Picture) : content
    this.need("content", Label).text = isFace ? "" : shorten(text)
    this.need("time", Label).text = TimeUtil.getDateDiff(time)
  }
}

/** With whom the player talks, the newest word first. */
export class ChatPrivateChatView extends BaseSubView {
  #list!: UIList<TalkRow>

  override onInit(): void {
    this.#list = this.addUIList(this.need("ScrollView", ScrollView), TalkRow)
    this.onClick("friendBtn", () => this.window.showPrivateChatType(PrivatePage.Friends))
  }

  override registerUpdateHandler(): void {
    this.addEvent(ChatEventDefine.InsertNewMsg, this.UpdateScroll)
    const { UpdateChatFriendInfo, UpdateBlackMsg, UpdateGmList, UpdateGmOpenInfo } = ChatEventDefine
    for (const event of [UpdateChatFriendInfo, UpdateBlackMsg, UpdateGmList, UpdateGmOpenInfo])
      this.addEvent(event, () => this.UpdateScroll())
    // A message is counted after it was added.
    this.addEvent(ChatEventDefine.UpdateChatRed, () => this.#list.updateAll())
  }

  override onAfterOpen(): void {
    ISN("ChatControl").send_customer_service_kf_list_c2s()
    this.UpdateScroll()
    this.#list.scrollTo(0, 0)
    ISN("ChatDataCache").ReqPrivateChatFriend()
  }

  get window(): ChatView {
    return this.parentView as ChatView
  }

  UpdateScroll(message?: ChatMessage): void {
    if (message && message.channel !== Channel.Private) return
    const partners = [...ISN("ChatDataCache").GetChatFriendInfoList().values()].filter(({ chat_info }) => chat_info)
    const last = ({ chat_info }: ChatPartner) => chat_info!.time
    partners.sort((a, b) => Number(isAgent(b)) - Number(isAgent(a)) || last(b) - last(a))
    this.#list.datas = partners
    this.need("empty").active = !partners.length
  }
}

function isAgent({ role_id }: ChatPartner): boolean {
  return role_id === ChatDefine.VIPGmUid
}

/** Never through the middle of a letter that takes two units. */
function shorten(text: string): string {
  if (text.length < MOST_LETTERS) return text
  const end = /[\uD800-\uDBFF]/.test(text[MOST_LETTERS - 1]!) ? MOST_LETTERS - 1 : MOST_LETTERS
  return `${text.slice(0, end)}...`
}
