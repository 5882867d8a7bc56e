import { frame } from "../frame"
import type { Drawer } from "./Drawer"

/** Milliseconds of a frame that new pictures may take, so that no screen stops the game when it opens. */
const paintingTime = 8
/** Where frames come slowly anyway they may take this part of one, or screens would be half empty for seconds. */
const paintingShare = 1 / 3
/** Milliseconds. Longer frames are no measure of the device. */
const slowFrame = 100
/** However much else a frame has done, screens must go on filling. */
const leastPainting = 2
/** So many milliseconds of work more than usual have built something large. */
const muchWork = 20
/** As many nodes met for the first time are a new screen, or most of one. */
const manyNodes = 40
/** So many frames in a row may go without a picture. */
const mostWaits = 6
/** How fast the usual follows what comes. */
const memory = 0.1

/**
 * Shares out the work when a screen opens: one frame builds it, the next takes it over, and another one shows it.
 * The player sees the last picture a moment longer, in place of a long pause.
 */
export class DrawingPace {
  /** Milliseconds that a frame has worked when its picture is due, and from one frame to the next. */
  #usualWork = 0
  #usualFrame = 1000 / 60
  #waits = 0

  constructor(private readonly drawer: Drawer) {}

  draw(): void {
    const work = Math.min(frame.age, slowFrame)
    // Where every frame has much to do, waiting would only halve the pictures.
    const usualWork = this.#usualWork
    this.#usualWork += (work - usualWork) * memory
    this.#usualFrame += (Math.min(frame.dt * 1000, slowFrame) - this.#usualFrame) * memory
    if (this.#mayWait(work - usualWork > muchWork)) return
    const met = this.drawer.take()
    const painting = Math.max(paintingTime, this.#usualFrame * paintingShare)
    this.drawer.paint(Math.max(painting - Math.max(frame.age - usualWork, 0), leastPainting))
    if (this.#mayWait(met > manyNodes)) return
    this.#waits = 0
    this.drawer.show()
  }

  #mayWait(wants: boolean): boolean {
    if (!wants || this.#waits >= mostWaits) return false
    this.#waits++
    return true
  }
}
