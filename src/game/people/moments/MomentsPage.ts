import { ScrollView } from "../../../engine/components/ScrollView"
import { NodeEvent } from "../../../engine/Node"
import { BaseView } from "../../../ui/view/BaseView"
import { CircleOfFriendsControl } from "./CircleOfFriendsControl"
import { CircleOfFriendsDataCache } from "./CircleOfFriendsDataCache"
import { ContentRefeshPos } from "./CircleOfFriendsDefine"
import type { Pages } from "./Pages"

/** Pages, whatever their entries are. */
export type SomePages = Pick<Pages<object>, "page" | "isMaxPage" | "list" | "clear">

/** A page of the moments window: a list that comes in parts, and begins anew when it is pulled down. */
export abstract class MomentsPage<Args extends readonly unknown[]> extends BaseView {
  protected readonly cache = IS(CircleOfFriendsDataCache)
  protected readonly control = IS(CircleOfFriendsControl)
  /** What to show next; nothing when it is only seen again. */
  #args: Args | undefined
  #isWaiting = false
  #isPulled = false
  protected scroll!: ScrollView

  protected abstract readonly rows: SomePages
  protected abstract ask(page: number): void
  /** Shows something new, or with nothing what it showed before. */
  protected abstract present(args: Args | undefined): void

  override onInit(): void {
    this.scroll = this.need("scroll", ScrollView)
    const { node } = this.scroll
    this.addComponentCallbackListener(node, NodeEvent.Scrolling, () => {
      if (this.scroll.offsetY < ContentRefeshPos) this.#isPulled = true
      else if (this.#isPulled && this.scroll.offsetY >= 0) {
        this.#isPulled = false
        this.ask(1)
      }
    })
    this.addComponentCallbackListener(node, NodeEvent.ReachedBottom, () => this.#askForMore())
  }

  override onAfterOpen(): void {
    const args = this.#args
    this.#args = undefined
    this.present(args)
  }

  /** Shows the page, or something else on it. */
  turnTo(args?: Args): void {
    if (this.isActive) {
      if (args) this.present(args)
      return
    }
    this.#args = args
    this.setActive(true)
  }

  /** After the list was drawn anew. */
  protected onDrawn(): void {
    this.#isWaiting = false
    const empty = this.findChild("nodeEmpty")
    // Before the first answer nobody knows.
    if (empty) empty.active = this.rows.page > 0 && !this.rows.list.length
  }

  #askForMore(): void {
    const { page, isMaxPage } = this.rows
    if (this.#isWaiting || !page || isMaxPage) return
    this.#isWaiting = true
    this.ask(page + 1)
  }
}
