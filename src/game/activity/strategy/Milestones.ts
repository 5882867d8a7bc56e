import { ActivityState, ActivityType } from "../../../config/contract/activities"
import { ClientData, ClientDataUpdate } from "../../../config/contract/clientData"
import { MilestoneKind } from "../../../config/contract/eventGames"
import { LAUREL } from "../../../config/contract/eventGoods"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { owned } from "../../shared/prices"
import { clearedChapters } from "./chapters"

const RECORD = ClientData.ActivityStrategyRed

/** Tells which milestones are reached, and keeps on the server which red dots the player has seen. */
export class Milestones {
  #seen: Record<number, true> | undefined

  /** `next` returns the id of the next milestone to claim. */
  constructor(private readonly next: () => number) {}

  isReached(id: number): boolean {
    const { state = ActivityState.Null } = ISN("ActivityDataCache").GetActivityInfo(ActivityType.Strategy) ?? {}
    const row = configStrategy_activity_milestone.getDataByKey(id)
    if (!row || (state !== ActivityState.Open && state !== ActivityState.EndShow)) return false
    const [kind, needed] = row.condition
    if (kind === MilestoneKind.Laurels) return owned(LAUREL) >= needed
    return kind !== MilestoneKind.Chapters || clearedChapters() >= needed
  }

  /** 1 if a milestone has a red dot, else 0. Only the next milestone to claim can have a red dot. */
  redOf(id = this.next()): number {
    const next = this.next()
    return id === next && this.isReached(next) && !this.#loadSeen()?.[next] ? 1 : 0
  }

  /** Hides the red dot of a milestone that costs an ad or a bundle. */
  markSeen(): void {
    const row = configStrategy_activity_milestone.getDataByKey(this.next())
    if (!this.redOf() || !row?.get_way.length) return
    this.#seen = { ...this.#loadSeen(), [row.id]: true }
    const times = ISN("ActivityDataCache").GetActivityInfo(ActivityType.Strategy)?.state_time.get(ActivityState.Open)
    roleControl.send_3_29_All(RECORD, ClientDataUpdate.SetList, [
      { k: "end_time", s: String(times?.end_time ?? TimeUtil.serverTime) },
      { k: "info", s: JSON.stringify(this.#seen) },
    ])
  }

  /** Forgets the seen red dots, because the event has ended. */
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
