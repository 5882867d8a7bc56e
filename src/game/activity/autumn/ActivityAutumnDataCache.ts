import type { CardMessage, KV, Messages } from "../../../../build/generated/messages"
import { Texts } from "../../../../build/generated/texts"
import { ActivityState, ActivityType } from "../../../config/contract/activities"
import { AutumnGoods } from "../../../config/contract/eventGoods"
import { CardDeal, CardTab } from "../../../config/contract/moonCards"
import { StorageUtil } from "../../../core/util/StorageUtil"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { countRed, countReds } from "../../../ui/red/countRed"
import { tip } from "../../../ui/text/tip"
import { heroKey } from "../../shared/heroKey"
import { isOpen } from "../common/gate"
import { isRoundNew } from "../common/marks"
import { announceDaily } from "../common/poster"
import { passRed } from "../common/reds"
import { ActivityEventDefine } from "../framework/ActivityDefine"
import { ActivityAutumnEventDefine, GIFT_SEEN } from "./AutumnDefine"

declare global {
  interface Singletons {
    ActivityAutumnDataCache: ActivityAutumnDataCache
  }
}

/** The state of the moon festival's card trades, and the counts for the festival's red dots. */
export class ActivityAutumnDataCache {
  /** The number of cards that the player can still give away today. */
  send_times = 0
  /** The number of cards that the player can still request today. */
  ask_times = 0
  /** Messages about cards, the oldest first. */
  readonly #cards: Record<CardTab, readonly CardMessage[]> = { [CardTab.Received]: [], [CardTab.Sent]: [] }
  /** The list of messages that is open. */
  #shownTab?: CardTab
  /** The states of card trades in the chat, by id: 1 if the trade is done. */
  #cardChats = new Map<number, number>()

  constructor() {
    announceDaily("ActivityAutumnPopView", ActivityType.Autumn)
    const requestCards = () => {
      if (isOpen(ActivityType.Autumn)) ISN("ActivityAutumnControl").send_24_58()
    }
    normalEvent.on(ActivityEventDefine.OnActivityListUpdate, requestCards)
    normalEvent.on(ActivityEventDefine.OnActivityInfoUpdate, ({ type }) => {
      if (type === ActivityType.Autumn) requestCards()
    })
  }

  // Cards

  UpdateCardInfo({ send_times, ask_times, recv_list, send_list }: Messages["act.act_card_info_s2c"]): void {
    this.send_times = send_times
    this.ask_times = ask_times
    this.#cards[CardTab.Received] = oldestFirst(recv_list)
    this.#cards[CardTab.Sent] = oldestFirst(send_list)
    this.#cardsChanged()
  }

  /** Updates the number of trades that are left. If it has decreased, the trade was accepted, which a message confirms. */
  UpdateCardTimes(deal: CardDeal, times: number): void {
    const [field, text] =
      deal === CardDeal.Give ? (["send_times", Texts.CardSent] as const) : (["ask_times", Texts.CardRequested] as const)
    if (this[field] > times) tip(text)
    this[field] = times
    normalEvent.emit(ActivityAutumnEventDefine.UpdateActCardInfo)
  }

  UpdateCardMsg({ type, card_msg }: Messages["act.act_card_msg_update_s2c"]): void {
    if (!card_msg) return
    const tab = type === CardTab.Received ? CardTab.Received : CardTab.Sent
    const list = this.#cards[tab]
    const isKnown = list.some(({ id }) => id === card_msg.id)
    this.#cards[tab] = isKnown
      ? list.map(message => (message.id === card_msg.id ? card_msg : message))
      : [...list, card_msg]
    this.#cardsChanged()
  }

  /** Returns the messages of a list: open trades first, then the newest. */
  GetCardMsgList(tab: CardTab): CardMessage[] {
    return [...this.#cards[tab]].sort(
      (a, b) => Number(a.status > 0) - Number(b.status > 0) || b.start_time - a.start_time || b.id - a.id,
    )
  }

  UpdateCardRewardChatState(states: readonly KV[], isAll: boolean): void {
    if (isAll) this.#cardChats = new Map()
    for (const { k, v } of states) this.#cardChats.set(k, v)
    normalEvent.emit(ActivityAutumnEventDefine.UpdateCardChatInfo)
  }

  /** Returns the state of a card trade in the chat: 1 if it is done, 0 or undefined if it is open. */
  GetCardRewardChatState(id: number): number | undefined {
    return this.#cardChats.get(id)
  }

  /** Marks the messages as read when the player opens a list, or closes the screen (`tab` is undefined). */
  CheckNewMsgRed(tab?: CardTab): void {
    for (const seen of [this.#shownTab, tab])
      if (seen !== undefined) StorageUtil.set(seenKey(seen), TimeUtil.serverTime)
    this.#shownTab = tab
    // The screen behind shows the red dot, too.
    if (tab === undefined) this.#cardsChanged()
  }

  /** Returns 1 if a list has a new message or a card that can be taken. The list that is open has no red dot. */
  GetCardTabRed(tab: CardTab): number {
    if (tab === this.#shownTab || !isOpen(ActivityType.AutumnCard)) return 0
    const seen = StorageUtil.number(seenKey(tab))
    const canTake = ({ status, end_time }: CardMessage) =>
      tab === CardTab.Received && !status && end_time > TimeUtil.serverTime
    return this.#cards[tab].some(message => message.start_time > seen || canTake(message)) ? 1 : 0
  }

  GetNewCardMsgRed(): number {
    return Math.max(this.GetCardTabRed(CardTab.Received), this.GetCardTabRed(CardTab.Sent))
  }

  GetCardRed(): number {
    return ISN("ActivityDataCache").GetTaskRedNum(ActivityType.AutumnCard) + this.GetNewCardMsgRed()
  }

  #cardsChanged(): void {
    normalEvent.emit(ActivityAutumnEventDefine.UpdateActCardInfo)
  }

  // Other red dots

  getPassRedNum(): number {
    return passRed(ActivityType.AutumnPass, AutumnGoods.PassItem)
  }

  /** Returns 1 until the player has seen this round's gift. */
  GetGiftRed(): number {
    const state = ISN("ActivityDataCache").GetActivityInfo(ActivityType.AutumnGift)?.state
    const isShown = state === ActivityState.Preview || state === ActivityState.Open
    return isShown && ISN("PayDataCache").IsShowView() && isRoundNew(GIFT_SEEN, ActivityType.AutumnGift) ? 1 : 0
  }
}

/** Returns the storage key for the time at which the player last read a list of messages. */
function seenKey(tab: CardTab): string {
  return heroKey(`ActivityAutumnCardMsgCheck_${tab}_`)
}

function oldestFirst(messages: readonly CardMessage[]): CardMessage[] {
  return [...messages].sort((a, b) => a.start_time - b.start_time)
}

const cache = () => ISN("ActivityAutumnDataCache")
countRed("ActivityAutumnCardMsgCheck", () => cache().GetNewCardMsgRed())
countReds(
  () => [CardTab.Received, CardTab.Sent],
  tab => `ActivityAutumnCardMsgCheck_${tab}`,
  tab => cache().GetCardTabRed(tab),
)
