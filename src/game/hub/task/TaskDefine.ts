import { event } from "../../../base/event"
import type { Point } from "../../../base/V2"

export { TaskState, TaskType } from "../../../config/contract/tasks"

export enum DailyBoxState {
  Normal = 1,
  Received = 2,
}

/** On `normalEvent`. */
export const TaskEventDefine = {
  TASK_INFO_UPDATE: event("TASK_INFO_UPDATE"),
  /** The day's points or boxes. */
  TASK_DAILY_UPDATE: event("TASK_DAILY_UPDATE"),
  /** With the kind and the task that the server has paid for. */
  TASK_COMMIT_UPDATE: event<[type: number, task: number]>("TASK_COMMIT_UPDATE"),
  /** With a place in the scene, from which diamonds fly to the day's points. */
  Task_FLY_DIAMOND: event<[from: Readonly<Point>]>("Task_FLY_DIAMOND"),
}
