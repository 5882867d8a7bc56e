import { ScrollView } from "../../../engine/components/ScrollView"
import { NodeEvent } from "../../../engine/Node"
import type { ListItem } from "../../../ui/list/ListItem"
import type { UIList } from "../../../ui/list/UIList"
import { BaseView } from "../../../ui/view/BaseView"
import { CircleOfFriendsControl } from "./CircleOfFriendsControl"
import { CircleOfFriendsDataCache } from "./CircleOfFriendsDataCache"
import { ContentRefeshPos } from "./CircleOfFriendsDefine"
import type { Pages } from "./Pages"

/** A paged list with any type of rows. */
export type SomePages = Pick<Pages<object>, "page" | "isMaxPage" | "list" | "clear">

/** A page of the moments window with a paged list. Pulling the list down requests its first page again. */
export abstract class MomentsPage<Args extends readonly unknown[], Row extends ListItem> extends BaseView {
  protected readonly cache = IS(CircleOfFriendsDataCache)
  protected readonly control = IS(CircleOfFriendsControl)
  /** Arguments for the next opening; undefined to keep the content. */
  #args: Args | undefined
  #isPulled = false
  protected scroll!: ScrollView
  protected list!: UIList<Row>

  protected abstract readonly row: new () => Row
  protected abstract readonly rows: SomePages
  protected abstract requestPage(page: number): void
  /** Whether pulling the list down requests its first page again. */
  protected get canRefresh(): boolean {
    return true
  }

  /** Shows the content for `args`, or without them the previous content. */
  protected abstract showContent(args: Args | undefined): void

  override onInit(): void {
    this.scroll = this.need("scroll", ScrollView)
    const { node } = this.scroll
    this.addComponentCallbackListener(node, NodeEvent.Scrolling, () => {
      if (this.scroll.offsetY < ContentRefeshPos) this.#isPulled = this.canRefresh
      else if (this.#isPulled && this.scroll.offsetY >= 0) {
        this.#isPulled = false
        this.requestPage(1)
      }
    })
    this.list = this.addList(this.scroll, this.row)
    this.list.lackSlide = true
    // Players return to this page from other pages.
    this.list.keepsScrollPosition = true
  }

  override onAfterOpen(): void {
    const args = this.#args
    this.#args = undefined
    this.#start(args)
  }

  /** Shows the page. With `args` it changes its content, even if it is already visible. */
  turnTo(args?: Args): void {
    if (this.isActive) {
      if (args) this.#start(args)
      return
    }
    this.#args = args
    this.setActive(true)
  }

  /** Call this after each update of the list. */
  protected onDrawn(): void {
    const empty = this.findChild("nodeEmpty")
    if (empty) empty.active = this.rows.page > 0 && !this.rows.list.length
    // The last request may have failed. Allow another one.
    this.list.nextPage = this.#requestNextPage
  }

  #start(args: Args | undefined): void {
    this.list.nextPage = this.#requestNextPage
    this.showContent(args)
  }

  readonly #requestNextPage = (): boolean => {
    const { page, isMaxPage } = this.rows
    if (!page || isMaxPage) return false
    this.requestPage(page + 1)
    return true
  }
}
