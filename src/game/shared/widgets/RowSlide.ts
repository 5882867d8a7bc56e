import type { ListItem } from "../../../ui/list/ListItem"
import type { Tween } from "../../../ui/tween/Tween"

const SECONDS = 0.15

/** Slides a row out of its list before a request is sent. Then the row is back, in case the server refuses. */
export class RowSlide {
  #tween?: Tween
  /** The x coordinate of the row at rest. */
  #restX = 0

  constructor(private readonly row: ListItem<unknown>) {}

  /** Calls `then` after the slide. A second call restarts the slide, so that only the last `then` is called. */
  start(then: () => void): void {
    const { node, view } = this.row
    if (!this.#tween) this.#restX = node.x
    this.#tween?.stop()
    this.#tween = view
      .addTween(node.x, this.#restX - 1.1 * node.width, SECONDS, (_, x) => {
        node.x = x
      })
      .call(() => {
        this.#tween = undefined
        node.x = this.#restX
        then()
      })
      .start()
  }
}
