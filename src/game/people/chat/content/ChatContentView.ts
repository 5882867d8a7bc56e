import { Texts } from "../../../../../build/generated/texts"
import { printLogException } from "../../../../base/log"
import { ActivityType } from "../../../../config/contract/activities"
import { Channel, ChatContentType } from "../../../../config/contract/chat"
import { HelpList } from "../../../../config/contract/guild"
import { StringUtil } from "../../../../core/util/StringUtil"
import { TimeUtil } from "../../../../core/util/TimeUtil"
import { textWith } from "../../../../core/util/textWith"
import { Label } from "../../../../engine/components/Label"
import { Layout } from "../../../../engine/components/Layout"
import { ScrollView } from "../../../../engine/components/ScrollView"
import { Sprite } from "../../../../engine/components/Sprite"
import { Widget } from "../../../../engine/components/Widget"
import type { Node } from "../../../../engine/Node"
import { SdkEventDefine } from "../../../../net/sdk/SdkEventDefine"
import type { Translation } from "../../../../net/sdk/TranslateMgr"
import type { UIList } from "../../../../ui/list/UIList"
import { mirrorChild } from "../../../../ui/text/gameText"
import { BaseSubView } from "../../../../ui/view/BaseSubView"
import type { BaseView } from "../../../../ui/view/BaseView"
import { UIViewState } from "../../../../ui/view/ViewDefine"
import { ActivityAutumnEventDefine } from "../../../activity/autumn/AutumnDefine"
import { isOpen } from "../../../activity/common/gate"
import { GroupBuyEventDefine } from "../../../activity/common/together/GroupBuyDefine"
import { GameSettingKey } from "../../../shared/settings/GameSettingKeyDefine"
import { GuildEventDefine } from "../../guild/GuildDefine"
import type { GuildQuestionSubView } from "../../guild/quiz/GuildQuestionSubView"
import { ChatDefine, ChatEventDefine, type ChatMessage } from "../ChatDefine"
import type { ChatView } from "../ChatView"
import { ChatMessageItem, translationKey } from "./ChatMessageItem"

/** A voice message that will be played automatically, and its index in the list. */
interface QueuedVoice {
  info: ChatMessage
  list_index: number
}

/** Seconds between two messages after which a time caption is shown. */
const TIME_GAP = 300
/** Number of latest messages that are searched for a voice message if no start time is set. */
const UNMARKED_COUNT = 5
/** Distance of the list from the upper edge, below the name of a partner. */
const TOP_WITH_TITLE = 68
/** Space above the first message while the guild quiz covers it. */
const PADDING_WITH_QUIZ = 224
/** Space below the last message with guild help. */
const PADDING_WITH_HELP = 92
/** Space above the first and below the last message otherwise. */
const PADDING = 8
/** Duration of the movement to the last message when another channel or conversation is shown, in seconds. */
const SCROLL_TIME = 0.1

/** The messages of one channel or one private conversation. */
export class ChatContentView extends BaseSubView {
  channel = Channel.World
  targetId = 0
  chatList: ChatMessage[] = []
  /** Number of new messages below the visible part of the list. */
  noReadNum = 0
  auto_play_list: QueuedVoice[] = []
  /** Measured sizes, by text. */
  readonly heightCalcTxtDict = new Map<string, { width: number; height: number }>()
  /** Nodes of hidden cards, by `cacheIdx`. */
  readonly shareItemPoolList = new Map<number, Node>()
  cacheShareNum = 0
  /** Cards don't open other screens. */
  is_Block = false
  tempMessageItem!: ChatMessageItem
  #list!: UIList<ChatMessageItem>
  #top = 0
  /** A new message that will slide in when its row is shown. */
  #slidingIn: ChatMessage | undefined
  #quiz!: GuildQuestionSubView
  #dice!: BaseView

  override onInit(): void {
    const scroll = this.need("ScrollView", ScrollView)
    this.#top = this.need("ScrollView", Widget).top ?? 0
    this.#makeMeasuringRow(this.need("ScrollView/view/content/item"))
    this.#list = this.addList(scroll, ChatMessageItem)
    this.#list.inBottomFunc = () => this.#setUnread(0)
    this.#quiz = this.addSubView("GuildQuestionSubView", this.need("questionView"))!
    this.#dice = this.addSubView("GuildQuesDiceSubView", this.need("guildQuesDice"))!
    this.onClick("noReadBtn", () => this.#showEnd())
    this.onClick("arrowBtn", () => this.#toggleHeight())
    this.onClick("guildHelp", () => uiMgr.openView("GuildHelpView"))
    this.onClick("guildHelp/red", () => ISN("GuildControl").send_29_30(0))
    const back = this.need("privateTitle/goToChatBtn", Sprite)
    mirrorChild(back.node)
    back.mirrored = uiMirror
    this.onClick(back.node, () => this.#chatView.showPrivateChatType())
  }

  override registerUpdateHandler(): void {
    this.addEvent(ChatEventDefine.InsertNewMsg, this.insertNewMsg)
    this.addEvent(ChatEventDefine.UpdateChatMsg, this.UpdateMsg)
    this.addEvent(ChatEventDefine.UpdateChatFriendInfo, this.#showName)
    this.addEvent(ChatEventDefine.RemoveChatFiriend, partner => {
      if (partner === this.targetId) this.#chatView.showPrivateChatType()
    })
    this.addEvent(SdkEventDefine.UpdateTranslateResult, this.#onTranslation)
    for (const event of [
      ChatEventDefine.UpdateRedBagList,
      GuildEventDefine.GUILD_HELP_UPDATE,
      ActivityAutumnEventDefine.UpdateCardChatInfo,
      GroupBuyEventDefine.OnGroupBuyChatInfo,
    ])
      this.addEvent(event, () => this.#list.updateAll())
    this.addEvent(GuildEventDefine.GUILD_HELP_UPDATE, this.#showGuildHelp)
    this.addEvent(GuildEventDefine.GUIDE_UPDATE_QUESTION, () => {
      const isAtEnd = this.#list.getIsShowBottomItem()
      this.#showQuiz()
      this.#list.updateAll()
      if (isAtEnd) this.#showEnd()
    })
    this.addEvent(GuildEventDefine.GUILD_DICE_START_UPDATE, this.#showDice)
  }

  override onAfterOpen(): void {
    ISN("GuildControl").send_29_28(HelpList.Guild)
    ISN("GuildControl").send_29_32()
    this.#show()
  }

  override onBeforeClose(): void {
    this.auto_play_list = []
    if (this.targetId) ISN("ChatControl").reqChatHistoryRead(this.targetId)
    ISN("ChatDataCache").SetChatTarget(0)
    this.heightCalcTxtDict.clear()
    this.#forgetTranslations()
    this.chatList = []
  }

  override onDestroy(): void {
    this.shareItemPoolList.clear()
  }

  /** Shows a channel, or the private conversation with `targetId`. */
  setViewType(channel: Channel, targetId = 0): void {
    const isOpen = this.isActive && this.state === UIViewState.Open
    // The previous conversation has been read.
    if (isOpen && this.targetId && targetId !== this.targetId) ISN("ChatControl").reqChatHistoryRead(this.targetId)
    if (channel !== this.channel) this.#forgetTranslations()
    this.channel = channel
    this.targetId = targetId
    if (isOpen) this.#show()
  }

  /** Updates the list if its messages may have changed. Without a channel all lists may have changed. */
  UpdateMsg(channel?: Channel, target?: number): void {
    if (channel && (channel !== this.channel || (channel === Channel.Private && target !== this.targetId))) return
    this.#fill()
    this.updateAutoList()
  }

  /** Adds a new message. The list only scrolls to it if it was at its end. */
  insertNewMsg(message: ChatMessage): void {
    if (message.channel !== this.channel || (message.friend_id ?? 0) !== this.targetId) return
    const { scrollView, content } = this.#list
    const wasAtEnd = this.#list.getIsShowBottomItem()
    const { offset } = scrollView
    const removed = this.#trim(content.height)
    this.chatList.push(message)
    if (!message.is_my && !wasAtEnd) this.#setUnread(this.noReadNum + 1)
    const index = this.chatList.length - 1
    this.CalcTime(message, index)
    this.#list.setCustomItemSize(index, this.CalcHeightByIndex(message))
    this.#slidingIn = wasAtEnd ? message : undefined
    this.#list.extend(this.chatList)
    this.need("empty").active = false
    if (wasAtEnd) this.#list.scrollTo(index, 0)
    else if (removed) {
      scrollView.scrollToOffset({ x: offset.x, y: offset.y - removed })
      this.#list.updateAll()
    }
    // With a start time, only voice messages change the queue.
    if (removed || message.type === ChatContentType.Voice || !this.#voiceMark) this.updateAutoList()
  }

  /** Collects the voice messages that will be played automatically: those after the start time, newest first. */
  updateAutoList(): void {
    this.auto_play_list = []
    const mark = this.#voiceMark
    const last = this.chatList.length - 1
    const first = mark ? 1 : Math.max(last - UNMARKED_COUNT + 1, 1)
    for (let index = last; index >= first; index--) {
      const info = this.chatList[index]!
      if (info.type !== ChatContentType.Voice || info.is_my || (mark && info.time <= mark)) continue
      this.auto_play_list.push({ info, list_index: index })
      if (!mark) return
    }
    if (!mark && last >= UNMARKED_COUNT) ISN("ChatDataCache").SetAutoTimer()
  }

  GetAutoPlayList(): QueuedVoice[] {
    return this.auto_play_list
  }

  ScrollToChatItem(index: number): void {
    this.#list.scrollTo(index, 0.3)
  }

  setBlockLinkJump(flag: unknown): void {
    this.is_Block = !!flag
  }

  updateArrowRoate(isTall: boolean): void {
    this.need("arrowBtn/imgIcon").angle = isTall ? 180 : 0
  }

  /** Sets the time caption of a message that follows a long pause. */
  CalcTime(message: ChatMessage, index: number): void {
    const before = this.chatList[index - 1]
    if (before ? message.time - before.time <= TIME_GAP : TimeUtil.serverTime - message.time <= TIME_GAP) return
    const caption = captionOf(message.time, before?.time)
    if (!caption || caption === message.timeStr) return
    message.timeStr = caption
    message.height = undefined
  }

  CalcHeightByIndex(message: ChatMessage): number {
    if (message.height === undefined)
      try {
        message.height = this.tempMessageItem.CalcHeight(message)
      } catch (error) {
        // An invalid message must not prevent the others from being shown.
        printLogException(error, "chat")
        message.height = 0
      }
    return message.height
  }

  /** Returns true once for a new message that is to slide in. */
  takeSlidingIn(message: ChatMessage): boolean {
    if (message !== this.#slidingIn) return false
    this.#slidingIn = undefined
    return true
  }

  // Nodes of hidden cards

  InsertShareItemPool(key: number, node: Node): void {
    if (this.shareItemPoolList.has(key)) return
    this.shareItemPoolList.set(key, node)
    this.need("ShareItemPool").addChild(node)
  }

  GetShareItemPool(key: number): Node | undefined {
    const node = this.shareItemPoolList.get(key)
    this.shareItemPoolList.delete(key)
    return node
  }

  GetPreShareCalcItem(goName: string): Node | null {
    return this.findChild(`preShareCalcHeightItem/${goName}`)
  }

  /** The time from which on voice messages are played automatically, or 0. */
  get #voiceMark(): number {
    return Number(ISN("GameSetting").Get(GameSettingKey.AUTO_VOICE_TIME))
  }

  get #chatView(): ChatView {
    return this.parentView as ChatView
  }

  /** Creates a hidden row that measures messages. */
  #makeMeasuringRow(template: Node): void {
    const node = nodeInstantiate.instantiate(template)
    node.active = false
    this.node.addChild(node)
    this.tempMessageItem = new ChatMessageItem()
    this.tempMessageItem.isTempItem = true
    this.tempMessageItem.view = this
    this.tempMessageItem.node = node
    this.tempMessageItem.onInit()
  }

  #show(): void {
    const { channel, targetId } = this
    const data = ISN("ChatDataCache")
    const isPrivate = channel === Channel.Private
    if (targetId) ISN("ChatControl").reqChatHistoryRead(targetId)
    data.SetChatTarget(targetId)
    this.need("privateTitle").active = isPrivate
    const widget = this.need("ScrollView", Widget)
    const top = isPrivate ? TOP_WITH_TITLE : this.#top
    const isMoved = widget.top !== top
    widget.top = top
    this.#showQuiz()
    if (isPrivate) {
      data.ReqPrivateChatHisByOnce(targetId)
      this.#showName()
      if (targetId !== ChatDefine.VIPGmUid) ISN("ChatControl").reqFriendInfoList([targetId])
    }
    this.#showGuildHelp()
    this.#fill(isMoved ? 0 : SCROLL_TIME)
    this.updateAutoList()
    this.#showDice()
    this.#requestCardStates()
  }

  /** Fills the list and scrolls to its end. */
  #fill(seconds = 0): void {
    this.chatList = [...ISN("ChatDataCache").GetChatInfo(this.channel, this.targetId)]
    for (const [index, message] of this.chatList.entries()) this.CalcTime(message, index)
    this.#measureAll()
    this.#list.datas = this.chatList
    this.#setUnread(0)
    this.need("empty").active = !this.chatList.length
    this.#list.scrollTo(this.chatList.length - 1, seconds)
  }

  #measureAll(): void {
    this.#list.setCustomItemsSize(this.chatList, index => this.CalcHeightByIndex(this.chatList[index]!), true)
  }

  /** Removes the oldest messages of a long list, except visible ones. Returns by how much the list got shorter. */
  #trim(length: number): number {
    const { chatList } = this
    const list = this.#list
    if (chatList.length < ChatDefine.ChatShowLimitNum || !list.displayItemNum) return 0
    const surplus = chatList.length - ChatDefine.ChatLimitNum
    const count = surplus > list.firstListId ? list.firstListId - 1 : surplus
    if (count <= 0) return 0
    this.chatList = chatList.slice(count)
    this.#measureAll()
    list.datas = this.chatList
    return length - list.content.height
  }

  /** Discards all translations. Translated rows are measured again. */
  #forgetTranslations(): void {
    const translations = ISN("TranslateMgr")
    for (const message of this.chatList)
      if (translations.GetTranslateInfo("Chat", translationKey(message))) message.height = undefined
    translations.ClearTranslateByKey1("Chat")
  }

  #setUnread(count: number): void {
    if (count === this.noReadNum) return
    this.noReadNum = count
    this.need("noReadBtn").active = count > 0
    if (count) this.need("noReadBtn/Label", Label).text = textWith(Texts.NewMessages, count)
  }

  #showEnd(): void {
    this.#setUnread(0)
    this.#list.scrollView.stopAutoScroll()
    this.#list.scrollTo(this.chatList.length - 1, 0)
  }

  /** Changes the height of the window and keeps the scroll position at the lower edge. */
  #toggleHeight(): void {
    const { scrollView, content } = this.#list
    const { offset } = scrollView
    const before = content.parent!.height
    this.#chatView.updateConetntHeight()
    this.#quiz.showRanks()
    scrollView.scrollToOffset({ x: offset.x, y: Math.max(offset.y + before - content.parent!.height, 0) })
    this.#list.updateAll()
  }

  #onTranslation({ key1, extraInfo }: Translation): void {
    const { role_id, time } = (extraInfo ?? {}) as Partial<ChatMessage>
    if (key1 !== "Chat" || !role_id) return
    for (const [index, message] of this.chatList.entries()) {
      if (message.role_id !== role_id || message.time !== time) continue
      message.height = undefined
      this.#list.setCustomItemSize(index, this.CalcHeightByIndex(message))
    }
    this.#list.updateAll()
  }

  #showName(): void {
    const data = ISN("ChatDataCache")
    const isService = this.targetId === ChatDefine.VIPGmUid
    const name = isService ? data.GetGmName() : data.GetChatFriendInfoListById(this.targetId)?.name
    if (name) this.need("privateTitle", Label).text = name
  }

  #showQuiz(): void {
    const quiz = ISN("GuildDataCache").GetGuildQuestion()
    const runs = !!quiz?.question && quiz.countdown > TimeUtil.serverTime
    const isShown = this.channel === Channel.Guild && runs
    this.#quiz.setActive(isShown)
    // The first messages can be scrolled out from under the quiz.
    this.need("ScrollView/view/content", Layout).paddingTop = isShown ? PADDING_WITH_QUIZ : PADDING
  }

  #showDice(): void {
    const end = ISN("GuildDataCache").GetGuildDiceTime()
    this.#dice.setActive(this.channel === Channel.Guild && end > TimeUtil.serverTime)
  }

  #showGuildHelp(): void {
    const canHelp = this.channel === Channel.Guild
    this.need("guildHelp").active = canHelp
    // Keep the button below the last message.
    this.need("ScrollView/view/content", Layout).paddingBottom = canHelp ? PADDING_WITH_HELP : PADDING
    this.need("guildHelp/red").active = ISN("GuildDataCache").GetGuildHelpRed() === 1
  }

  /** Requests the state that the cards of this channel show. */
  #requestCardStates(): void {
    const { channel } = this
    const guild = ISN("GuildControl")
    if (channel === Channel.Guild) {
      guild.send_29_22()
      guild.send_29_33()
      guild.send_29_28(HelpList.Guild)
    }
    if ((channel === Channel.World || channel === Channel.Private) && isOpen(ActivityType.Autumn))
      ISN("ActivityAutumnControl").send_24_63()
    if (channel !== Channel.World) return
    if (isOpen(ActivityType.Halloween)) ISN("GroupBuys").send_24_76(ActivityType.HalloweenBuy)
    if (isOpen(ActivityType.RobCase)) ISN("GroupBuys").send_24_76(ActivityType.RobCaseBuy)
  }
}

/**
 * Returns the time for messages of today, else the date. Undefined if the previous message is of the same day. Captions
 * use the server's time zone, but days begin at midnight in the device's time zone.
 */
function captionOf(time: number, before?: number): string | undefined {
  const { year, month, day, hour, minute } = TimeUtil.ServerDate(time * 1000)
  const at = TimeUtil.DeviceDate(time * 1000)
  const now = TimeUtil.DeviceDate(TimeUtil.serverTime * 1000)
  const zone = TimeUtil.GetServerTimeZoneStr()
  const { formatTwoDigits: two } = StringUtil
  if (isSameDay(at, now)) return `${two(hour)}:${two(minute)}${zone}`
  if (at.year !== now.year) return `${year}/${month}/${day}${zone}`
  if (before !== undefined && isSameDay(at, TimeUtil.DeviceDate(before * 1000))) return undefined
  return `${month}/${day}${zone}`
}

type Day = Readonly<Record<"year" | "month" | "day", number>>

function isSameDay(a: Day, b: Day): boolean {
  return a.day === b.day && a.month === b.month && a.year === b.year
}
