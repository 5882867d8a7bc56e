import { frame } from "./frame"
import type { Node } from "./Node"
import { platform } from "./platform"

/** The longest time between quick repeated taps, in milliseconds. */
const REPEAT_TIME = 400
/** The distance within which a tap repeats the last one, in units. */
const REPEAT_DISTANCE = 30
/** Milliseconds after which the player has noticed a change. Later taps are meant for the new content. */
const NOTICE_TIME = 1000

/** Ignores quick repeated taps that would hit something which the first tap has opened or uncovered. */
class QuickTaps {
  /** The last tap. `since` is the time of the first tap in the current series of quick taps. */
  #last = { x: 0, y: 0, at: Number.NEGATIVE_INFINITY, since: 0, isRepeated: false }
  /** The last click in the current series. */
  #clicked: { node: Node; frame: number; at: number } | null = null
  #ignoreUntil = 0
  /** The subject of each node (such as the id of the record it shows), and since when. */
  readonly #subjects = new WeakMap<Node, { what: unknown; since: number }>()

  /** Records a tap. `at` is the time of the release by the device; a busy browser delivers the event later. */
  record(x: number, y: number, at: number): void {
    const isRepeated = at - this.#last.at <= REPEAT_TIME && this.#isNear(x, y)
    if (!isRepeated) this.#clicked = null
    this.#last = { x, y, at, since: isRepeated ? this.#last.since : at, isRepeated }
  }

  /** Call this when a node has opened or changed its meaning. */
  markChanged(node: Node, what?: unknown): void {
    this.#subjects.set(node, { what, since: platform.now() })
  }

  /** Sets the subject of a node. Taps are only ignored if it differs from the previous subject. */
  setSubject(node: Node, what: unknown): void {
    const subject = this.#subjects.get(node)
    if (!subject) this.#subjects.set(node, { what, since: Number.NEGATIVE_INFINITY })
    else if (subject.what !== what) this.markChanged(node, what)
  }

  /**
   * Whether the last tap is meant for a node. It isn't if the node was activated or changed its subject during the
   * current series of quick taps, or if it was below a clicked node that has disappeared.
   */
  isMeantFor(node: Node): boolean {
    const { isRepeated, since, at } = this.#last
    if (!isRepeated) return true
    const clicked = this.#clicked
    if (clicked && !clicked.node.activeInHierarchy && at - clicked.at < NOTICE_TIME) return false
    const isNew = (opened: number) => since <= opened && at - opened < NOTICE_TIME
    for (let above: Node | null = node; above; above = above.parent)
      if (isNew(above.activatedAt) || isNew(this.#subjects.get(above)?.since ?? Number.NEGATIVE_INFINITY)) return false
    return true
  }

  /**
   * Ignores the next quick tap. Call this when the tapped object disappears, so that the tap doesn't hit what was below
   * it.
   */
  ignoreNext(): void {
    this.#ignoreUntil = platform.now() + REPEAT_TIME
  }

  isIgnored(x: number, y: number, at: number): boolean {
    return at < this.#ignoreUntil && this.#isNear(x, y)
  }

  /**
   * Whether a node was already clicked in this frame, before the first click could have a visible effect. Records the
   * click if not.
   */
  isSecondClick(node: Node): boolean {
    const { count } = frame
    if (this.#clicked?.node === node && this.#clicked.frame === count) return true
    this.#clicked = { node, frame: count, at: this.#last.at }
    return false
  }

  /** Resets the state, so that the next tap always counts. */
  reset(): void {
    this.#last.at = Number.NEGATIVE_INFINITY
    this.#clicked = null
    this.#ignoreUntil = 0
  }

  #isNear(x: number, y: number): boolean {
    return Math.hypot(x - this.#last.x, y - this.#last.y) < REPEAT_DISTANCE
  }
}

export const quickTaps = new QuickTaps()
