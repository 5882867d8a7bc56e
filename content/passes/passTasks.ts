import { type Both, both } from "../both"
import type { TaskKind } from "../tasks/kinds"

/** Whom it is for, when it begins anew, what it asks for, how much, the experience it brings, and its text. */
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
