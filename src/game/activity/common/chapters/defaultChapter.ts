import { ActivityTaskState } from "../../../../config/contract/activities"

/** The chapter selected on opening: one with a claimable task, else one with an open task, else the last unlocked. */
export function defaultChapter(
  unlocked: readonly number[],
  statesOf: (chapter: number) => readonly ActivityTaskState[],
): number {
  const has = (chapter: number, state: ActivityTaskState) => Number(statesOf(chapter).includes(state))
  const [first = 1] = [...unlocked].sort(
    (a, b) =>
      has(b, ActivityTaskState.CanGet) - has(a, ActivityTaskState.CanGet) ||
      has(b, ActivityTaskState.Normal) - has(a, ActivityTaskState.Normal) ||
      b - a,
  )
  return first
}
