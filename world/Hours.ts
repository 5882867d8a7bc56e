import { printLogException } from "../src/base/log"
import { DAY, MINUTE } from "../src/base/seconds"
import type { World } from "./World"

/** A time of the server's day, or of one weekday. */
type Hour = `${number}:${number}` | `${"Mon" | "Tue" | "Wed" | "Thu" | "Fri" | "Sat" | "Sun"} ${number}:${number}`

/** What the realm does at certain times. */
export type TimedActions = { readonly [H in Hour]?: (world: World) => void }

const weekdays = ["Mon", "Tue", "Wed", "Thu", "Fri", "Sat", "Sun"]

/** Does at its time what the realm does every day or week. What it slept through it does once, when it wakes up. */
export class Hours {
  /** The minute that was looked at last. */
  #minute = 0

  constructor(
    private readonly world: World,
    private readonly deeds: readonly (readonly [hour: string, deed?: (world: World) => void])[],
  ) {}

  tick(): void {
    const { world } = this
    const now = world.seconds()
    const minute = Math.floor(now / MINUTE)
    if (minute === this.#minute) return
    this.#minute = minute
    const seen = world.store.shared("hours", () => ({ until: now }))
    const due = this.deeds
      .map(([hour, deed]) => ({ time: lastTime(world, hour), deed }))
      .filter(({ time }) => time > seen.until)
      .sort((a, b) => a.time - b.time)
    seen.until = now
    for (const { deed } of due) {
      try {
        deed?.(world)
      } catch (error) {
        printLogException(error, "world: hours")
      }
    }
  }
}

/** When it was that hour last. */
function lastTime(world: World, hour: string): number {
  const [clock = "", weekday = ""] = hour.split(" ").reverse()
  const [hours = 0, minutes = 0] = clock.split(":").map(Number)
  const since = weekday ? (world.weekday() - weekdays.indexOf(weekday) + 7) % 7 : 0
  const time = world.midnight(-since) + (hours * 60 + minutes) * MINUTE
  return time <= world.seconds() ? time : time - (weekday ? 7 : 1) * DAY
}
