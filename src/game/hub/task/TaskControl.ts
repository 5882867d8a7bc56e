import type { Messages } from "../../../../build/generated/messages"
import type { TaskType } from "../../../config/contract/tasks"
import { TaskEventDefine } from "./TaskDefine"

declare global {
  interface Singletons {
    TaskControl: TaskControl
  }
}

/**
 * Sends requests about tasks and receives the replies. The server sends the tasks after each login. Methods are named
 * after the number of their message.
 */
export class TaskControl {
  readonly #cache = ISN("TaskDataCache")

  constructor() {
    netManager.addEventListener("task.task_all_s2c", this.update_10_1, this)
    netManager.addEventListener("task.task_commit_s2c", this.update_10_2, this)
    netManager.addEventListener("task.task_update_s2c", this.update_10_3, this)
    netManager.addEventListener("task.task_daily_point_s2c", this.update_10_5, this)
    netManager.addEventListener("task.task_req_daily_box_s2c", this.update_10_6, this)
  }

  update_10_1({ task_list }: Messages["task.task_all_s2c"]): void {
    if (task_list.length) this.#cache.UpdateTaskInfo(task_list)
  }

  /** Claims the reward of a finished task. */
  send_10_2(type: TaskType, task_id: number): void {
    netManager.send("task.task_commit_c2s", { type, task_id })
  }

  update_10_2({ type, task_id }: Messages["task.task_commit_s2c"]): void {
    normalEvent.emit(TaskEventDefine.TASK_COMMIT_UPDATE, type, task_id)
  }

  update_10_3({ task_list }: Messages["task.task_update_s2c"]): void {
    if (task_list.length) this.#cache.UpdateTaskInfoAdd(task_list)
  }

  /** Claims the rewards of all finished tasks of a type. */
  send_10_4(type: TaskType): void {
    netManager.send("task.task_commit_all_c2s", { type })
  }

  update_10_5(message: Messages["task.task_daily_point_s2c"]): void {
    this.#cache.UpdateDailyBox(message)
  }

  /** Claims all boxes for which the player has enough activity points. */
  send_10_6(): void {
    netManager.send("task.task_req_daily_box_c2s", {})
  }

  update_10_6({ box_list }: Messages["task.task_req_daily_box_s2c"]): void {
    this.#cache.UpdateDailyBoxReceive(box_list)
  }
}
