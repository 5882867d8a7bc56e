import { TimeUtil } from "../../../core/util/TimeUtil"
import { ClientData } from "../../hero/role/RoleDefine"
import { owned } from "../../shared/prices"
import { isFree } from "../common/steps/ways"
import { ActivityState, ActivityType } from "../framework/ActivityDefine"
import { clearedPlans } from "./plans"
import { LAUREL } from "./StrategyDefine"

/** What a milestone asks for. */
export const [LAURELS, PLANS] = [1, 2]
const RECORD = ClientData.ActivityStrategyRed

/** Which milestones are reached, and for which of them the dot has been seen: the server keeps that for the event's time. */
export class Milestones {
  #seen: Record<number, true> | undefined

  /** `next` is the one to be claimed next. */
  constructor(private readonly next: () => number) {}

  isReached(id: number): boolean {
    const { state = ActivityState.Null } = ISN("ActivityDataCache").GetActivityInfo(ActivityType.Strategy) ?? {}
    const row = configStrategy_activity_milestone.getDataByKey(id)
    if (!row || (state !== ActivityState.Open && state !== ActivityState.EndShow)) return false
    const [kind, needed] = row.condition
    if (kind === LAURELS) return owned(LAUREL) >= needed
    return kind !== PLANS || clearedPlans() >= needed
  }

  /** 1 when this one calls, or any. Only the next one can. */
  redOf(id = this.next()): number {
    const next = this.next()
    return id === next && this.isReached(next) && !this.#loadSeen()?.[next] ? 1 : 0
  }

  /** The player has looked: what is for an ad or for sale stops calling. */
  markSeen(): void {
    const row = configStrategy_activity_milestone.getDataByKey(this.next())
    if (!this.redOf() || !row || isFree(row.get_way)) return
    this.#seen = { ...this.#loadSeen(), [row.id]: true }
    const times = ISN("ActivityDataCache").GetActivityInfo(ActivityType.Strategy)?.state_time.get(ActivityState.Open)
    roleControl.send_3_29_All(RECORD, 0, [
      { k: "end_time", s: String(times?.end_time ?? TimeUtil.serverTime) },
      { k: "info", s: JSON.stringify(this.#seen) },
    ])
  }

  /** The next event begins with nothing seen. */
  reset(): void {
    this.#seen = undefined
  }

  #loadSeen(): Record<number, true> | undefined {
    const role = ISN("RoleDataCache")
    if (!this.#seen && role.getClientDataByNum(RECORD, "end_time") > TimeUtil.serverTime)
      this.#seen = JSON.parse(role.getClientData(RECORD, "info") || "{}")
    return this.#seen
  }
}
