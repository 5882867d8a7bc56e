import { ScrollView } from "../../../engine/components/ScrollView"
import { NodeEvent } from "../../../engine/Node"
import type { ListItem } from "../../../ui/list/ListItem"
import type { UIList } from "../../../ui/list/UIList"
import { BaseView } from "../../../ui/view/BaseView"
import { CircleOfFriendsControl } from "./CircleOfFriendsControl"
import { CircleOfFriendsDataCache } from "./CircleOfFriendsDataCache"
import { ContentRefeshPos } from "./CircleOfFriendsDefine"
import type { Pages } from "./Pages"

/** Pages, whatever their entries are. */
export type SomePages = Pick<Pages<object>, "page" | "isMaxPage" | "list" | "clear">

/** A page of the moments window: a list that comes in parts, and begins anew when it is pulled down. */
export abstract class MomentsPage<Args extends readonly unknown[], Row extends ListItem> extends BaseView {
  protected readonly cache = IS(CircleOfFriendsDataCache)
  protected readonly control = IS(CircleOfFriendsControl)
  /** What to show next; nothing when it is only seen again. */
  #args: Args | undefined
  #isPulled = false
  protected scroll!: ScrollView
  protected list!: UIList<Row>

  protected abstract readonly row: new () => Row
  protected abstract readonly rows: SomePages
  protected abstract ask(page: number): void
  /** Whether pulling the list down requests its first page again. */
  protected get canRefresh(): boolean {
    return true
  }

  /** Shows something new, or with nothing what it showed before. */
  protected abstract present(args: Args | undefined): void

  override onInit(): void {
    this.scroll = this.need("scroll", ScrollView)
    const { node } = this.scroll
    this.addComponentCallbackListener(node, NodeEvent.Scrolling, () => {
      if (this.scroll.offsetY < ContentRefeshPos) this.#isPulled = this.canRefresh
      else if (this.#isPulled && this.scroll.offsetY >= 0) {
        this.#isPulled = false
        this.ask(1)
      }
    })
    this.list = this.addUIList(this.scroll, this.row)
    this.list.lackSlide = true
    // Pages are left for others, and read on afterwards.
    this.list.keepsScrollPosition = true
  }

  override onAfterOpen(): void {
    const args = this.#args
    this.#args = undefined
    this.#begin(args)
  }

  /** Shows the page, or something else on it. */
  turnTo(args?: Args): void {
    if (this.isActive) {
      if (args) this.#begin(args)
      return
    }
    this.#args = args
    this.setActive(true)
  }

  /** After the list was drawn anew. */
  protected onDrawn(): void {
    const empty = this.findChild("nodeEmpty")
    if (empty) empty.active = !this.rows.list.length
    // The second page may have failed before.
    if (this.rows.page === 1) this.list.nextPage = this.#askForMore
  }

  #begin(args: Args | undefined): void {
    this.list.nextPage = this.#askForMore
    this.present(args)
  }

  readonly #askForMore = (): boolean => {
    const { page, isMaxPage } = this.rows
    if (!page || isMaxPage) return false
    this.ask(page + 1)
    return true
  }
}
