import type { ChatFriendInfo, ChatInfo, ChatLink, Messages } from "../../../../build/generated/messages"
import { Texts } from "../../../../build/generated/texts"
import { event } from "../../../base/event"
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { Channel, ChatContentType, ChatField, ChatLinkType, ServerCard } from "../../../config/contract/chat"

export { Channel, ChatContentType, ChatLinkType, RedBagState, RedBagType } from "../../../config/contract/chat"

/** The tabs of the chat window, in their order. */
export enum ViewType {
  Cross = 0,
  World = 1,
  Private = 2,
  Guild = 3,
  News = 4,
  Marry = 5,
}

/** Cards by which the server itself speaks: nobody is shown as their sender. */
export const serversCards: ReadonlySet<number> = new Set([
  ServerCard.Message,
  ChatLinkType.GuildBossNotice,
  ServerCard.QuizNotice,
  ServerCard.QuizResult,
  ServerCard.QuizAnswer,
  ServerCard.News,
  ServerCard.RedBagTip,
])

/** Which replay the card of a fight opens. */
export enum EPvpShareType {
  default = 0,
  farmBattle = 1,
  roleSolo = 2,
  crossPvp = 3,
  parkingBattle = 4,
  slaveBattle = 5,
}

export const ChatDefine = {
  Channel,
  ViewType,
  ChatContentType,
  ChatLinkType,
  /** A list that live messages fill grows no longer than this. */
  ChatLimitNum: ConfigGlobal.chat_records_number,
  ChatShowLimitNum: 1000,
  GmShowTime: 86_400,
  GmChatSpaceTime: 5,
  /** The partner under whom the talk with customer service is kept. */
  VIPGmUid: 1,
  VipChatMsgLenLimit: 1000,
} as const

/** Tabs that features switch on for a while. */
export const ChatTempViewType: readonly ViewType[] = [ViewType.Marry]

export const ChannelToToggle: Readonly<Record<Channel, ViewType>> = {
  [Channel.World]: ViewType.World,
  [Channel.Private]: ViewType.Private,
  [Channel.Guild]: ViewType.Guild,
  [Channel.News]: ViewType.News,
  [Channel.Cross]: ViewType.Cross,
  [Channel.Marry]: ViewType.Marry,
}

export const ToggleToChannel: Readonly<Record<ViewType, Channel>> = {
  [ViewType.Cross]: Channel.Cross,
  [ViewType.World]: Channel.World,
  [ViewType.Private]: Channel.Private,
  [ViewType.Guild]: Channel.Guild,
  [ViewType.News]: Channel.News,
  [ViewType.Marry]: Channel.Marry,
}

/** The texts that name the channels. */
export const ChannelName: Readonly<Record<Channel, number>> = {
  [Channel.World]: Texts.World,
  [Channel.Guild]: Texts.Guild,
  [Channel.Private]: Texts.Private,
  [Channel.News]: Texts.News,
  [Channel.Cross]: Texts.AllServers,
  [Channel.Marry]: Texts.Wedding,
}

/** What the stored message calls the extra fields. */
export const ChatExtElemDefine = {
  [ChatField.GuildCareer]: "guildCareer",
  [ChatField.GuildAnswer]: "guildAnswer",
  [ChatField.Title]: "title",
  [ChatField.Bubble]: "bubble",
  [ChatField.Country]: "country",
} as const

export interface FaceSize {
  width: number
  height: number
  scale: number
}

export const ChatFaceSizeDefine: Readonly<Record<string, FaceSize>> = {
  1: { width: 60, height: 60, scale: 1 },
  2: { width: 120, height: 120, scale: 1 },
}

/** A message as it is kept: what the server sent, and what all screens want to know of it. */
export interface ChatMessage extends Omit<ChatInfo, "links">, Extra {
  /** An invitation to a wedding has two names among its values. */
  links: (Omit<ChatLink, "args_list"> & { args_list: (number | string)[] })[]
  is_my: boolean
  channel: Channel
  /** The partner of a private talk. */
  friend_id?: number
  /** The time above it, and its height in the list, as far as it was shown already. */
  timeStr?: string
  height?: number
}
type Extra = Partial<Record<(typeof ChatExtElemDefine)[keyof typeof ChatExtElemDefine], number>>

/** Somebody with whom the player talks, with the last message and the count of unread ones. */
export interface ChatPartner extends Omit<ChatFriendInfo, "chat_info"> {
  chat_info?: ChatMessage
}

/** A card that waits in the line of the chat for the player's next send. */
export interface ChatShareCache {
  contentType: number
  linkType: number
  cacheData: object
  /** What stands in the line meanwhile. */
  showString: string
}

/** On `normalEvent`. */
export const ChatEventDefine = {
  /** With the channel and partner whose history has come; without, any list may have lost messages. */
  UpdateChatMsg: event<[channel?: Channel, partner?: number]>("UpdateChatMsg"),
  /** One message has come. */
  InsertNewMsg: event<[message: ChatMessage]>("InsertNewMsg"),
  UpdateChatFriendInfo: event("UpdateChatFriendInfo"),
  /** An emoticon has been picked. */
  SendFace: event<[content: string, type: ChatContentType]>("SendFace"),
  UpdateChatRed: event("UpdateChatRed"),
  UpdateBlackMsg: event("UpdateBlackMsg"),
  UpdateAutoPlay: event("UpdateAutoPlay"),
  /** With the partner whose talk is gone. */
  RemoveChatFiriend: event<[partner: number]>("RemoveChatFiriend"),
  ChannelListUpdate: event("ChannrlListUpdate"),
  UpdateRedBagList: event("UpdateRedBagList"),
  /** The player has sent an envelope. */
  ShowRedBagInChat: event<[reply: Messages["red.red_send_s2c"]]>("ShowRedBagInChat"),
  /** Which people of the customer service are there, whether it is open, and whether the way to it shows. */
  UpdateGmList: event("UpdateGmList"),
  UpdateGmOpenInfo: event("UpdateGmOpenInfo"),
  UpdateVipBtnShowStateChange: event("UpdateVipBtnShowStateChange"),
  /** A tab of the chat window was tapped. */
  CHANGE_SEL_CHANNEL: event<[tab: ViewType, index: number]>("CHANGE_SEL_CHANNEL"),
}
