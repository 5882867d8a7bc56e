import { ActivityTaskState, type ActivityType } from "../../../config/contract/activities"
import type { ActivityTaskInfo } from "../framework/ActivityDefine"

/** The condition of recharge tasks, which count in hundredths of the currency. */
export const RECHARGE = 25

export function dueFirst(a: ActivityTaskInfo, b: ActivityTaskInfo): number {
  const placeOf = ({ state }: ActivityTaskInfo) => (state === ActivityTaskState.CanGet ? -1 : state)
  return placeOf(a) - placeOf(b) || a.task_id - b.task_id
}

/** The tasks of an activity: claimable tasks first, claimed tasks last. */
export function tasksOf(type: ActivityType, except: readonly number[] = []): ActivityTaskInfo[] {
  const tasks = [...(ISN("ActivityDataCache").GetActivityInfo(type)?.task_list.values() ?? [])]
  return tasks.filter(({ group_id }) => !except.includes(group_id)).sort(dueFirst)
}
