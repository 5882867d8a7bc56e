import type { Point } from "../../base/V2"
import type { Touch } from "../../engine/input"
import { type Node, NodeEvent } from "../../engine/Node"
import type { BaseView } from "../view/BaseView"
import { need } from "../view/need"

/**
 * The distance that the finger must move before the joystick appears, and the largest distance of the ball from its
 * centre.
 */
const REACH = 50
const ZERO: Readonly<Point> = { x: 0, y: 0 }

/**
 * Controls the kit's `Joystick`. It appears when the player drags on the handle; taps go through to the map behind it.
 * `onSteer` gets the ball's offset from the centre each time it moves, and (0, 0) when it is released.
 */
export class Joystick {
  readonly #stick: Node
  readonly #ball: Node
  /** The finger that steers. */
  #touch: Touch | null = null
  #start = ZERO

  /** While `isFree` returns false, drags are ignored. When the finger is lifted, `onSteer` is called in any case. */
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
      view.addComponentCallbackListener(handle, end, (touch: Touch) => this.#end(touch))
  }

  /** Whether the player is using the joystick. */
  get isHeld(): boolean {
    return this.#stick.active
  }

  /** Hides the joystick without calling `onSteer`. */
  release(): void {
    this.#touch = null
    this.#stick.active = false
  }

  #begin(touch: Touch): void {
    touch.passBelow()
    // The end of the last touch is missing if the view was hidden meanwhile.
    if (!this.isFree() || this.#touch?.end === null) return
    this.#touch = touch
    this.#start = touch.in(this.handle)
  }

  #move(touch: Touch): void {
    if (touch !== this.#touch || !this.isFree()) return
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

  #end(touch: Touch): void {
    if (touch !== this.#touch) return
    const wasHeld = this.isHeld
    this.release()
    if (wasHeld) this.onSteer(ZERO)
  }
}
