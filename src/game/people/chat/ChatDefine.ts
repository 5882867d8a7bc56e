import type { ChatFriendInfo, ChatInfo, ChatLink, Messages } from "../../../../build/generated/messages"
import { Texts } from "../../../../build/generated/texts"
import { event } from "../../../base/event"
import { DAY } from "../../../base/seconds"
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { Channel, ChatContentType, ChatField, ChatLinkType, ServerCard } from "../../../config/contract/chat"

/** The tabs of the chat window, from left to right. */
export enum ViewType {
  Cross = 0,
  World = 1,
  Private = 2,
  Guild = 3,
  News = 4,
  Marry = 5,
}

/** Cards that the server posts in its own name. They are shown without a sender. */
export const cardsWithoutSender: ReadonlySet<number> = new Set([
  ServerCard.Message,
  ChatLinkType.GuildBossNotice,
  ServerCard.QuizNotice,
  ServerCard.QuizResult,
  ServerCard.QuizAnswer,
  ServerCard.News,
  ServerCard.RedBagTip,
])

/** Which replay a shared fight opens. */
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
  /** New messages remove the oldest one from lists of this length. */
  ChatLimitNum: ConfigGlobal.chat_records_number,
  /** The message list on the screen is shortened at this length. */
  ChatShowLimitNum: 1000,
  /** Seconds that customer service stays reachable after its last message. */
  GmShowTime: DAY,
  /** Seconds between two messages to customer service. */
  GmChatSpaceTime: 5,
  /** The role id that stands for customer service in private conversations. */
  VIPGmUid: 1,
  VipChatMsgLenLimit: 1000,
} as const

/** Tabs that features show temporarily. */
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

/** Ids of the texts with the names of the channels. */
export const ChannelName: Readonly<Record<Channel, number>> = {
  [Channel.World]: Texts.World,
  [Channel.Guild]: Texts.Guild,
  [Channel.Private]: Texts.Private,
  [Channel.News]: Texts.News,
  [Channel.Cross]: Texts.AllServers,
  [Channel.Marry]: Texts.Wedding,
}

/** Properties of `ChatMessage` that hold extra fields of the message. */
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

/** A stored message: the record of the server and derived properties. */
export interface ChatMessage extends Omit<ChatInfo, "links">, Extra {
  /** Wedding invitations have two names in `args_list`. */
  links: (Omit<ChatLink, "args_list"> & { args_list: (number | string)[] })[]
  is_my: boolean
  channel: Channel
  /** The role id of the partner, in private conversations. */
  friend_id?: number
  /** The time caption above the message and the height of its row. Set when the message is first shown. */
  timeStr?: string
  height?: number
}
type Extra = Partial<Record<(typeof ChatExtElemDefine)[keyof typeof ChatExtElemDefine], number>>

/** The partner of a private conversation, with its last message and the number of unread ones. */
export interface ChatPartner extends Omit<ChatFriendInfo, "chat_info"> {
  chat_info?: ChatMessage
}

/** A card that is posted when the player next taps Send. */
export interface ChatShareCache {
  contentType: ChatContentType
  linkType: ChatLinkType
  cacheData: object
  /** The text that stands for the card in the input field. */
  showString: string
}

/** Events on `normalEvent`. */
export const ChatEventDefine = {
  /** The history of a channel or private conversation has loaded. Without arguments any list may have changed. */
  UpdateChatMsg: event<[channel?: Channel, partner?: number]>("UpdateChatMsg"),
  /** A new message was stored. */
  InsertNewMsg: event<[message: ChatMessage]>("InsertNewMsg"),
  /** The list of private conversations has arrived. */
  UpdateChatFriendInfo: event("UpdateChatFriendInfo"),
  /** An emoticon has been picked. */
  SendFace: event<[content: string, type: ChatContentType]>("SendFace"),
  /** The number of unread messages has changed. */
  UpdateChatRed: event("UpdateChatRed"),
  /** A private conversation was removed. RemoveChatFiriend follows. */
  UpdateBlackMsg: event("UpdateBlackMsg"),
  /** The player has turned automatic playback of voice messages on or off. */
  UpdateAutoPlay: event("UpdateAutoPlay"),
  /** The conversation with this partner was removed. */
  RemoveChatFiriend: event<[partner: number]>("RemoveChatFiriend"),
  /** A channel has opened or closed. */
  ChannelListUpdate: event("ChannrlListUpdate"),
  /** The red envelopes that the player can send or open have changed. */
  UpdateRedBagList: event("UpdateRedBagList"),
  /** The player has sent an envelope. */
  ShowRedBagInChat: event<[reply: Messages["red.red_send_s2c"]]>("ShowRedBagInChat"),
  /** The agents of the customer service have changed. */
  UpdateGmList: event("UpdateGmList"),
  /** The state of the customer service has arrived. */
  UpdateGmOpenInfo: event("UpdateGmOpenInfo"),
  /** The button of the customer service has appeared or disappeared. */
  UpdateVipBtnShowStateChange: event("UpdateVipBtnShowStateChange"),
  /** A tab of the chat window was tapped. */
  CHANGE_SEL_CHANNEL: event<[tab: ViewType, index: number]>("CHANGE_SEL_CHANNEL"),
}
