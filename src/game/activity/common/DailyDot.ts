import type { ActivityType } from "../../../config/contract/activities"
import type { Zone } from "./dates"
import { isOpen } from "./gate"
import { isDayNew, markDay } from "./marks"

/** A red dot that appears once a day while an event is open, until the player opens what it marks. */
export class DailyDot {
  /** `key` is the storage key of the last day on which the player has looked. */
  constructor(
    private readonly type: ActivityType,
    private readonly key: string,
    private readonly zone: Zone,
  ) {}

  get red(): number {
    return isOpen(this.type) && isDayNew(this.key, this.zone) ? 1 : 0
  }

  /** Hides the dot until the next day. */
  look(): void {
    if (this.red) markDay(this.key, this.zone)
  }
}
