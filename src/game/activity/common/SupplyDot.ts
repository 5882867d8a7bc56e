import { TimeUtil } from "../../../core/util/TimeUtil"
import type { ActivityType } from "../framework/ActivityDefine"
import { isOpen } from "./gate"

/** Shines while an event is open and its next supply ready. */
export class SupplyDot {
  red = 0
  #timer = 0

  /** `readyAt`: when the next one can be claimed, in server seconds; below 0 while nobody has told. */
  constructor(
    private readonly type: ActivityType,
    private readonly path: string,
    private readonly readyAt: () => number,
  ) {}

  refresh(): void {
    normalTimer.stop(this.#timer)
    const at = this.readyAt()
    const left = at - TimeUtil.serverTime
    this.red = isOpen(this.type) && at >= 0 && left <= 0 ? 1 : 0
    if (isOpen(this.type) && left > 0) this.#timer = normalTimer.start(left, 1, () => this.refresh())
    ISN("RedPointMgr").changeValue(this.path, this.red)
    ISN("ActivityDataCache").UpdateMainRedByActType(this.type)
  }
}
