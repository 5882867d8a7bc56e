import { FixMath } from "../../base/FixMath"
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
const maxPainting = 14
/** Milliseconds. Longer frames are counted as this long, so that single pauses don't distort the averages. */
const maxFrame = 100
/** Milliseconds per frame for painting while a loading screen covers the game. */
const coveredPainting = 100
/** Lower limit for painting per frame, in milliseconds, however long the frame has already taken. */
const minPainting = 2
/** A frame that works so many milliseconds longer than the average has built something large. */
const longWork = 16
/** More new nodes than this in one frame are taken for a new screen. */
const newScreenNodes = 40
/** How many frames in a row may be skipped, so that a new screen appears complete. */
const maxSkipped = 8
/**
 * Milliseconds after which an incomplete screen is shown as soon as it has its backgrounds. On slow devices eight frames
 * would take too long.
 */
const maxWait = 250
/** The weight of a new value in the running averages. */
const averageWeight = 0.1

/**
 * Spreads the work of opening a screen over several frames: one builds its nodes, the next creates their views, and a
 * later one renders them. Meanwhile the last rendered frame stays visible.
 */
export class DrawingPace {
  /** Average milliseconds that a frame has taken before drawing. */
  #usualWork = 0
  /** Average milliseconds from one frame to the next. */
  #usualFrame = 1000 / 60
  #skipped = 0
  /** Milliseconds since the first skipped frame. */
  #waited = 0

  constructor(private readonly drawer: Drawer) {}

  draw(): void {
    frame.isIncomplete = true
    const work = Math.min(frame.workTime, maxFrame)
    // Compares with the average: if every frame is slow, skipping some would only lower the frame rate.
    const usualWork = this.#usualWork
    this.#usualWork += (work - usualWork) * averageWeight
    this.#usualFrame += (Math.min(frame.dt * 1000, maxFrame) - this.#usualFrame) * averageWeight
    if (this.#skipped) this.#waited += Math.min(frame.dt * 1000, maxFrame)
    if (this.#trySkip(work - usualWork > longWork)) return
    const met = this.drawer.applyChanges()
    // Creating the views has already taken long. Painting starts in the next frame.
    if (this.#trySkip(met > newScreenNodes && frame.workTime - usualWork > longWork)) return
    const isPainted = this.drawer.paint(this.#paintingTime(frame.workTime - usualWork))
    const isWhole = isPainted && frame.workTime - usualWork < longWork
    const { lacksBackgrounds } = this.drawer
    // Behind a loading screen, rendering would only delay the painting.
    const paintsOn = frame.isCovered && !isPainted
    const wantsSkip = lacksBackgrounds || paintsOn || met > newScreenNodes || (this.#skipped > 0 && !isWhole)
    if (this.#trySkip(wantsSkip, lacksBackgrounds)) return
    this.drawer.render()
    frame.isIncomplete = !isPainted
    // If backgrounds are still missing, no more frames are skipped until they are painted.
    this.#skipped = this.drawer.lacksBackgrounds ? maxSkipped : 0
    this.#waited = 0
  }

  #paintingTime(extraWork: number): number {
    if (frame.isCovered) return coveredPainting
    const share = FixMath.clamp(this.#usualFrame * paintingShare, paintingTime, maxPainting)
    const time = this.#skipped && this.#canSkip() ? maxPainting : share
    return Math.max(time - Math.max(extraWork, 0), minPainting)
  }

  #canSkip(lacksBackgrounds = false): boolean {
    return this.#skipped < maxSkipped && (this.#waited < maxWait || lacksBackgrounds)
  }

  #trySkip(wants: boolean, lacksBackgrounds?: boolean): boolean {
    if (!wants || !this.#canSkip(lacksBackgrounds)) return false
    this.#skipped++
    return true
  }
}
