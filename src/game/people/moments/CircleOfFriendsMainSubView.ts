/*
 * Switches one list between the public feeds and the player's own posts, and shows the player's
 * card above the latter. A tab choice is stored first, then page 1 is requested through the
 * control; `rows` and `requestPage` both read the stored choice, so they refer to the same feed.
 * Update events lead to `#draw`, which shows what the cache holds for the current tab. The card
 * takes its own path: it is requested on the second tab and drawn by `#showCard`.
 */
import { Texts } from "../../../../build/generated/texts"
import { FeedOrder } from "../../../config/contract/moments"
import { Label } from "../../../engine/components/Label"
import { SdkEventDefine } from "../../../net/sdk/SdkEventDefine"
import { RedPointType } from "../../../ui/red/RedPointType"
import { TabRow } from "../../../ui/widgets/TabRow"
import { showCard } from "./author"
import {
  CircleOfFriendsEvent,
  MainPanelSquareTabType,
  MainPanelTabType,
  type MomentInfo,
  OpenType,
  PageSize,
  ViewType,
} from "./CircleOfFriendsDefine"
import { MomentsPage } from "./MomentsPage"
import type { Pages } from "./Pages"
import { PostRow } from "./PostRow"

/** Largest number on the badge of new followers. */
const MOST_FANS = 99
const tabs = [
  MainPanelSquareTabType.Hot,
  MainPanelSquareTabType.Local,
  MainPanelSquareTabType.Offical,
  MainPanelSquareTabType.Attention,
]
const subTabs = [FeedOrder.Recommended, FeedOrder.New]

/** The main page: the public feeds, and on the second tab the player's own card and posts. */
export class CircleOfFriendsMainSubView extends MomentsPage<[tab: MainPanelTabType], PostRow> {
  protected override readonly row = PostRow
  /**
   * Undefined means that no tab is chosen yet; `showContent` then falls back to the public feeds.
   */
  bottomTab: MainPanelTabType | undefined
  #bottomTabs!: TabRow<MainPanelTabType>
  #feedTabs!: TabRow<MainPanelSquareTabType>
  #orderTabs!: TabRow<FeedOrder>

  override onInit(): void {
    super.onInit()
    const pages = [MainPanelTabType.Square, MainPanelTabType.My]
    this.#bottomTabs = new TabRow(this, "bottom/", pages, tab => this.SelectBottomTab(tab))
    this.#feedTabs = new TabRow(this, "square/tabs/", tabs, tab => this.SelectTopTab(tab))
    this.#orderTabs = new TabRow(this, "square/subs/", subTabs, tab => this.SelectTopSubTab(tab))
    this.onClick("btnAdd", () => uiMgr.openView("CircleOfFriendsEditView"))
    this.onClick("btnClose", () => uiMgr.close("CircleOfFriendsView"))
    this.need("btnBlock/Label", Label).text = GetLanguage(Texts.BlockedAuthors)
    // The three buttons open the same child page and differ in the kind of list. The name is empty
    // as long as the player's card hasn't been received.
    const lists = { "card/btnAttention": OpenType.Follows, "card/btnFans": OpenType.Fans, btnBlock: OpenType.Blocked }
    for (const [path, kind] of Object.entries(lists))
      this.onClick(path, () =>
        normalEvent.emit(CircleOfFriendsEvent.OpenChildView, ViewType.AttentionPanel, [
          kind,
          ISN("RoleDataCache").GetRoleId(),
          this.cache.myRoleInfo?.name ?? "",
        ]),
      )
    // The card is read at the time of the tap, because it may arrive or change after `onInit`.
    // Without a card the tap does nothing.
    this.onClick("card/btnPos", () => {
      const { myRoleInfo: card } = this.cache
      if (card) uiMgr.openView("CircleOfFriendsPosView", card.area1, card.area2)
    })
    this.onClick("card/btnTag", () => {
      const { myRoleInfo: card } = this.cache
      if (card) uiMgr.openView("CircleOfFriendsTagView", card.label)
    })
    this.addRedPoint("fans_red", this.need("card/btnFans"), { x: 50, y: 30 }, RedPointType.Num)
  }

  override registerUpdateHandler(): void {
    const { UpdateRoleInfo, InsertDynamic, ...others } = CircleOfFriendsEvent
    // The method is passed without binding, so this relies on `addEvent` calling it with the page
    // as `this`.
    this.addEvent(UpdateRoleInfo, this.#showCard)
    this.addEvent(InsertDynamic, () => {
      // The own posts and the local feed start again from page 1 after a new post. The other feeds
      // stay as they are.
      if (this.#isOwn || this.toptab === MainPanelSquareTabType.Local) {
        this.scroll.scrollToTop()
        this.requestPage(1)
      }
    })
    const changes = [
      others.UpdateDynamicInfo,
      others.UpdateDynamicDiscuss,
      others.InsertDiscusses,
      others.DeleteDynamic,
      others.DeleteDynamicDiscuss,
      others.UpdateAttentionInfo,
      SdkEventDefine.UpdateTranslateResult,
    ]
    // These changes need no request: the list is drawn again from the cache.
    for (const change of changes) this.addEvent(change, this.#draw)
  }

  get toptab(): MainPanelSquareTabType {
    return this.#feedTabs.current
  }

  get topSubTab(): FeedOrder {
    return this.#orderTabs.current
  }

  /** The next opening of the window shows the public feeds. */
  resetTab(): void {
    this.bottomTab = undefined
  }

  SelectBottomTab(tab: MainPanelTabType): void {
    // Choosing the current tab again must not clear and reload the list. `showContent` resets
    // `bottomTab` when it does want a reload.
    if (tab === this.bottomTab) return
    // Set before the lines below, since `#isOwn`, `rows` and `requestPage` depend on it.
    this.bottomTab = tab
    this.#bottomTabs.choose(tab)
    this.need("square").active = !this.#isOwn
    this.need("card").active = this.need("btnBlock").active = this.#isOwn
    this.need("nodeEmpty/txtEmpty", Label).text = GetLanguage(
      this.#isOwn ? Texts.NothingWrittenByYou : Texts.NothingHereYet,
    )
    // The pages of the tab being left are dropped. `SelectTopTab` then requests and draws, so
    // nothing more is needed here.
    if (!this.#isOwn) {
      this.cache.own.clear()
      this.SelectTopTab(MainPanelSquareTabType.Hot)
      return
    }
    this.cache.square.clear()
    this.control.sendToGetRole(ISN("RoleDataCache").GetRoleId())
    this.requestPage(1)
    this.#showCard()
    this.#draw()
  }

  SelectTopTab(tab: MainPanelSquareTabType): void {
    this.#feedTabs.choose(tab)
    // The order tabs are for the two feeds whose requests take an order.
    this.need("square/subs").active = tab === MainPanelSquareTabType.Hot || tab === MainPanelSquareTabType.Local
    // This also sends the request, so `#feedTabs` must already have the new tab: `requestPage`
    // picks the feed by it.
    this.SelectTopSubTab(FeedOrder.Recommended)
    this.#draw()
  }

  /**
   * Doesn't draw by itself; `SelectTopTab` does that afterwards, and update events do it later.
   */
  SelectTopSubTab(tab: FeedOrder): void {
    this.#orderTabs.choose(tab)
    this.scroll.scrollToTop()
    this.requestPage(1)
  }

  protected override get rows(): Pages<MomentInfo> {
    // The public pages are looked up by feed and order. For a feed without order tabs the order is
    // Recommended, because `SelectTopTab` has reset it.
    return this.#isOwn ? this.cache.own : this.cache.squareOf(this.toptab, this.topSubTab)
  }

  protected override showContent(args: [tab: MainPanelTabType] | undefined): void {
    // Arguments, or a missing tab, start the page afresh. Otherwise the player comes back to it,
    // and the tab and the received posts are kept.
    if (args || this.bottomTab === undefined) {
      // Without this, `SelectBottomTab` would return early if the requested tab is the current
      // one.
      this.bottomTab = undefined
      this.SelectBottomTab(args?.[0] ?? MainPanelTabType.Square)
      return
    }
    if (this.#isOwn) this.control.sendToGetRole(ISN("RoleDataCache").GetRoleId())
    this.#draw()
  }

  protected override requestPage(page: number): void {
    const { control, topSubTab } = this
    if (this.#isOwn) control.sendToGetMoment(ISN("RoleDataCache").GetRoleId(), page, PageSize)
    else if (this.toptab === MainPanelSquareTabType.Hot) control.sendToGetHotMoment(page, PageSize, topSubTab)
    else if (this.toptab === MainPanelSquareTabType.Local) control.sendToGetAreaMoment(page, PageSize, topSubTab)
    else if (this.toptab === MainPanelSquareTabType.Offical) control.sendToGetOfficialMoment(page, PageSize)
    else control.sendToGetSubscribeMoment(page, PageSize)
  }

  get #isOwn(): boolean {
    return this.bottomTab === MainPanelTabType.My
  }

  /** Shows the posts of the current tab. The list stays empty until they are received. */
  #draw(): void {
    this.list.datas = this.rows.list
    this.onDrawn()
  }

  #showCard(): void {
    const { myRoleInfo: card } = this.cache
    if (!card) return
    showCard(this, this.need("card"), card)
    // The badge is capped: 250 new followers show as 99, 12 show as 12.
    ISN("RedPointMgr").changeValue("fans_red", Math.min(card.new_fan_num, MOST_FANS))
  }
}
