import { event } from "../../../base/event"
import type { Point } from "../../../base/V2"

export enum DailyBoxState {
  Normal = 1,
  Received = 2,
}

/** On `normalEvent`. */
export const TaskEventDefine = {
  TASK_INFO_UPDATE: event("TASK_INFO_UPDATE"),
  /** The activity points or the boxes have changed. */
  TASK_DAILY_UPDATE: event("TASK_DAILY_UPDATE"),
  /** A task's reward was claimed. */
  TASK_COMMIT_UPDATE: event<[type: number, task: number]>("TASK_COMMIT_UPDATE"),
  /** Lets diamonds fly from a point in world coordinates to the activity points. */
  Task_FLY_DIAMOND: event<[from: Readonly<Point>]>("Task_FLY_DIAMOND"),
}
