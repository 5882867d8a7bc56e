import { ConfigGlobal } from "../../../config/ConfigGlobal"
import type { Row } from "../../../config/Tables"
import { countRed } from "../../../ui/red/countRed"
import { TaskState, TaskType } from "../../hub/task/TaskDefine"
import { LAST_TRANSFER, RoleEventDefine } from "../role/RoleDefine"
import { AdventureTitleEventDefine } from "./AdventureTitleDefine"

declare global {
  interface Singletons {
    AdventureTitleDataCache: AdventureTitleDataCache
  }
}

/** The rank of the player's adventures, and whether there is something to do about it. */
export class AdventureTitleDataCache {
  /** The hint at the next transfer still counts. */
  evolveRed = true
  /** Transfers of the job that the title's window told about last. */
  lastJobLevel = -1
  /** The level of the next transfer. */
  targetLevel = 0
  #level = 1

  constructor() {
    normalEvent.on(RoleEventDefine.ROLE_INFO_INIT, this.#aim, this)
    normalEvent.on(RoleEventDefine.ROLE_INFO_UPDATE, this.#aim, this)
    this.#aim()
    this.lastJobLevel = transfers() ?? -1
  }

  get level(): number {
    return this.#level
  }

  set level(rank: number) {
    this.#level = rank
    normalEvent.emit(AdventureTitleEventDefine.OnAdventureTitleUpdate)
  }

  /** Nothing for a rank that the table doesn't know; it counts as the highest. */
  get row(): Row<"Adventure_level"> | undefined {
    return configAdventure_level.getDataByKey(this.#level)
  }

  /** A finished task counts, whether its reward is taken or not. */
  canLevUp(): boolean {
    const { row } = this
    if (!row?.next_id) return false
    return row.task_group.every(id => {
      const state = stateOf(id)
      return state !== undefined && state !== TaskState.Normal
    })
  }

  canGetTask(): boolean {
    const { row } = this
    return !!row?.next_id && row.task_group.some(id => stateOf(id) === TaskState.Complete)
  }

  /** The next transfer is due. */
  canEvolve(): boolean {
    const times = transfers() ?? LAST_TRANSFER
    return this.evolveRed && times < LAST_TRANSFER && ISN("RoleDataCache").GetLevel() >= this.targetLevel
  }

  /** A new calling may be told about, and aims at the next. */
  #aim(): void {
    const times = transfers()
    if (times === undefined) return
    if (times !== this.lastJobLevel) {
      this.evolveRed = true
      this.targetLevel = ConfigGlobal.transfer_job_level[times] ?? 0
    }
    if (times >= LAST_TRANSFER) this.evolveRed = false
  }
}

/** How many transfers have led to the hero's job; unknown until the server has told about the hero. */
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
