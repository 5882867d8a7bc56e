import type { ActivityType } from "../framework/ActivityDefine"
import type { Zone } from "./dates"
import { isOpen } from "./gate"
import { isDayNew, markDay } from "./marks"

/** Shines while an event is open, until the player has looked at something today. */
export class DailyDot {
  /** `key`: where the device remembers the day. */
  constructor(
    private readonly type: ActivityType,
    private readonly key: string,
    private readonly zone: Zone,
  ) {}

  get red(): number {
    return isOpen(this.type) && isDayNew(this.key, this.zone) ? 1 : 0
  }

  /** The player has looked. */
  look(): void {
    if (this.red) markDay(this.key, this.zone)
  }
}
