/*
 * Holds the four pages of the moments window and decides which one is visible. The pages ask for a
 * change by emitting `OpenChildView` or `CloseChildView`, and `showViewList` records the way back.
 * Going forward passes arguments to a page; going back passes none, which tells the page to keep
 * its content. Closing the window empties the history, the cached lists and the translations.
 */
import { BaseView } from "../../../ui/view/BaseView"
import type { CircleOfFriendsAttentionSubView } from "./CircleOfFriendsAttentionSubView"
import { CircleOfFriendsControl } from "./CircleOfFriendsControl"
import { CircleOfFriendsDataCache } from "./CircleOfFriendsDataCache"
import {
  CircleOfFriendsEvent,
  MainPanelTabType,
  type PageToOpen,
  TRANSLATION_KEY,
  ViewType,
} from "./CircleOfFriendsDefine"
import type { CircleOfFriendsMainSubView } from "./CircleOfFriendsMainSubView"
import type { CircleOfFriendsMessageMainSubView } from "./CircleOfFriendsMessageMainSubView"
import type { CircleOfFriendsOtherSubView } from "./CircleOfFriendsOtherSubView"

type ChildPage = PageToOpen[0]

/** The `label` of the place that is set automatically. */
const DEFAULT_PLACE = 0

/** The moments window. It shows the main page or one of three child pages, which lead back to the previous page. */
export class CircleOfFriendsView extends BaseView {
  /**
   * With a player, the window opens on that player's page instead of the main page.
   */
  declare openArgs: [player?: number]
  override fullScreen = true
  /** The child pages opened since the main page was last shown, the oldest first. */
  showViewList: ChildPage[] = []
  #main!: CircleOfFriendsMainSubView
  #other!: CircleOfFriendsOtherSubView
  #post!: CircleOfFriendsMessageMainSubView
  #people!: CircleOfFriendsAttentionSubView

  override onInit(): void {
    this.#main = this.addSubView<CircleOfFriendsMainSubView>("CircleOfFriendsMainSubView", this.need("main"))!
    this.#other = this.addSubView<CircleOfFriendsOtherSubView>("CircleOfFriendsOtherSubView", this.need("other"))!
    this.#post = this.addSubView<CircleOfFriendsMessageMainSubView>(
      "CircleOfFriendsMessageMainSubView",
      this.need("message"),
    )!
    this.#people = this.addSubView<CircleOfFriendsAttentionSubView>(
      "CircleOfFriendsAttentionSubView",
      this.need("attention"),
    )!
  }

  override registerUpdateHandler(): void {
    this.addEvent(CircleOfFriendsEvent.OpenChildView, this.OpenChildView)
    this.addEvent(CircleOfFriendsEvent.CloseChildView, this.CloseChildView)
  }

  override onAfterOpen(): void {
    const places = configCircle_location.rows
    const { defaultLan } = GameLoadingView.instance
    // The place whose type matches the default language, otherwise the last one in the table. An
    // empty table sends nothing.
    const place = places.find(({ type }) => type === defaultLan) ?? places.at(-1)
    if (place) IS(CircleOfFriendsControl).sendToSetArea(place.id, 0, DEFAULT_PLACE)
    const [player] = this.openArgs
    if (player) this.OpenChildView(ViewType.OtherPanel, [player])
    else this.#showMain()
  }

  override onBeforeClose(): void {
    this.#main.resetTab()
    this.showViewList = []
    IS(CircleOfFriendsDataCache).clearLists()
    ISN("TranslateMgr").ClearTranslateByKey1(TRANSLATION_KEY)
  }

  /** The phone's back key closes one child page at a time, as the close buttons do. */
  override leave(): void {
    // The page's own `leave` clears its data and emits `CloseChildView`, which comes back to this
    // view. With no child page active, the window itself is left.
    const page = [this.#other, this.#post, this.#people].find(({ isActive }) => isActive)
    if (page) page.leave()
    else super.leave()
  }

  OpenChildView(...[type, args]: PageToOpen): void {
    // The player's own page is the second tab of the main page, not a child page.
    if (type === ViewType.OtherPanel && args?.[0] === ISN("RoleDataCache").GetRoleId()) {
      this.#showMain(MainPanelTabType.My)
      return
    }
    // The page already shows this player, so a tap on the same head doesn't reload it or scroll it
    // up.
    if (type === ViewType.OtherPanel && this.#other.isActive && args?.[0] === this.#other.target_id) return
    // A page type occurs once, because there is one subview for each. Opening `OtherPanel` with
    // [OtherPanel, MessageMainPanel] gives [MessageMainPanel, OtherPanel].
    this.showViewList = [...this.showViewList.filter(other => other !== type), type]
    this.#hideAllBut(type)
    if (type === ViewType.OtherPanel) this.#other.turnTo(args)
    else if (type === ViewType.MessageMainPanel) this.#post.turnTo(args)
    else this.#people.turnTo(args)
  }

  CloseChildView(type: ChildPage): void {
    const place = this.showViewList.indexOf(type)
    // A page that isn't in the history has nothing to close.
    if (place < 0) return
    // For the oldest page the index is -1, which gives undefined and leads to the main page. With
    // [OtherPanel, MessageMainPanel], closing the second goes back to `OtherPanel`.
    const before = this.showViewList[place - 1]
    this.showViewList.splice(place, 1)
    // Opened without arguments, so the page shows what it had. The check needs the types of child
    // pages to be other than 0.
    if (before) this.OpenChildView(before)
    else this.#showMain()
  }

  /**
   * Returning to the main page forgets the child pages. Without `tab` the page keeps its last tab,
   * or starts with the public feeds after `resetTab`.
   */
  #showMain(tab?: MainPanelTabType): void {
    this.showViewList = []
    this.#hideAllBut(ViewType.MainPanel)
    // If the main page is already shown, it keeps its tab.
    if (!this.#main.isActive) this.#main.turnTo(tab === undefined ? undefined : [tab])
  }

  #hideAllBut(type: ViewType): void {
    const pages = {
      [ViewType.MainPanel]: this.#main,
      [ViewType.OtherPanel]: this.#other,
      [ViewType.MessageMainPanel]: this.#post,
      [ViewType.AttentionPanel]: this.#people,
    }
    // Object keys are strings, hence the conversion before comparing. The page of the given type
    // isn't activated here; the callers go on to `turnTo` for that.
    for (const [other, page] of Object.entries(pages)) if (Number(other) !== type) page.setActive(false)
  }
}
