import { event } from "../../../base/event"
import { type ActivityState, type ActivityTaskState, ActivityType } from "../../../config/contract/activities"
import type { Row } from "../../../config/Tables"

/** The ranking races of heroes and guilds. */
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

/** The received state of an activity. */
export interface ActivityInfo {
  readonly id: number
  readonly type: ActivityType
  /** The number of the edition, from 1. */
  readonly round: number
  state: ActivityState
  /** The start of the current state, in server seconds. */
  start_time: number
  /** The end of the current state, in server seconds. */
  end_time: number
  readonly state_time: Map<ActivityState, Period>
  readonly task_list: Map<number, ActivityTaskInfo>
  readonly group_task_list: Map<number, ActivityTaskInfo>
  readonly activityCfg: Row<"Activity_control">
  /** The settings of the round. Its `group_id` selects the event's rows in other tables. */
  readonly roundCfg: Row<"Activity_term"> | undefined
}

/** On `normalEvent`. The events of a single activity are defined in its folder. */
export const ActivityEventDefine = {
  /** The list of all activities has arrived. */
  OnActivityListUpdate: event("OnActivityListUpdate"),
  /** An activity has changed. Also follows OnActivityListUpdate, for each activity with another state. */
  OnActivityInfoUpdate: event<[info: ActivityInfo]>("OnActivityInfoUpdate"),
  /** The tasks of an activity have changed. */
  OnActivityInfoTaskUpdate: event<[type: ActivityType]>("OnActivityInfoTaskUpdate"),
  /** The rewards of one or more tasks were claimed. OnActivityInfoTaskUpdate follows with their new states. */
  OnActivityTaskReward: event("OnActivityTaskReward"),
}
