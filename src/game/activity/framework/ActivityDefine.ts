import { event } from "../../../base/event"
import { type ActivityState, type ActivityTaskState, ActivityType } from "../../../config/contract/activities"
import type { Row } from "../../../config/Tables"

export { ActivityState, ActivityTaskState, ActivityType } from "../../../config/contract/activities"

/** The races between heroes, and between guilds. */
export const raceTypes: readonly ActivityType[] = Array.from({ length: 9 }, (_, i) => ActivityType.RankRush_1 + i)

interface Period {
  readonly start_time: number
  readonly end_time: number
}

export interface ActivityTaskInfo {
  /** 0 for a group of tasks. */
  readonly task_id: number
  readonly group_id: number
  readonly cfg: Row<"Activity_task"> | Row<"Activity_task_group"> | undefined
  count: number
  state: ActivityTaskState
}

/** What the server said of one activity. */
export interface ActivityInfo {
  readonly id: number
  readonly type: number
  /** Which edition it is. */
  readonly round: number
  state: ActivityState
  /** When its present state began, in server seconds. */
  start_time: number
  end_time: number
  readonly state_time: Map<ActivityState, Period>
  readonly task_list: Map<number, ActivityTaskInfo>
  readonly group_task_list: Map<number, ActivityTaskInfo>
  readonly activityCfg: Row<"Activity_control">
  /** The rows of an event hang on its `group_id`. */
  readonly roundCfg: Row<"Activity_term"> | undefined
}

/** On `normalEvent`. What only one event tells stands beside that event's state. */
export const ActivityEventDefine = {
  OnActivityListUpdate: event("OnActivityListUpdate"),
  OnActivityInfoUpdate: event<[info: ActivityInfo]>("OnActivityInfoUpdate"),
  OnActivityInfoTaskUpdate: event<[type: number]>("OnActivityInfoTaskUpdate"),
  OnActivityTaskReward: event("OnActivityTaskReward"),
}
