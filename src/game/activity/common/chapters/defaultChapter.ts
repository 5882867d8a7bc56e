import { ActivityTaskState } from "../../framework/ActivityDefine"

/** The chapter that a player wants to see: one with a reward, else one with something to do, else the last one that is open. */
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
