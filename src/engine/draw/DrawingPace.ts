import { frame } from "../frame"
import type { Drawer } from "./Drawer"

/** Milliseconds of a frame that new pictures may take, so that no screen stops the game when it opens. */
const paintingTime = 8
/**
 * Where frames come slowly anyway, new pictures may take this share of one, or screens would be half empty for seconds.
 */
const paintingShare = 0.4
/**
 * Milliseconds that new pictures take at most, or slow frames would get slower still. Where nothing is shown yet, they
 * always may.
 */
const mostPainting = 14
/** Milliseconds. Longer frames are no measure of the device. */
const slowFrame = 100
/** However much else a frame has done, screens must go on filling. */
const leastPainting = 2
/** A frame with so many milliseconds of work more than usual has built something large. */
const muchWork = 16
/** As many nodes met for the first time are a new screen, or most of one. */
const manyNodes = 40
/** How many frames in a row may go without a picture: a new screen is best seen whole. */
const mostWaits = 8
/** Milliseconds after which it is seen as far as it has come: where frames are long, eight of them look like a stop. */
const longestWait = 250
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
  /** Milliseconds since pictures began to wait. */
  #waited = 0

  constructor(private readonly drawer: Drawer) {}

  draw(): void {
    const work = Math.min(frame.age, slowFrame)
    // Where every frame has much to do, waiting would only halve the pictures.
    const usualWork = this.#usualWork
    this.#usualWork += (work - usualWork) * memory
    this.#usualFrame += (Math.min(frame.dt * 1000, slowFrame) - this.#usualFrame) * memory
    if (this.#waits) this.#waited += Math.min(frame.dt * 1000, slowFrame)
    if (this.#mayWait(work - usualWork > muchWork)) return
    const met = this.drawer.take()
    const isPainted = this.drawer.paint(this.#paintingTime(frame.age - usualWork))
    const isWhole = isPainted && frame.age - usualWork < muchWork
    if (this.#mayWait(met > manyNodes || (this.#waits > 0 && !isWhole))) return
    this.#waits = this.#waited = 0
    this.drawer.show()
  }

  #paintingTime(extraWork: number): number {
    const share = Math.max(paintingTime, Math.min(this.#usualFrame * paintingShare, mostPainting))
    const time = this.#waits && this.#canWait ? mostPainting : share
    return Math.max(time - Math.max(extraWork, 0), leastPainting)
  }

  get #canWait(): boolean {
    return this.#waits < mostWaits && this.#waited < longestWait
  }

  #mayWait(wants: boolean): boolean {
    if (!wants || !this.#canWait) return false
    this.#waits++
    return true
  }
}
