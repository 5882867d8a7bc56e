import { printLogException } from "../src/base/log"
import { DAY, MINUTE } from "../src/base/seconds"
import type { World } from "./World"

/** A time of day, or of one weekday, in the server's time zone. */
type Hour = `${number}:${number}` | `${"Mon" | "Tue" | "Wed" | "Thu" | "Fri" | "Sat" | "Sun"} ${number}:${number}`

/** Actions of the world, by the time at which they run. */
export type TimedActions = { readonly [H in Hour]?: (world: World) => void }

/** Returns a time of day that is given as [hour, minute, second], or a time `before` minutes earlier on the same day. */
export function hourOf([hours = 0, minutes = 0]: readonly number[], before = 0): Hour {
  const time = hours * 60 + minutes - before
  return `${Math.floor(time / 60)}:${time % 60}`
}

const weekdays = ["Mon", "Tue", "Wed", "Thu", "Fri", "Sat", "Sun"]

/** Runs daily and weekly actions. Those that were missed while the world was stopped run once after the start. */
export class Hours {
  /** The minute that was checked last. */
  #minute = 0

  constructor(
    private readonly world: World,
    private readonly actions: readonly (readonly [hour: string, action?: (world: World) => void])[],
  ) {}

  tick(): void {
    const { world } = this
    const now = world.seconds()
    const minute = Math.floor(now / MINUTE)
    if (minute === this.#minute) return
    this.#minute = minute
    const seen = world.store.shared("hours", () => ({ until: now }))
    const due = this.actions
      .map(([hour, action]) => ({ time: lastTime(world, hour), action }))
      .filter(({ time }) => time > seen.until)
      .sort((a, b) => a.time - b.time)
    seen.until = now
    for (const { action } of due) {
      try {
        action?.(world)
      } catch (error) {
        printLogException(error, "world: hours")
      }
    }
  }
}

/** Returns the last time at which it was this hour, in server seconds. */
function lastTime(world: World, hour: string): number {
  const [clock = "", weekday = ""] = hour.split(" ").reverse()
  const [hours = 0, minutes = 0] = clock.split(":").map(Number)
  const since = weekday ? (world.weekday() - weekdays.indexOf(weekday) + 7) % 7 : 0
  const time = world.midnight(-since) + (hours * 60 + minutes) * MINUTE
  return time <= world.seconds() ? time : time - (weekday ? 7 : 1) * DAY
}
