import { EventInvoker } from "../base/EventInvoker"
import { workClock } from "../base/workClock"
import { takeChanges } from "./changes"
import { updateLayouts } from "./components/Layout"
import { updateComponents } from "./Node"
import { platform } from "./platform"

/** Listeners of an event run in the order in which they were added. */
export enum FrameEvent {
  Begin = "begin-frame",
  AfterDraw = "after-draw",
  End = "end-frame",
  /** The app has gone to the background, or returned from it. */
  Hide = "hide",
  Show = "show",
}

// Longest time step in seconds. A longer pause means that the device was asleep.
const longestFrame = 1
/** Time budget per frame for deferrable work, in milliseconds. */
const deferrableTime = 6
/** Duration of a frame on most displays, in milliseconds. */
const displayFrame = 1000 / 60
/** Frames that come up to so many milliseconds early are accepted instead of skipped. */
const tolerance = 2
/**
 * Milliseconds by which frames may always be due early, so that displays with 72, 75 or 144 Hz show frames of equal
 * length. With more, displays with 60 Hz would exceed a rate of 45.
 */
const earliest = 2.4
/**
 * A frame that has already worked for longer than this, in milliseconds, leaves all deferrable work to the next one.
 */
const longWork = 12

/** The main loop. Each frame emits the events of `FrameEvent`, updates components and layouts, and draws. */
class Frame extends EventInvoker {
  /** Number of frames started so far. */
  count = 0
  /** Seconds since the previous frame. */
  dt = 0
  rate = 60
  /** Draws the scene. Null when headless. */
  draw: (() => void) | null = null
  /** Whether a loading screen covers the game. Then deferrable work isn't put off, and painting gets more time. */
  isCovered = false
  /** Whether pictures or letters were still missing when the last frame was drawn. `draw` sets it. */
  isIncomplete = false
  #beganAt = 0
  #beganWork = 0
  #running = false
  /** The last frame in which `hasTime` was read, and the frame's `age` at which its budget ends. */
  #budgetFrame = -1
  #budgetEnd = 0
  /** The last frame that had no time for deferrable work. */
  #busyFrame = -1

  /** Runs one frame. `dt` is in seconds; without it the platform's clock is used. */
  step(dt?: number): void {
    const now = platform.now()
    this.dt = dt ?? Math.min((now - this.#beganAt) / 1000, longestFrame)
    this.#beganAt = now
    this.#beganWork = workClock.now()
    this.count++
    this.emit(FrameEvent.Begin)
    updateComponents(this.dt)
    updateLayouts()
    this.isIncomplete = false
    if (this.draw) this.draw()
    else takeChanges()
    this.emit(FrameEvent.AfterDraw)
    this.emit(FrameEvent.End)
  }

  /** Milliseconds of work in the current frame so far. */
  get workTime(): number {
    return workClock.now() - this.#beganWork
  }

  /**
   * Whether the current frame has time for deferrable work, such as the rows of a list that has just opened. If not,
   * try again in the next frame: at least every second frame has time.
   */
  get hasTime(): boolean {
    const { workTime: age, count } = this
    if (this.#budgetFrame !== count) {
      this.#budgetFrame = count
      this.#budgetEnd = age + deferrableTime
      if (age > longWork && this.#busyFrame !== count - 1) {
        this.#busyFrame = count
        this.#budgetEnd = 0
      }
    }
    return this.isCovered || age < this.#budgetEnd
  }

  /** Starts the loop with the platform's frame rate, at most `rate` frames a second. */
  start(): void {
    if (this.#running) return
    this.#running = true
    this.#beganAt = platform.now()
    let due = this.#beganAt
    const next = () => {
      if (!this.#running) return
      const now = platform.now()
      const isDue = now >= due - tolerance
      const time = 1000 / this.rate
      if (isDue) due = Math.min(Math.max(due + time, now), now + time - earliest)
      // If the display's next frame would come too early, the device sleeps until a later one.
      const pause = due - tolerance - now
      if (pause > displayFrame) platform.setTimer(() => platform.requestFrame(next), Math.ceil(pause))
      else platform.requestFrame(next)
      if (isDue) this.step()
    }
    platform.requestFrame(next)
  }

  stop(): void {
    this.#running = false
  }

  /** False while frames run only through explicit calls of `step`. */
  get isRunning(): boolean {
    return this.#running
  }
}

export const frame = new Frame("frame")
