import type { ActivityType } from "../framework/ActivityDefine"
import type { Zone } from "./dates"
import { isOpen } from "./gate"
import { isDayNew, markDay } from "./marks"

interface Options {
  type: ActivityType
  /** Where the device remembers the day. */
  key: string
  zone: Zone
  /** The dot's path. */
  path: string
  /** What else the dot counts. */
  more?(): number
}

/** Shines while an event is open, until the player has looked at something today. */
export class DailyDot {
  red = 0

  constructor(private readonly options: Options) {}

  check(): void {
    const { type, key, zone } = this.options
    this.red = isOpen(type) && isDayNew(key, zone) ? 1 : 0
    this.#tell()
  }

  /** The player has looked. */
  look(): void {
    if (!this.red) return
    const { key, zone } = this.options
    this.red = 0
    markDay(key, zone)
    this.#tell()
  }

  #tell(): void {
    const { type, path, more } = this.options
    ISN("RedPointMgr").changeValue(path, this.red + (more?.() ?? 0))
    ISN("ActivityDataCache").UpdateMainRedByActType(type)
  }
}
