import { frame } from "./frame"
import type { Node } from "./Node"
import { platform } from "./platform"

/** Milliseconds, and units of the stage, within which a finger taps the same place twice. */
const [SOON, NEAR] = [400, 30]
/** Whoever taps on for so long after something has opened means what is there now. */
const NOTICED = 1000

/** An impatient finger taps a place several times, and all of it is meant for what the first tap found there. */
class QuickTaps {
  /** The last tap, and when the first of the quick ones in its place was made. */
  #last = { x: 0, y: 0, at: Number.NEGATIVE_INFINITY, since: 0, isRepeated: false }
  /** The last click of the quick taps. */
  #clicked: { node: Node; frame: number; at: number } | null = null
  #goneUntil = 0
  /** What nodes are about, and since when. */
  readonly #subjects = new WeakMap<Node, { what: unknown; since: number }>()

  /** `at`: when the finger left, which a busy device tells late. */
  note(x: number, y: number, at: number): void {
    const isRepeated = at - this.#last.at <= SOON && this.#isNear(x, y)
    if (!isRepeated) this.#clicked = null
    this.#last = { x, y, at, since: isRepeated ? this.#last.since : at, isRepeated }
  }

  /** A node has opened, or is about something else than before. */
  opened(node: Node, what?: unknown): void {
    this.#subjects.set(node, { what, since: platform.now() })
  }

  /** What a node is about now: filled anew with the same it stays what it was. */
  shows(node: Node, what: unknown): void {
    const subject = this.#subjects.get(node)
    if (!subject) this.#subjects.set(node, { what, since: Number.NEGATIVE_INFINITY })
    else if (subject.what !== what) this.opened(node, what)
  }

  /**
   * Whether the last tap is meant for a node, and not for what was in its place when the quick taps there began: the node
   * has become active since then, shows something else, or lay below a clicked node that is gone.
   */
  areMeantFor(node: Node): boolean {
    const { isRepeated, since, at } = this.#last
    if (!isRepeated) return true
    const clicked = this.#clicked
    if (clicked && !clicked.node.activeInHierarchy && at - clicked.at < NOTICED) return false
    const isNew = (opened: number) => since <= opened && at - opened < NOTICED
    for (let above: Node | null = node; above; above = above.parent)
      if (isNew(above.activatedAt) || isNew(this.#subjects.get(above)?.since ?? Number.NEGATIVE_INFINITY)) return false
    return true
  }

  /** What was tapped goes away: the next quick tap mustn't hit what lay below. */
  dropNext(): void {
    this.#goneUntil = platform.now() + SOON
  }

  isDropped(x: number, y: number, at: number): boolean {
    return at < this.#goneUntil && this.#isNear(x, y)
  }

  /** Whether a node was clicked in this frame already: nothing shows yet that the first tap has done it. */
  repeatsClick(node: Node): boolean {
    const { count } = frame
    if (this.#clicked?.node === node && this.#clicked.frame === count) return true
    this.#clicked = { node, frame: count, at: this.#last.at }
    return false
  }

  /** Forgets the last tap, so that the next one counts. */
  forget(): void {
    this.#last.at = Number.NEGATIVE_INFINITY
    this.#clicked = null
    this.#goneUntil = 0
  }

  #isNear(x: number, y: number): boolean {
    return Math.hypot(x - this.#last.x, y - this.#last.y) < NEAR
  }
}

export const quickTaps = new QuickTaps()
