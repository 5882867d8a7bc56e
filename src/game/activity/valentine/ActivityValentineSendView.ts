/*
 * Fills one window with three tabs: players to give flowers to, flowers sent, and flowers
 * received. #selectTab switches the visible parts and asks for the tab's data; replies come back
 * as events whose handlers refill a list. The players come either from suggestions or from a
 * search, and #found records which, so that an update refreshes the right one. Both kinds of row
 * open the sending view through sendTo, and history rows read book from the view to choose their
 * wording.
 */
import type { TanabataFlower, TanabataRole } from "../../../../build/generated/messages"
import { Texts } from "../../../../build/generated/texts"
import { format } from "../../../base/format"
import { ActivityType } from "../../../config/contract/activities"
import { FlowerList } from "../../../config/contract/eventGames"
import { StringUtil } from "../../../core/util/StringUtil"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { EditBox } from "../../../engine/components/EditBox"
import { Label } from "../../../engine/components/Label"
import { RichText } from "../../../engine/components/RichText"
import { NodeEvent } from "../../../engine/Node"
import { ListItem } from "../../../ui/list/ListItem"
import type { UIList } from "../../../ui/list/UIList"
import { tip } from "../../../ui/text/tip"
import { BaseView } from "../../../ui/view/BaseView"
import { TabRow } from "../../../ui/widgets/TabRow"
import { BagEventDefine } from "../../hero/bag/BagDefine"
import { goodsName } from "../../shared/goodsName"
import { showPurse } from "../../shared/prices"
import { isAboveItsRider } from "../../shared/profile"
import { showHead } from "../../shared/widgets/heads"
import { runClock, timeLeftText, WINDOW_CLOCK } from "../common/clock"
import { addCharacter } from "./people"
import { ActivityValentineEvent, FLOWERS } from "./ValentineDefine"

/** The shortest text that can be searched for. */
const MIN_SEARCH_LENGTH = 5
const SEND = 1
/**
 * Colours for the history text: the first kind in FLOWERS is written in green, any other in red.
 */
const GREEN = "#138c13"
const RED = "#d81f61"
/** The scale of characters, whose hats must fit their row. */
const SCALE = 1.16
/** The scale of riders below their mount. */
const TALL_SCALE = 0.95
/** Colour of the partner's name. */
const ORANGE = 0xe95400
/** Colour of other players' names. */
const PURPLE = 0x8546bb

/** Lists players to send flowers to, and the histories of sent and received flowers. */
export class ActivityValentineSendView extends BaseView {
  #people!: UIList<ReceiverRow>
  #flowers!: UIList<FlowerRow>
  #tabs!: TabRow
  /** The text of the last search. */
  #searched = ""
  /** The text of the search whose result is listed; "" while suggestions are listed. */
  #found = ""

  override onInit(): void {
    this.#people = this.addList("lists/people", ReceiverRow)
    this.#flowers = this.addList("lists/history", FlowerRow)
    this.#tabs = new TabRow(this, "tabs/tab", [1, 2, 3], tab => this.#selectTab(tab))
    // Typing only updates the clean button. The suggestions return when editing ends with an empty
    // box.
    this.addComponentCallbackListener(this.#box.node, NodeEvent.EditChanged, () => this.#showClean())
    this.addComponentCallbackListener(this.#box.node, NodeEvent.EditEnded, () => this.#onEdit())
    this.onClick("lists/nodeSearch/btnSearch", () => this.#search())
    this.pressOnReturn("lists/nodeSearch/EditBox", "lists/nodeSearch/btnSearch")
    this.onClick("lists/nodeSearch/btnClean", () => {
      this.#box.text = ""
      this.#onEdit()
    })
    for (const [i, gtid] of FLOWERS.entries())
      this.onClick(`coins/coin${i}`, () => ISN("BagModel").OpenItemTips(gtid, this.need(`coins/coin${i}`)))
  }

  override registerUpdateHandler(): void {
    this.addEvent(ActivityValentineEvent.OnActivityValentineRecommendList, () => {
      // After a gift, the charm of found players has changed, too.
      if (this.#found) this.#searchFor(this.#found)
      else this.#showSuggested()
    })
    // #found changes only when a result arrives. Until then the old list stays, and updates keep
    // refreshing it from its own source.
    this.addEvent(ActivityValentineEvent.OnActivityQixiUidSearch, found => {
      this.#found = this.#searched
      this.#showPeople(found)
    })
    this.addEvent(ActivityValentineEvent.OnActivityValentineRecordList, this.#showHistory)
    this.addEvent(BagEventDefine.GOODS_INFO_UPDATE, this.#showFlowers)
    this.addRedPoint("qixi_record/tab2", this.#tabs.node(2), { x: 84, y: 20 })
    this.addRedPoint("qixi_record/tab3", this.#tabs.node(3), { x: 84, y: 20 })
  }

  override onAfterOpen(): void {
    runClock(this, () => timeLeftText(ActivityType.Qixi), WINDOW_CLOCK)
    this.#showFlowers()
    this.#selectTab(SEND)
  }

  /** The history on the selected tab; 0 on the tab with players. */
  get book(): FlowerList | 0 {
    // Callers test this for truth, so 0 means that no history is shown.
    return this.#tabs.current === SEND ? 0 : this.#tabs.current === 2 ? FlowerList.Sent : FlowerList.Received
  }

  get #box(): EditBox {
    return this.need("lists/nodeSearch/EditBox", EditBox)
  }

  #selectTab(tab: number): void {
    // The tab must be chosen first, because book reads the current tab below.
    this.#tabs.choose(tab)
    for (const name of ["lists/people", "lists/nodeSearch"]) this.need(name).active = tab === SEND
    this.need("lists/history").active = tab !== SEND
    this.need("lists/nodeEmpty").active = false
    if (this.book) {
      this.#flowers.nextPage = () => this.#requestNextPage()
      // Shows the cached records at once, then requests the first page, whose arrival draws the
      // list again.
      this.#showHistory()
      ISN("ActivityValentineControl").send_24_35(this.book, 1)
      return
    }
    this.#box.text = ""
    this.#showClean()
    this.#showSuggested()
    ISN("ActivityValentineControl").send_24_145()
  }

  #showFlowers(): void {
    for (const [i, gtid] of FLOWERS.entries()) showPurse(this, this.need(`coins/coin${i}`), gtid)
  }

  #showSuggested(): void {
    // Forgetting the search makes later updates show suggestions instead of repeating it.
    this.#found = ""
    this.#showPeople(ISN("ActivityValentineDataCache").getRecRoleList())
  }

  #showPeople(people: readonly TanabataRole[]): void {
    this.#people.datas = [...people]
  }

  #showClean(): void {
    this.need("lists/nodeSearch/btnClean").active = !!this.#box.text
  }

  #onEdit(): void {
    this.#showClean()
    if (!this.#box.text) this.#showSuggested()
  }

  #search(): void {
    const { text } = this.#box
    // An empty box brings back the suggestions, 1 to 4 characters give a tip, and 5 or more start
    // the search.
    if (!text) this.#showSuggested()
    else if (text.length < MIN_SEARCH_LENGTH) tip(Texts.NameLength)
    else this.#searchFor(text)
  }

  #searchFor(text: string): void {
    // Kept until the result arrives, since the event handler takes the text from here and not from
    // the box, which may have changed by then.
    this.#searched = text
    ISN("ActivityValentineControl").send_24_32(text)
  }

  #showHistory(): void {
    const { book } = this
    // Records can arrive while the tab with players is open, and then they must not touch the
    // placeholder.
    if (!book) return
    const { list, curPage } = ISN("ActivityValentineDataCache").getRecordList()[book]
    this.#flowers.datas = [...list]
    // On page 0 nothing has been loaded, so an empty list does not yet mean that there are no
    // flowers.
    this.need("lists/nodeEmpty").active = curPage > 0 && !list.length
  }

  #requestNextPage(): boolean {
    const { book } = this
    if (!book) return false
    const { curPage, isMax } = ISN("ActivityValentineDataCache").getRecordList()[book]
    // Before the first page has arrived or after the last one there is nothing to request. From
    // page 2, page 3 is requested. The result tells whether a request was sent.
    if (!curPage || isMax) return false
    ISN("ActivityValentineControl").send_24_35(book, curPage + 1)
    return true
  }
}

function sendTo(player: number): void {
  // Players can't give flowers to themselves, so their own id only gets a tip.
  if (player === ISN("RoleDataCache").GetRoleId()) tip(Texts.TreatYourselfToOthers)
  else uiMgr.openView("ActivityValentineSendTipsView", player)
}

class ReceiverRow extends ListItem<TanabataRole> {
  /**
   * What addCharacter returned for the character on show, kept so that the next render can remove
   * it.
   */
  #model = 0

  override onInit(): void {
    this.onClick("btnSend", () => sendTo(this.data.belong_id))
  }

  override onRender({ belong_id, name, score, figure }: TanabataRole): void {
    const isPartner = belong_id === ISN("ActivityValentineDataCache").getPartnerId()
    this.need("txtName", Label).text = name
    this.need("txtName", Label).color = isPartner ? ORANGE : PURPLE
    this.need("txtScore", Label).text = StringUtil.GetNumString(score)
    this.need("imgPartner").active = isPartner
    // The old character goes before the check for a figure. Otherwise a row that is filled anew
    // with a player without one would keep showing the previous player's character.
    this.view.removeUnitModel(this.#model)
    if (!figure) return
    // A mount that stands above its rider makes the character taller, so it is drawn smaller to
    // fit the row.
    const scale = isAboveItsRider(figure.mount_figure) ? TALL_SCALE : SCALE
    this.#model = addCharacter(this.view, figure, this.need("stage/model"), scale)
  }
}

class FlowerRow extends ListItem<TanabataFlower, ActivityValentineSendView> {
  override onInit(): void {
    this.onClick("btnSend", () => sendTo(this.data.role_id))
    this.onClick("head", () => ISN("FriendControl").reqOtherRoleNotice(this.data.belong_id))
  }

  override onRender({ name, head, cfg_id, num, time }: TanabataFlower): void {
    // Both histories share this row, so the direction comes from the view's selected tab and
    // decides the sentence and the button's text.
    const isSent = this.view.book === FlowerList.Sent
    const flower = goodsName(cfg_id)
    showHead(this.view, this.need("head"), head)
    this.need("head/level").active = false
    this.need("txtName", Label).text = name
    const text = GetLanguage(isSent ? Texts.GotFlowers : Texts.GaveYou)
    this.need("txtDesc", RichText).text = format(text, cfg_id === FLOWERS[0] ? GREEN : RED, flower, num)
    // The record's time is multiplied by 1000, from seconds to milliseconds: 60 becomes 60000.
    this.need("txtTime", Label).text = TimeUtil.formatDate(TimeUtil.DeviceDate(time * 1000), "yy.MM.dd hh:mm:ss")
    this.need("btnSend/Label", Label).text = GetLanguage(isSent ? Texts.GiveMore : Texts.GiveBack)
  }
}
