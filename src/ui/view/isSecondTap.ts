import { input, type Touch, TouchEvent } from "../../engine/input"
import { platform } from "../../engine/platform"

/** Milliseconds, and units of the stage, within which a finger taps the same thing twice. */
const [SOON, NEAR] = [400, 30]

interface Tap {
  readonly x: number
  readonly y: number
  readonly at: number
}

/** The last tap, and the one before. */
let last: Tap | undefined
let before: Tap | undefined
input.on(TouchEvent.End, ({ x, y }: Touch) => {
  before = last
  last = { x, y, at: platform.now() }
})

/** Whether the tap of now only repeats one after which something opened: it isn't meant for that. */
export function isSecondTap(openedAt: number): boolean {
  if (!last || !before || openedAt < before.at || last.at - before.at > SOON) return false
  return Math.hypot(last.x - before.x, last.y - before.y) < NEAR
}
