import { EventInvoker } from "../base/EventInvoker"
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
  #running = false

  /** One frame. Tests give the seconds; else they come from the clock. */
  step(dt?: number): void {
    const now = platform.now()
    this.dt = dt ?? Math.min((now - this.#beganAt) / 1000, longestFrame)
    this.#beganAt = now
    this.count++
    this.emit(FrameEvent.Begin)
    updateComponents(this.dt)
    updateLayouts()
    if (this.draw) this.draw()
    else takeChanges()
    this.emit(FrameEvent.AfterDraw)
    this.emit(FrameEvent.End)
  }

  /** Milliseconds since it began. */
  get age(): number {
    return platform.now() - this.#beganAt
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
