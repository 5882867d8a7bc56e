import { type Both, both } from "../both"
import type { TaskKind } from "../tasks/kinds"

/** `type` and `reset` of the table, kind and target of the condition, the experience, and the description. */
type Task = readonly [type: number, reset: number, kind: TaskKind, target: number, reward: number, desc: Both]

/** The tasks of a pass, numbered from 1. */
export const passTasks = (tasks: readonly Task[]) =>
  tasks.map(([type, reset, kind, target, reward, desc], i) => ({
    task_id: i + 1,
    type,
    reset,
    condition: [kind, 0, target],
    reward,
    desc: both(desc),
  }))
