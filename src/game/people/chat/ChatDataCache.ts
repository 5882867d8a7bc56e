import type { ChatInfo, Messages } from "../../../../build/generated/messages"
import { Texts } from "../../../../build/generated/texts"
import { getOrAdd } from "../../../base/getOrAdd"
import { printLogException } from "../../../base/log"
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { PlayerAttr } from "../../../config/contract/character"
import { Channel, ChannelChange, ChatContentType, ChatLinkType } from "../../../config/contract/chat"
import { ClientData, ClientDataUpdate } from "../../../config/contract/clientData"
import { StringUtil } from "../../../core/util/StringUtil"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { platform } from "../../../engine/platform"
import { LoginEventDefine } from "../../../net/login/LoginEventDefine"
import { countRed } from "../../../ui/red/countRed"
import { tip } from "../../../ui/text/tip"
import { RoleEventDefine } from "../../hero/role/RoleDefine"
import { FLOATING } from "../../shared/CommonDefine"
import { GameSettingKey } from "../../shared/settings/GameSettingKeyDefine"
import {
  ChatDefine,
  ChatEventDefine,
  ChatExtElemDefine,
  ChatFaceSizeDefine,
  type ChatMessage,
  type ChatPartner,
  ChatTempViewType,
  EPvpShareType,
  type FaceSize,
  ToggleToChannel,
  ViewType,
} from "./ChatDefine"
import { refuseBelowChatLevel } from "./public/refuseBelowChatLevel"
import { ServiceCache } from "./service/ServiceCache"
import { type ShareData, shareLink } from "./shareLinks"

declare global {
  interface Singletons {
    ChatDataCache: ChatDataCache
  }
}

interface Recording {
  voicePath: string
  vcode: string
  text: string
}

const DEFAULT_FACE_SIZE = "1"
/** Milliseconds within which a repeated tap posts the same card only once. */
const REPEAT_TIME = 1000
/** Positions in the `string_list` of a wedding invitation. */
const INVITATION_TEXTS = { time: 0, self: 1, lover: 2 }

/**
 * The state of the chat: the messages of all channels and private conversations, their partners with the numbers of
 * unread messages, and the list of bans. Returned lists are live: copy them before you change them.
 */
export class ChatDataCache extends ServiceCache {
  readonly chatMessageDict = new Map<Channel, ChatMessage[]>()
  /** By the role id of the partner. */
  readonly privateChatDict = new Map<number, ChatMessage[]>()
  readonly chatFriendInfoList = new Map<number, ChatPartner>()
  /** Partners whose history was loaded on this connection. */
  readonly isReqprivateChatHis = new Set<number>()
  /** End times of chat bans in server seconds, by role id. */
  readonly banRoleList = new Map<number, number>()
  /** The total number of unread private messages. */
  privateChatRed = 0
  /** The partner of the conversation on the screen, or 0. */
  override chatTarget = 0
  /** Channels that the server has opened. */
  openChannelList: Channel[] = []
  readonly openTempViewType = new Set<ViewType>()
  is_auto_play = false
  is_need_update_list = false
  readonly sound_list: Recording[] = []
  showAnswerTip = true

  constructor() {
    super()
    normalEvent.on(RoleEventDefine.ROLE_INFO_UPDATE, this.#onRole, this)
    normalEvent.on(LoginEventDefine.UPLOADSOUND_BACK, this.setSound, this)
    normalEvent.on(LoginEventDefine.RECONNECT_NET_LINK, this.#onReconnect, this)
  }

  clear(): void {
    this.chatMessageDict.clear()
    this.privateChatDict.clear()
    this.chatFriendInfoList.clear()
    this.banRoleList.clear()
    this.privateChatRed = 0
    this.chatTarget = 0
    this.resetSound()
    this.is_need_update_list = false
  }

  // Messages

  override GetChatInfo(channel: Channel, target_id = 0): ChatMessage[] {
    const list = channel === Channel.Private ? this.privateChatDict.get(target_id) : this.chatMessageDict.get(channel)
    return list ?? []
  }

  /** Returns the latest message of all private conversations. */
  GetNewestPrivateInfo(): ChatMessage | undefined {
    // The history of a conversation may not be loaded yet, and a new partner may not be listed yet.
    const listed = Array.from(this.chatFriendInfoList.values(), ({ chat_info }) => chat_info)
    const stored = Array.from(this.privateChatDict.values(), messages => messages.at(-1))
    let newest: ChatMessage | undefined
    for (const message of [...listed, ...stored])
      if (message && (!newest || message.time > newest.time)) newest = message
    return newest
  }

  GetLinksByType(chat: ChatMessage, type: number): ChatMessage["links"][number] | null {
    return chat.links.find(link => link.type === type) ?? null
  }

  /** Returns the picture of an emoticon and its size on the screen. */
  GetFaceIconByContent(content: string): [icon: string, size: FaceSize] {
    const size = content.split("_")[1]
    const known = ChatFaceSizeDefine[size ?? DEFAULT_FACE_SIZE] ?? ChatFaceSizeDefine[DEFAULT_FACE_SIZE]!
    return [size ? content : `${content}_${DEFAULT_FACE_SIZE}`, known]
  }

  /** Stores a new message. */
  override InsertNewMsg({ channel, target_id, chat_info }: Messages["chat.chat_message_s2c"]): void {
    if (!chat_info) return
    const message = toChatMessage(chat_info, channel, target_id)
    const list = this.#listOf(message)
    if (list.length >= ChatDefine.ChatLimitNum) list.shift()
    list.push(message)
    if (channel === Channel.Private) this.#updatePartner(message, true)
    normalEvent.emit(ChatEventDefine.InsertNewMsg, message)
  }

  override UpdateChatHistoryMessage({ channel, target_id, chat_history }: Messages["chat.chat_history_s2c"]): void {
    if (channel === Channel.Private) {
      if (target_id <= 0 || this.isReqprivateChatHis.has(target_id)) return
      this.isReqprivateChatHis.add(target_id)
      this.privateChatDict.set(target_id, [])
    } else this.chatMessageDict.set(channel, [])
    if (!chat_history.length) return
    for (const info of [...chat_history].sort((a, b) => a.time - b.time)) {
      const message = toChatMessage(info, channel, target_id)
      this.#listOf(message).push(message)
      if (channel === Channel.Private) this.#updatePartner(message, false)
    }
    normalEvent.emit(ChatEventDefine.UpdateChatMsg, channel, target_id)
  }

  // Private conversations

  GetChatFriendInfoList(): ReadonlyMap<number, ChatPartner> {
    return this.chatFriendInfoList
  }

  GetChatFriendInfoListById(role_id: number): ChatPartner | undefined {
    return this.chatFriendInfoList.get(role_id)
  }

  GetPrivateRed(): number {
    return this.privateChatRed + this.GetVipGmRed()
  }

  override GetChatRed(): number {
    return this.GetPrivateRed() + this.GetRedBagRed()
  }

  /** Sets the partner whose conversation is on the screen. */
  SetChatTarget(role_id = 0): void {
    this.chatTarget = role_id
  }

  ReqPrivateChatHisByOnce(role_id: number): void {
    if (role_id !== ChatDefine.VIPGmUid && !this.isReqprivateChatHis.has(role_id))
      ISN("ChatControl").reqChatHistory(Channel.Private, role_id)
  }

  /** Requests the state of all partners. */
  ReqPrivateChatFriend(): void {
    const known = [...this.chatFriendInfoList.values()].filter(({ chat_info }) => chat_info)
    const ids = new Set([...known.map(({ role_id }) => role_id), ...this.privateChatDict.keys()])
    ids.delete(ChatDefine.VIPGmUid)
    ISN("ChatControl").reqFriendInfoList([...ids])
  }

  UpdateChatFriendInfoList({ friend_info_list }: Messages["chat.chat_friend_info_list_s2c"]): void {
    for (const { chat_info, ...partner } of friend_info_list) {
      const { role_id } = partner
      if (role_id === ChatDefine.VIPGmUid) continue
      const last = chat_info ? toChatMessage(chat_info, Channel.Private, role_id) : undefined
      this.chatFriendInfoList.set(role_id, { ...partner, chat_info: last })
    }
    this.#countUnread()
    normalEvent.emit(ChatEventDefine.UpdateChatFriendInfo)
  }

  ReadChat({ target_id, history_read_time }: Messages["chat.chat_history_read_s2c"]): void {
    const partner = this.chatFriendInfoList.get(target_id)
    if (!partner?.num) return
    partner.num = 0
    partner.history_read_time = history_read_time
    this.#countUnread(true)
  }

  /** Removes a blocked player's private conversation and the player's messages in all channels. */
  override RemoveFriendDataByBlack(role_id: number): void {
    this.isReqprivateChatHis.delete(role_id)
    const hadUnread = !!this.chatFriendInfoList.get(role_id)?.num
    const hadMessages = this.privateChatDict.delete(role_id)
    const wasPartner = this.chatFriendInfoList.delete(role_id)
    const hadLines = this.#removeLines(message => message.role_id === role_id)
    if (hadMessages || wasPartner || hadLines) normalEvent.emit(ChatEventDefine.UpdateChatMsg)
    if (hadMessages || wasPartner) {
      normalEvent.emit(ChatEventDefine.UpdateBlackMsg)
      normalEvent.emit(ChatEventDefine.RemoveChatFiriend, role_id)
    }
    this.#countUnread(hadUnread)
  }

  // Bans and channels

  /** Returns the end time of a player's chat ban in server seconds. */
  GetIsBanRole(role_id: number): number | undefined {
    return this.banRoleList.get(role_id)
  }

  /** Whether the player's level is high enough to chat. */
  IsOpenInput(): boolean {
    return ISN("RoleDataCache").GetLevel() >= ConfigGlobal.chat_level
  }

  /** Returns whether the player can open a channel, and the reason if not. */
  ChannelIsShow(channel: Channel): [canShow: boolean, reason: string] {
    if (channel === Channel.Guild) return [ISN("RoleDataCache").HasGuild(), GetLanguage(Texts.NoGuildYet)]
    return [true, ""]
  }

  /** Replaces the list of bans and removes the messages of banned players. */
  UpdateBanRoleList({ role_id }: Messages["chat.ban_chat_s2c"]): void {
    this.banRoleList.clear()
    let hadUnread = false
    for (const { k, v } of role_id) {
      if (this.banRoleList.has(k)) continue
      this.banRoleList.set(k, v)
      hadUnread ||= !!this.chatFriendInfoList.get(k)?.num
      this.privateChatDict.delete(k)
      this.chatFriendInfoList.delete(k)
    }
    this.#removeLines(message => this.banRoleList.has(message.role_id))
    if (role_id.length) normalEvent.emit(ChatEventDefine.UpdateChatMsg)
    this.#countUnread(hadUnread)
  }

  initChannelList(list: readonly Channel[]): void {
    this.openChannelList = [...list]
    for (const channel of list) ISN("ChatControl").reqChatHistory(channel)
    normalEvent.emit(ChatEventDefine.ChannelListUpdate)
  }

  updateChannelList(type: number, channel: Channel): void {
    this.openChannelList = this.openChannelList.filter(open => open !== channel)
    if (type === ChannelChange.Opened) {
      this.openChannelList.push(channel)
      ISN("ChatControl").reqChatHistory(channel)
    }
    normalEvent.emit(ChatEventDefine.ChannelListUpdate)
  }

  /** The tabs of the chat window. */
  getChannelList(): ViewType[] {
    const { World, Private, Guild, News } = ViewType
    const opened = Object.entries(ToggleToChannel).filter(([, channel]) => this.openChannelList.includes(channel))
    const temporary = ChatTempViewType.filter(tab => this.openTempViewType.has(tab))
    const tabs = new Set([World, Private, Guild, News, ...opened.map(([tab]) => +tab), ...temporary])
    return [...tabs].sort((a, b) => a - b)
  }

  SetOpenTempViewTypeState(viewType: ViewType, on: boolean): void {
    if (on) this.openTempViewType.add(viewType)
    else this.openTempViewType.delete(viewType)
  }

  // Cards

  #lastCard = { key: "", at: 0 }

  /**
   * Posts a card. Returns false if it wasn't sent. Fights always go to the World channel. A quick second tap doesn't
   * post the card again.
   */
  SendShareData<K extends ChatLinkType>(
    linkType: K,
    data: ShareData[K],
    channel: Channel,
    target_id = 0,
    shareType = EPvpShareType.default,
  ): boolean {
    if (refuseBelowChatLevel(Texts.ShareFromLevel)) return false
    const share = shareLink(linkType, data, shareType)
    if (!share) return false
    const isFight = linkType === ChatLinkType.PvpShare
    const key = JSON.stringify([channel, target_id, share])
    const at = platform.now()
    if (key === this.#lastCard.key && at - this.#lastCard.at < REPEAT_TIME) return true
    const [room, partner] = isFight ? [Channel.World, 0] : [channel, target_id]
    const isSent = ISN("ChatControl").reqChatMessage(
      room,
      ChatContentType.Share,
      share.content,
      partner,
      [share.link],
      [],
      share.lang_args,
    )
    if (!isSent) return false
    this.#lastCard = { key, at }
    // Calls for help against thieves have a tip of their own.
    if (linkType !== ChatLinkType.FarmHelp && !isOnScreen(room, partner)) tip(Texts.SentToChat)
    return true
  }

  // Voice

  /** Sets the time from which on voice messages are played automatically. 0: no time is set. */
  SetAutoTimer(time = TimeUtil.serverTime, flag = false): void {
    ISN("GameSetting").set(GameSettingKey.AUTO_VOICE_TIME, time)
    this.is_need_update_list = flag
  }

  SetAutoPlay(on: boolean): void {
    this.is_auto_play = on
  }

  IsInAutoPlay(): boolean {
    return this.is_auto_play
  }

  SetNeedUpdateVoice(on: boolean): void {
    this.is_need_update_list = on
  }

  IsInNeedUpdateVoice(): boolean {
    return this.is_need_update_list
  }

  setSound({ voicePath, vcode }: Omit<Recording, "text">): void {
    this.sound_list.push({ voicePath, vcode, text: "" })
  }

  setSoundTxt(vcode: string, text: string): void {
    for (const sound of this.sound_list) if (sound.vcode === vcode) sound.text = text
    normalEvent.emit(LoginEventDefine.UPLOADSOUNDText_BACK)
  }

  GetSound(): Recording | undefined {
    return this.sound_list.at(-1)
  }

  resetSound(): void {
    this.sound_list.length = 0
  }

  /** Whether the hint for answers to the guild quiz is still to be shown. */
  SetShowAnswerTip(on: boolean): void {
    this.showAnswerTip = on
  }

  GetShowAnswerTip(): boolean {
    return this.showAnswerTip
  }

  /** Removes messages from all channels. Returns whether there were any. */
  #removeLines(isGone: (message: ChatMessage) => boolean): boolean {
    const hadAny = [...this.chatMessageDict.values()].some(list => list.some(isGone))
    for (const [channel, list] of this.chatMessageDict)
      this.chatMessageDict.set(
        channel,
        list.filter(message => !isGone(message)),
      )
    return hadAny
  }

  #listOf({ channel, friend_id = 0 }: ChatMessage): ChatMessage[] {
    const lists: Map<number, ChatMessage[]> = channel === Channel.Private ? this.privateChatDict : this.chatMessageDict
    const key = channel === Channel.Private ? friend_id : channel
    return getOrAdd(lists, key, () => [])
  }

  /**
   * Stores the last message of a partner. New messages also count as unread; for those of the history the server sends
   * the count. Except for customer service, partners are only added by `UpdateChatFriendInfoList`.
   */
  #updatePartner(message: ChatMessage, isNew: boolean): void {
    const { friend_id = 0, is_my, head, name } = message
    const partner = this.chatFriendInfoList.get(friend_id)
    const fresh = { role_id: friend_id, head, name, is_online: 1, chat_info: message, history_read_time: 0 }
    if (friend_id === ChatDefine.VIPGmUid) {
      if (partner) partner.chat_info = message
      else {
        const agent = this.GetKfList()[0]?.name ?? (is_my ? this.GetGmName() : name)
        this.chatFriendInfoList.set(friend_id, { ...fresh, name: agent, num: 0 })
      }
      return
    }
    if (!partner) return
    partner.chat_info = message
    if (is_my || !isNew) return
    if (friend_id === this.chatTarget) {
      this.chatFriendInfoList.set(friend_id, { ...fresh, num: 1 })
      return
    }
    partner.num++
    this.privateChatRed++
    this.showRed()
  }

  /** Counts unread messages, except in the conversation on the screen. With `force` always updates the red dots. */
  #countUnread(force = false): void {
    const before = this.privateChatRed
    this.privateChatRed = 0
    for (const { role_id, chat_info, num } of this.chatFriendInfoList.values())
      if (chat_info && role_id !== this.chatTarget && role_id !== ChatDefine.VIPGmUid) this.privateChatRed += num
    if (force || this.privateChatRed !== before) this.showRed()
  }

  protected override showRed(): void {
    normalEvent.emit(ChatEventDefine.UpdateChatRed)
  }

  #onRole(changed: Readonly<Partial<Record<number, true>>>): void {
    if (!changed[PlayerAttr.ROLE_ATTR_GUILD_ID]) return
    ISN("ChatControl").send_red_all_list_c2s()
    if (ISN("RoleDataCache").HasGuild()) {
      ISN("ChatControl").reqChatHistory(Channel.Guild)
      return
    }
    this.chatMessageDict.set(Channel.Guild, [])
    normalEvent.emit(ChatEventDefine.UpdateChatMsg)
  }

  /** Loads the messages that were sent while the connection was lost. */
  #onReconnect(): void {
    this.isReqprivateChatHis.clear()
    if (this.chatTarget) this.ReqPrivateChatHisByOnce(this.chatTarget)
    for (const channel of [Channel.World, Channel.Guild, Channel.News, ...this.openChannelList])
      ISN("ChatControl").reqChatHistory(channel)
    this.isLoadGmHistory = false
    roleControl.send_3_29_All(ClientData.GmChat, ClientDataUpdate.Request, [])
  }
}

/** Whether the chat window is on top and shows a channel, or the private conversation with `partner`. */
function isOnScreen(channel: Channel, partner: number): boolean {
  const chat = uiMgr.getOpenView("ChatView")
  const shown = uiMgr.GetTopOpenView(FLOATING) === chat ? chat?.chatContentView : undefined
  return !!shown?.isActive && shown.channel === channel && shown.targetId === partner
}

/** Converts a message of the server and adds the derived properties. */
function toChatMessage(info: ChatInfo, channel: Channel, target_id: number): ChatMessage {
  const roleId = ISN("RoleDataCache").GetRoleId()
  // Messages stored on the server may contain an old height and time caption.
  const message: ChatMessage = {
    ...info,
    is_my: info.role_id === roleId,
    channel,
    height: undefined,
    timeStr: undefined,
  }
  if (channel === Channel.Private) message.friend_id = target_id === roleId ? info.role_id : target_id
  for (const { field, num } of info.ext_list) {
    const name = ChatExtElemDefine[field as keyof typeof ChatExtElemDefine]
    if (name) message[name] = num
  }
  message.links = info.links.map(link => {
    if (link.type !== ChatLinkType.WeddingInvite) return link
    const { time, self, lover } = INVITATION_TEXTS
    const [names, kind = 0] = [link.string_list, link.args_list[0]]
    return { ...link, args_list: [kind, names[self] ?? "", names[lover] ?? ""], string_list: [names[time] ?? ""] }
  })
  try {
    if (info.lang_args) message.content = StringUtil.GetFullStringByP_lang_info(info.lang_args)
  } catch (error) {
    // An invalid message must not prevent the others from being shown.
    printLogException(error, "chat")
  }
  return message
}

const cache = () => ISN("ChatDataCache")
countRed("private_red", () => cache().GetPrivateRed())
countRed("chat_red", () => cache().GetChatRed())
countRed("send_red_bag", () => cache().GetSendRedBagRed())
countRed("grab_red_bag", () => cache().GetGrabRedBagRed())
countRed("red_bag", () => cache().GetRedBagRed())
countRed("vip_btnRed", () => cache().GetVipBtnRed())
