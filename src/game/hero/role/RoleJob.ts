/*
 * Keeps the levels of the hero's imprints and combines them with job, level and owned goods into
 * red-dot counts for transfers and the awakening. Both counts depend on the job row's
 * `change_times`: `GetJobRed` returns 0 from `LAST_TRANSFER` on, and `GetAwakeRed` returns 0
 * before it. Full lists and single updates write to one shared map before they emit
 * `Awake_Info_Update`, so listeners read the new levels.
 */
import type { Messages } from "../../../../build/generated/messages"
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { AWAKENED, LAST_TRANSFER } from "../../../config/contract/character"
import { OpenFunction } from "../../../config/contract/functions"
import { countRed } from "../../../ui/red/countRed"
import { ownsAll } from "./ownsAll"
import { RoleEventDefine } from "./RoleDefine"
import { RoleLooks } from "./RoleLooks"

/** Job transfers and the awakening. */
export abstract class RoleJob extends RoleLooks {
  /** Imprint ids and their levels. */
  readonly roleAwakeInfo = new Map<number, number>()

  abstract CheckFuncOpen(id: OpenFunction): boolean

  /** Returns 1 if the next job transfer is available, otherwise 0. */
  GetJobRed(): number {
    const job = configJobs.getDataByKey(this.GetJob())
    if (!job || job.change_times >= LAST_TRANSFER) return 0
    // `change_times` is the index of the required level: a job with 2 needs
    // `transfer_job_level[2]`.
    return Number(this.GetLevel() >= ConfigGlobal.transfer_job_level[job.change_times]!)
  }

  /** Returns the number of available actions on the awakening page. 0 until the page opens after the fifth transfer. */
  GetAwakeRed(): number {
    const job = configJobs.getDataByKey(this.GetJob())
    const level = this.GetLevel()
    const { jobs_wakeup_condition, jobs_wakeup_cost, transfer_job_level } = ConfigGlobal
    if (!job || job.change_times < LAST_TRANSFER || level < jobs_wakeup_condition) return 0
    if (!this.CheckFuncOpen(OpenFunction.FUNC_JOBS_WAKEUP)) return 0
    const cost = jobs_wakeup_cost[0]
    // While an imprint is still asleep, the full cost must be owned. Once all are awake, the level
    // decides until `change_times` reaches `AWAKENED`, and from then on one unit of the same item
    // is enough.
    const isDue = !this.awakeAllPos()
      ? ownsAll([cost])
      : job.change_times < AWAKENED
        ? level >= transfer_job_level[LAST_TRANSFER]
        : ownsAll([[cost[0], 1]])
    const affordable = job.passive_imprint.filter(id => {
      const imprint = this.roleAwakeInfo.get(id)
      // Level 0 or a missing entry ends here, so sleeping imprints add nothing to the count.
      const row = imprint && configJobs_wakeup.getDataByKeys("id", id, "level", imprint)
      return row && ownsAll(row.cost.slice(0, 1))
    })
    return Number(isDue) + affordable.length
  }

  getAwakeInfo = () => this.roleAwakeInfo

  /** Returns whether all imprints of the current job are awakened. */
  awakeAllPos(): boolean {
    // An unknown job gives an empty list, for which `every` returns true.
    const imprints = configJobs.getDataByKey(this.GetJob())?.passive_imprint ?? []
    return imprints.every(id => (this.roleAwakeInfo.get(id) ?? 0) > 0)
  }

  updateAwakeList({ list }: Messages["jobs_wakeup.jobs_wakeup_info_s2c"]): void {
    this.roleAwakeInfo.clear()
    for (const { k, v } of list) this.roleAwakeInfo.set(k, v)
    normalEvent.emit(RoleEventDefine.Awake_Info_Update)
  }

  updateAwakeInfo({ id, lv }: { id: number; lv: number }): void {
    this.roleAwakeInfo.set(id, lv)
    normalEvent.emit(RoleEventDefine.Awake_Info_Update)
  }
}

countRed("MainView/tab-1/tab-11/btnJob", () => ISN("RoleDataCache").GetJobRed())
countRed("MainView/tab-1/tab-16", () => ISN("RoleDataCache").GetAwakeRed())
