import type { TaskKind } from "../tasks/kinds"

/** The condition with its goal, the reward, and the description in English and German. */
type Task = readonly [id: number, kind: TaskKind, goal: number, gtid: number, count: number, en: string, de: string]

/** The rows of `Activity_task` for an event. */
export const eventTasks = (tasks: readonly Task[]) =>
  tasks.map(([id, kind, goal, gtid, count, en, de]) => ({
    id,
    condition: [kind, 0, goal],
    reward: [[gtid, count]],
    desc: { en, de },
  }))
