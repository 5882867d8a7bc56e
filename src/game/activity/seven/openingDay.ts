import { type ActivityTaskInfo, ActivityTaskState } from "../framework/ActivityDefine"

type Task = Pick<ActivityTaskInfo, "task_id" | "state">

/**
 * Which day is shown first, from 1, and which of its tasks: the first that can be claimed on any day, else the first of the
 * latest day that has something to do. Days that aren't listed have no tasks.
 */
export function openingDay(days: readonly (readonly Task[] | undefined)[]): { day: number; task?: number } {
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
