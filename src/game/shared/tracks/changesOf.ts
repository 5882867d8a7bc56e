import type { TrackLevel } from "./LevelTrack"

/** An attribute's value at a level and, unless it is the last, at the next. */
export interface Change {
  readonly id: number
  readonly now: number
  readonly next?: number
}

export function changesOf(now: TrackLevel, next: TrackLevel | undefined): Change[] {
  return now.attr.map(([id = 0, value = 0], i) => ({ id, now: value, next: next?.attr[i]?.[1] }))
}
