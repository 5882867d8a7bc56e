import { TimeUtil } from "../../../core/util/TimeUtil"
import { ClientData } from "../../hero/role/RoleDefine"
import { owned } from "../../shared/prices"
import { ActivityState, ActivityType } from "../framework/ActivityDefine"
import { clearedPlans } from "./plans"
import { LAUREL } from "./StrategyDefine"

/** What a milestone asks for. */
export const [LAURELS, PLANS] = [1, 2]
const RECORD = ClientData.ActivityStrategyRed

/** Which milestones are reached, and for which of them the dot has been seen: the server keeps that for the event's time. */
export class Milestones {
  readonly #reached = new Set<number>()
  #red = 0
  #seen: Record<number, true> | undefined

  isReached(id: number): boolean {
    return this.#reached.has(id)
  }

  /** 1 when this one calls, or any. */
  redOf(id?: number): number {
    return this.#red && (id === undefined || id === this.#red) ? 1 : 0
  }

  /** Reckons them anew; only the next one can call. */
  update(next: number): void {
    const { state = ActivityState.Null } = ISN("ActivityDataCache").GetActivityInfo(ActivityType.Strategy) ?? {}
    this.#reached.clear()
    this.#red = 0
    if (state !== ActivityState.Open && state !== ActivityState.EndShow) return
    for (const { id, condition } of configStrategy_activity_milestone.getDatas() ?? []) {
      const [kind, needed] = condition
      const count = kind === LAURELS ? owned(LAUREL) : kind === PLANS ? clearedPlans() : needed
      if (count >= needed) this.#reached.add(id)
    }
    if (this.#reached.has(next) && !this.#loadSeen()?.[next]) this.#red = next
  }

  /** The player has looked: what is for a film or for sale stops calling. */
  markSeen(): void {
    const row = configStrategy_activity_milestone.getDataByKey(this.#red)
    if (!row?.get_way.length) return
    this.#red = 0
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
    this.#red = 0
  }

  #loadSeen(): Record<number, true> | undefined {
    const role = ISN("RoleDataCache")
    if (!this.#seen && role.getClientDataByNum(RECORD, "end_time") > TimeUtil.serverTime)
      this.#seen = JSON.parse(role.getClientData(RECORD, "info") || "{}")
    return this.#seen
  }
}
