import type { ListItem } from "../../../ui/list/ListItem"
import type { Tween } from "../../../ui/tween/Tween"

const SECONDS = 0.15
/** How long a row stays away if the server doesn't change the list. */
const AWAY_SECONDS = 1

/** Slides a row out of its list before a request is sent. The reply fills the list again, which places all rows. */
export class RowSlide {
  #tween?: Tween
  /** The timer that brings the row back if the server refuses. */
  #return = 0
  /** The x coordinate of the row at rest. */
  #restX?: number

  constructor(private readonly row: ListItem<unknown>) {}

  /** Calls `then` after the slide. A second call restarts the slide, so that only the last `then` is called. */
  start(then: () => void): void {
    const { row } = this
    const { data, node, view } = row
    this.#restX ??= node.x
    const restX = this.#restX
    this.#tween?.stop()
    view.removeTimer(this.#return)
    this.#tween = view
      .addTween(node.x, restX - 1.1 * node.width, SECONDS, (_, x) => {
        // The reply to an earlier claim may have given the row other data, which stays in place.
        if (row.data === data) node.x = x
      })
      .call(() => {
        this.#return = view.after(AWAY_SECONDS, () => {
          node.x = restX
        })
        then()
      })
      .start()
  }
}
