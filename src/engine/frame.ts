import { EventInvoker } from "../base/EventInvoker"
import { workClock } from "../base/workClock"
import { takeChanges } from "./changes"
import { updateLayouts } from "./components/Layout"
import { updateComponents } from "./Node"
import { platform } from "./platform"

/** Listeners of one event are called in the order they were added. */
export enum FrameEvent {
  Begin = "begin-frame",
  AfterDraw = "after-draw",
  End = "end-frame",
  /** The app went to the background, and came back. */
  Hide = "hide",
  Show = "show",
}

// A longer pause is the device sleeping, not the game being slow.
const longestFrame = 1
/** Milliseconds of a frame for what could also wait. */
const spareTime = 6
/** A frame that has worked for so many milliseconds has built something large, and leaves the rest to the next one. */
const longWork = 12

/** The heartbeat: everything that happens again and again happens in one of its steps. */
class Frame extends EventInvoker {
  /** Frames begun so far. */
  count = 0
  /** Seconds since the frame before. */
  dt = 0
  rate = 60
  /** Draws the scene; headless nobody does. */
  draw: (() => void) | null = null
  #beganAt = 0
  #beganWork = 0
  #running = false
  /** The last frame in which somebody asked for time, and how old it may get for that. */
  #asked = -1
  #spareUntil = 0
  /** The last frame in which there was no time to spare. */
  #full = -1

  /** One frame. Tests give the seconds; else they come from the clock. */
  step(dt?: number): void {
    const now = platform.now()
    this.dt = dt ?? Math.min((now - this.#beganAt) / 1000, longestFrame)
    this.#beganAt = now
    this.#beganWork = workClock.now()
    this.count++
    this.emit(FrameEvent.Begin)
    updateComponents(this.dt)
    updateLayouts()
    if (this.draw) this.draw()
    else takeChanges()
    this.emit(FrameEvent.AfterDraw)
    this.emit(FrameEvent.End)
  }

  /** Milliseconds that it has worked so far. */
  get age(): number {
    return workClock.now() - this.#beganWork
  }

  /**
   * Whether this frame has time for what can wait, such as the rows of a list that has just opened. Whoever gets none asks
   * again in the next one; no two in a row have none at all.
   */
  get hasTime(): boolean {
    const { age, count } = this
    if (this.#asked !== count) {
      this.#asked = count
      this.#spareUntil = age + spareTime
      if (age > longWork && this.#full !== count - 1) {
        this.#full = count
        this.#spareUntil = 0
      }
    }
    return age < this.#spareUntil
  }

  /** Steps with the platform's pace, at most `rate` times a second. */
  start(): void {
    if (this.#running) return
    this.#running = true
    this.#beganAt = platform.now()
    let due = this.#beganAt
    const next = () => {
      if (!this.#running) return
      platform.requestFrame(next)
      const now = platform.now()
      // A picture that comes a moment early must not wait for the one after it.
      if (now < due - 2) return
      due = Math.max(due + 1000 / this.rate, now)
      this.step()
    }
    platform.requestFrame(next)
  }

  stop(): void {
    this.#running = false
  }

  /** Off, somebody steps by hand. */
  get isRunning(): boolean {
    return this.#running
  }
}

export const frame = new Frame("frame")
