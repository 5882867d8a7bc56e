/*
 * Shows the envelopes of the selected tab and lets the player grab or send one with a tap.
 * Choosing a tab fills the list from `ChatDataCache` at once and also asks the server for a fresh
 * one. When the cache changes, it emits `UpdateRedBagList`, which fills the list again. A timer
 * updates the remaining times and removes envelopes that run out while the window is open.
 */
import type { RedBagInfo } from "../../../../../build/generated/messages"
import { Texts } from "../../../../../build/generated/texts"
import { RedBagState, RedBagType } from "../../../../config/contract/chat"
import { TimeUtil } from "../../../../core/util/TimeUtil"
import { Label } from "../../../../engine/components/Label"
import { Sprite } from "../../../../engine/components/Sprite"
import { ListItem } from "../../../../ui/list/ListItem"
import type { UIList } from "../../../../ui/list/UIList"
import { showError } from "../../../../ui/text/showError"
import { BaseView } from "../../../../ui/view/BaseView"
import { TabRow } from "../../../../ui/widgets/TabRow"
import { ChatEventDefine } from "../ChatDefine"
import { isOver } from "./RedBagCache"
import { rowOf } from "./redPackets"

/** The row of `ErrorInfo` for players without a guild. */
const NO_GUILD = 147
/** The picture, text and colours of the tag, by the channel of an envelope. */
const tags = {
  [RedBagType.Guild]: { picture: "redpacket_tag02", name: Texts.Guild, color: 0xf4eeff, outline: 0x604c91 },
  [RedBagType.News]: { picture: "redpacket_tag01", name: Texts.World, color: 0xeefcff, outline: 0x598796 },
}

class EnvelopeRow extends ListItem<RedBagInfo, RedBagListView> {
  override onRender(envelope: RedBagInfo): void {
    // The row surely exists, because `#fill` leaves out envelopes without one.
    const kind = rowOf(envelope)!
    // A type without a tag of its own gets the one for `News`.
    const tag = tags[kind.type as RedBagType] ?? tags[RedBagType.News]
    this.need("txtName", Label).text = kind.tiny_title
    this.need("tag/txtTag", Label).text = GetLanguage(tag.name)
    this.need("tag/txtTag", Label).color = tag.color
    this.need("tag/txtTag", Label).outlineColor = tag.outline
    this.need("txtAction", Label).text = GetLanguage(envelope.state === RedBagState.UnSent ? Texts.Send : Texts.Open)
    this.view.loadIcon(this.need("tag", Sprite), "red_bag", tag.picture)
    this.view.loadIcon(this.need("imgBg", Sprite), "red_bag", `redpacket1_${kind.quality}`)
    this.showTime()
  }

  /**
   * Separate from `onRender`, so the timer can refresh the time without loading the pictures
   * again.
   */
  showTime(): void {
    const left = this.data.expiry_time - TimeUtil.serverTime
    this.need("txtTime", Label).text = TimeUtil.formatENTimeStringForSecond(left)
  }

  /**
   * An unsent envelope opens the send window, unless it is for a guild and the player has none. In
   * any other state the tap asks the server for a share.
   */
  override onTap(): void {
    const { data: envelope } = this
    const { type } = rowOf(envelope)!
    if (envelope.state !== RedBagState.UnSent) ISN("ChatControl").send_red_grab_c2s(envelope.id, type)
    else if (type === RedBagType.Guild && !ISN("RoleDataCache").HasGuild()) showError(NO_GUILD)
    else uiMgr.openView("RedBagSendView", envelope)
  }
}

/** Lists the red envelopes to grab, and the player's own that can be sent. */
export class RedBagListView extends BaseView {
  declare openArgs: [tab?: number]
  override poolTime = 3000
  #tabs!: TabRow
  #list!: UIList<EnvelopeRow>

  override onInit(): void {
    this.#list = this.addList("scroll", EnvelopeRow)
    this.#tabs = new TabRow(this, "tabs/tab", [0, 1], tab => this.#show(tab))
    // The index in this array is the number of the tab, so the order must match `tab0` and `tab1`.
    for (const [tab, red] of ["grab_red_bag", "send_red_bag"].entries()) {
      const button = this.#tabs.node(tab)
      this.addRedPoint(red, button, { x: button.width / 2 - 3, y: 13 })
    }
  }

  override registerUpdateHandler(): void {
    this.addEvent(ChatEventDefine.UpdateRedBagList, this.#fill)
  }

  override onAfterOpen(): void {
    // Cleared before the request in `#show`, so that no empty text appears until the server has
    // replied.
    ISN("ChatDataCache").hasShownEnvelopes = false
    this.#show(this.openArgs[0] ?? 0)
    this.every(1, () => {
      for (const row of this.#list.items) row.showTime()
      // `#fill` drops the expired envelopes, so the list is rebuilt once for them and not on every
      // tick.
      if (this.#list.datas?.some(isOver)) this.#fill()
    })
  }

  #show(tab: number): void {
    // The tab must be chosen first, because `#fill` reads `current` to select the envelopes.
    this.#tabs.choose(tab)
    ISN("ChatControl").send_red_brief_list_c2s()
    this.#list.scrollView.scrollToTop()
    this.#fill()
    // Opening a tab counts as having seen its new envelopes, so the cache forgets the latest one
    // of that kind.
    if (tab) ISN("ChatDataCache").SetNewSendRedBagEmpty()
    else ISN("ChatDataCache").SetNewGrabRedBagEmpty()
  }

  /** Sorts the envelopes by quality, then by expiry time. */
  #fill(): void {
    const open = [RedBagState.UnSent, RedBagState.UnClaimed]
    // Higher quality comes first, and within a quality the one that expires sooner. Qualities 3,
    // 1, 3 with expiry times 500, 100, 200 give 3/200, 3/500, 1/100.
    const envelopes = [...ISN("ChatDataCache").GetRedBagDictByType(this.#tabs.current).values()]
      .filter(envelope => open.includes(envelope.state) && rowOf(envelope) && !isOver(envelope))
      .sort((a, b) => rowOf(b)!.quality - rowOf(a)!.quality || a.expiry_time - b.expiry_time)
    this.#list.datas = envelopes
    const isEmpty = !envelopes.length && ISN("ChatDataCache").hasShownEnvelopes
    this.need("emptyList").active = isEmpty && !this.#tabs.current
    this.need("emptyMy").active = isEmpty && !!this.#tabs.current
  }
}
