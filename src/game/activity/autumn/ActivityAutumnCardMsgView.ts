/*
 * Lists the card messages of the chosen tab, taken from ActivityAutumnDataCache, and lets the
 * player claim received cards. Opening the view or tapping a tab runs #selectTab, which marks
 * messages as read and refills the list; the cache's update event refills it without scrolling.
 * The rows read the view's tab and shownAt while they render, so both must be set before the list
 * gets its data. A timer updates the rows each second to keep the remaining times current.
 */
import type { CardMessage } from "../../../../build/generated/messages"
import { Texts } from "../../../../build/generated/texts"
import { CardTab, DealState } from "../../../config/contract/moonCards"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { textWith } from "../../../core/util/textWith"
import { Label } from "../../../engine/components/Label"
import { Sprite } from "../../../engine/components/Sprite"
import { ListItem } from "../../../ui/list/ListItem"
import type { UIList } from "../../../ui/list/UIList"
import { BaseView } from "../../../ui/view/BaseView"
import { TabRow } from "../../../ui/widgets/TabRow"
import { goodsName } from "../../shared/goodsName"
import { showHead } from "../../shared/widgets/heads"
import { ActivityAutumnEventDefine } from "./AutumnDefine"

/** Lists the cards that other players gave to the player, and those that the player gave away. */
export class ActivityAutumnCardMsgView extends BaseView {
  declare openArgs: [tab?: CardTab]
  #list!: UIList<MessageRow>
  #tabs!: TabRow<CardTab>
  /** The server time at which the list was last filled. Cards that expire later keep their button. */
  shownAt = 0

  override onInit(): void {
    this.#list = this.addList("messages/scroll", MessageRow)
    this.#tabs = new TabRow(this, "tabs/tab", [CardTab.Received, CardTab.Sent], tab => this.#selectTab(tab))
  }

  override registerUpdateHandler(): void {
    this.addEvent(ActivityAutumnEventDefine.UpdateActCardInfo, this.#show)
    this.every(1, () => this.#list.updateAll())
  }

  override onAfterOpen(): void {
    this.#selectTab(this.openArgs[0] ?? CardTab.Received)
  }

  override onBeforeClose(): void {
    // Without a tab, the cache stores the read time of the list that was open and then treats no
    // list as open.
    ISN("ActivityAutumnDataCache").CheckNewMsgRed()
  }

  get tab(): CardTab {
    return this.#tabs.current
  }

  #selectTab(tab: CardTab): void {
    // The tab has to be chosen first, because #show and the rows read the current tab from the tab
    // row.
    this.#tabs.choose(tab)
    const title = tab === CardTab.Received ? Texts.CardsForYou : Texts.CardsFromYou
    this.need("imgTitle/txtTitle", Label).text = GetLanguage(title)
    // Must come before #show, so that the dots are counted with this tab as the open one, for
    // which GetCardTabRed returns 0. It also stores the read time of the tab that is being left.
    ISN("ActivityAutumnDataCache").CheckNewMsgRed(tab)
    this.#show()
    this.#list.scrollView.scrollToTop()
  }

  #show(): void {
    const cache = ISN("ActivityAutumnDataCache")
    const messages = cache.GetCardMsgList(this.tab)
    this.shownAt = TimeUtil.serverTime
    this.#list.datas = messages
    this.need("messages/nodeEmpty").active = !messages.length
    for (const tab of [CardTab.Received, CardTab.Sent]) this.#tabs.dot(tab, cache.GetCardTabRed(tab) > 0)
  }
}

class MessageRow extends ListItem<CardMessage, ActivityAutumnCardMsgView> {
  override onInit(): void {
    this.onClick("state/btnTake", () => ISN("ActivityAutumnControl").send_24_61(this.data.id))
  }

  override onRender(message: CardMessage): void {
    const { role_id, name, head, card_id, start_time, end_time, status } = message
    const isReceived = this.view.tab === CardTab.Received
    // With shownAt at 1000, an open card that ends at 1001 can be taken, and one that ends at 1000
    // can't.
    const canTake = isReceived && !status && end_time > this.view.shownAt
    showHead(this.view, this.need("head"), role_id ? head : null)
    // A message without a role_id has no single player behind it, so a group picture replaces the
    // portrait. In the sent list, such a message went to everybody.
    if (!role_id) {
      const portrait = this.need("head/mask/imgIcon", Sprite)
      this.view.loadIcon(portrait, "", "")
      portrait.picture = "kit/token-72/coral/three-friends"
    }
    this.need("head/level").active = false
    const direction = GetLanguage(isReceived ? Texts.From : role_id ? Texts.To : Texts.ToEverybody)
    this.need("txtName", Label).text = role_id ? `${direction} ${name}` : direction
    this.need("txtCard", Label).text = `【${goodsName(card_id)}】x1`
    // The server's time is in seconds, hence the factor of 1000 for the date.
    this.need("txtSent", Label).text = TimeUtil.formatDate(TimeUtil.DeviceDate(start_time * 1000), "yyyy.M.d h:m:s")
    this.need("state/btnTake").active = canTake
    this.need("state/imgReceived").active = status === DealState.Done
    this.need("note/txtTime", Label).text = isReceived ? receivedNote(message, canTake) : sentNote(message)
    this.need("note/clock").active = isReceived ? canTake : !status && !!timeLeft(message)
  }
}

/** The remaining time of a card, or "" if it has expired. */
function timeLeft({ end_time }: CardMessage): string {
  const left = end_time - TimeUtil.serverTime
  return left > 0 ? TimeUtil.formatTimeStringForSecond(left) : ""
}

function receivedNote(message: CardMessage, canTake: boolean): string {
  if (message.status === DealState.Done) return ""
  // If a card expires while the list is shown, canTake stays true and the note turns empty. The
  // text for a missed card appears after the next refill.
  return canTake ? timeLeft(message) : GetLanguage(Texts.NotTakenInTime)
}

/**
 * A finished trade has no note. An open one with 90 seconds left shows that time, while an expired
 * one or one with another nonzero status is shown as returned.
 */
function sentNote(message: CardMessage): string {
  if (message.status === DealState.Done) return ""
  const time = message.status ? "" : timeLeft(message)
  return time ? textWith(Texts.CardTimeLeft, time) : GetLanguage(Texts.CardReturned)
}
