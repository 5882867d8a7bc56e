import { ActivityTaskState } from "../../../config/contract/activities"
import type { ActivityTaskInfo } from "../framework/ActivityDefine"

type Task = Pick<ActivityTaskInfo, "task_id" | "state">

/**
 * The day selected on opening, from 1, and the task to scroll to: the claimable task with the lowest id, else the first
 * open task of the latest day that has one, else the latest day. `days` has undefined for days that aren't listed.
 */
export function defaultDay(days: readonly (readonly Task[] | undefined)[]): { day: number; task?: number } {
  const tasks = days.flatMap((list, i) =>
    (list ?? []).map(({ task_id, state }) => ({ day: i + 1, task: task_id, state })),
  )
  const [ready] = tasks.filter(({ state }) => state === ActivityTaskState.CanGet).sort((a, b) => a.task - b.task)
  const [open] = tasks
    .filter(({ state }) => state === ActivityTaskState.Normal)
    .sort((a, b) => b.day - a.day || a.task - b.task)
  const { day, task } = ready ?? open ?? { day: days.findLastIndex(list => list) + 1 }
  return { day, task }
}
