import { input, type Touch, TouchEvent } from "../../engine/input"
import { platform } from "../../engine/platform"

/** Milliseconds, and units of the stage, within which a finger taps the same thing twice. */
const [SOON, NEAR] = [400, 30]

/** The last tap, and when the first of the quick ones in its place was made. */
let last = { x: 0, y: 0, at: Number.NEGATIVE_INFINITY, isRepeated: false, since: 0 }
input.on(TouchEvent.End, ({ x, y }: Touch) => {
  const at = platform.now()
  const isRepeated = at - last.at <= SOON && Math.hypot(x - last.x, y - last.y) < NEAR
  last = { x, y, at, isRepeated, since: isRepeated ? last.since : at }
})

/** Whether the tap of now only repeats one after which something opened: it isn't meant for that. */
export function isSecondTap(openedAt: number): boolean {
  return last.isRepeated && last.since <= openedAt
}
