import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { LAST_TRANSFER } from "../../../config/contract/character"
import { TaskState, TaskType } from "../../../config/contract/tasks"
import type { Row } from "../../../config/Tables"
import { countRed } from "../../../ui/red/countRed"
import { RoleEventDefine } from "../role/RoleDefine"
import { AdventureTitleEventDefine } from "./AdventureTitleDefine"

declare global {
  interface Singletons {
    AdventureTitleDataCache: AdventureTitleDataCache
  }
}

/** The received rank of the adventure title, and the rules of its red dots. */
export class AdventureTitleDataCache {
  /** Whether the red dot for the next job transfer may be shown. */
  evolveRed = true
  /** The number of job transfers when `AdventureTitleView` last showed `btnEvolve`. -1: unknown. */
  lastJobLevel = -1
  /** The hero level that the next job transfer needs. */
  targetLevel = 0
  #level = 1

  constructor() {
    normalEvent.on(RoleEventDefine.ROLE_INFO_INIT, this.#updateTarget, this)
    normalEvent.on(RoleEventDefine.ROLE_INFO_UPDATE, this.#updateTarget, this)
    this.#updateTarget()
    this.lastJobLevel = transfers() ?? -1
  }

  /** The hero's rank: the id of a row of `Adventure_level`. */
  get level(): number {
    return this.#level
  }

  set level(rank: number) {
    this.#level = rank
    normalEvent.emit(AdventureTitleEventDefine.OnAdventureTitleUpdate)
  }

  /** The row of the rank. Undefined if the table doesn't contain the rank, which then counts as the highest. */
  get row(): Row<"Adventure_level"> | undefined {
    return configAdventure_level.getDataByKey(this.#level)
  }

  /** Returns whether all tasks of the rank are finished. Their rewards may be unclaimed. */
  canLevUp(): boolean {
    const { row } = this
    if (!row?.next_id) return false
    return row.task_group.every(id => {
      const state = stateOf(id)
      return state !== undefined && state !== TaskState.Normal
    })
  }

  /** Returns whether a task has an unclaimed reward. */
  canGetTask(): boolean {
    const { row } = this
    return !!row?.next_id && row.task_group.some(id => stateOf(id) === TaskState.Complete)
  }

  /** Returns whether the next job transfer is available and its red dot wasn't dismissed. */
  canEvolve(): boolean {
    const times = transfers() ?? LAST_TRANSFER
    return this.evolveRed && times < LAST_TRANSFER && ISN("RoleDataCache").GetLevel() >= this.targetLevel
  }

  /** After a job transfer, updates the target level and allows the red dot again. */
  #updateTarget(): void {
    const times = transfers()
    if (times === undefined) return
    if (times !== this.lastJobLevel) {
      this.evolveRed = true
      this.targetLevel = ConfigGlobal.transfer_job_level[times] ?? 0
    }
    if (times >= LAST_TRANSFER) this.evolveRed = false
  }
}

/** Returns how many job transfers the hero has made. Undefined until the hero's data has been received. */
function transfers(): number | undefined {
  return configJobs?.getDataByKey(ISN("RoleDataCache").GetJob())?.change_times
}

function stateOf(taskId: number): TaskState | undefined {
  return ISN("TaskDataCache").GetTaskItem(TaskType.AdventureTitle, taskId)?.state
}

countRed("AdventureTitle", () => {
  const data = ISN("AdventureTitleDataCache")
  return [data.canLevUp(), data.canGetTask(), data.canEvolve()].filter(Boolean).length
})
