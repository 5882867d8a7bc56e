import { frame } from "../frame"
import type { Drawer } from "./Drawer"

/** Milliseconds per frame for painting new pictures, so that opening a screen doesn't block the game. */
const paintingTime = 8
/**
 * On slow devices painting may take this share of a frame instead. Otherwise screens would be incomplete for seconds.
 */
const paintingShare = 0.4
/**
 * Upper limit for painting per frame, in milliseconds. While a new screen isn't shown yet, painting always gets this
 * much.
 */
const mostPainting = 14
/** Milliseconds. Longer frames are counted as this long, so that single pauses don't distort the averages. */
const slowFrame = 100
/** Lower limit for painting per frame, in milliseconds, however long the frame has already taken. */
const leastPainting = 2
/** A frame that works so many milliseconds longer than the average has built something large. */
const muchWork = 16
/** More new nodes than this in one frame are taken for a new screen. */
const manyNodes = 40
/** How many frames in a row may be skipped, so that a new screen appears complete. */
const mostWaits = 8
/** Milliseconds after which an incomplete screen is shown anyway. On slow devices eight frames would take too long. */
const longestWait = 250
/** The weight of a new value in the running averages. */
const memory = 0.1

/**
 * Spreads the work of opening a screen over several frames: one builds its nodes, the next creates their views, and a
 * later one renders them. Meanwhile the last rendered frame stays visible.
 */
export class DrawingPace {
  /** Average milliseconds that a frame has taken before drawing. */
  #usualWork = 0
  /** Average milliseconds from one frame to the next. */
  #usualFrame = 1000 / 60
  #waits = 0
  /** Milliseconds since the first skipped frame. */
  #waited = 0

  constructor(private readonly drawer: Drawer) {}

  draw(): void {
    const work = Math.min(frame.age, slowFrame)
    // Compares with the average: if every frame is slow, skipping some would only lower the frame rate.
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
