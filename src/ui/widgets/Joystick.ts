import type { Point } from "../../base/V2"
import type { Touch } from "../../engine/input"
import { type Node, NodeEvent } from "../../engine/Node"
import type { BaseView } from "../view/BaseView"
import { need } from "../view/need"

/** How far the finger goes before the stick shows, and the ball from its middle. */
const REACH = 50
const ZERO: Readonly<Point> = { x: 0, y: 0 }

/**
 * The stick of the kit's `Joystick`. It shows under a finger that moves on the handle; a tap goes on to the map behind.
 * `onSteer` is told where the ball is each time it moves, and the zero point when it is let go.
 */
export class Joystick {
  readonly #stick: Node
  readonly #ball: Node
  #start: Readonly<Point> | null = null

  /** While `isFree` says no, the stick neither starts nor steers; that it is let go is always told. */
  constructor(
    view: BaseView,
    private readonly handle: Node,
    private readonly onSteer: (offset: Readonly<Point>) => void,
    private readonly isFree = () => true,
  ) {
    this.#stick = need(handle, "nodeShow")
    this.#ball = need(this.#stick, "nodeBall")
    view.addComponentCallbackListener(handle, NodeEvent.TouchStart, (touch: Touch) => this.#begin(touch))
    view.addComponentCallbackListener(handle, NodeEvent.TouchMove, (touch: Touch) => this.#move(touch))
    for (const end of [NodeEvent.TouchEnd, NodeEvent.TouchCancel])
      view.addComponentCallbackListener(handle, end, () => this.#end())
  }

  /** Whether the stick shows. */
  get isHeld(): boolean {
    return this.#stick.active
  }

  /** Takes it out of the player's hand, without a word. */
  release(): void {
    this.#start = null
    this.#stick.active = false
  }

  #begin(touch: Touch): void {
    touch.passBelow()
    if (this.isFree()) this.#start = touch.in(this.handle)
  }

  #move(touch: Touch): void {
    if (!this.#start || !this.isFree()) return
    if (this.isHeld) {
      const { x, y } = touch.in(this.#stick)
      const scale = Math.min(1, REACH / (Math.hypot(x, y) || 1))
      const offset = { x: x * scale, y: y * scale }
      this.#ball.setPosition(offset)
      this.onSteer(offset)
      return
    }
    const { x, y } = touch.in(this.handle)
    if (Math.hypot(x - this.#start.x, y - this.#start.y) <= REACH) return
    touch.claim(this.handle)
    this.#stick.setPosition(this.#start)
    this.#ball.setPosition(0, 0)
    this.#stick.active = true
  }

  #end(): void {
    const wasHeld = this.isHeld
    this.release()
    if (wasHeld) this.onSteer(ZERO)
  }
}
