/** What the device remembers of the days' rewards: for each day the step that its dot speaks of, and what it says. */
interface RewardMarks {
  readonly steps: (number | null)[]
  /** true: to be claimed; false: seen, and not for the player; null: nothing there. */
  readonly red: (boolean | null)[]
}

interface StarStep {
  readonly id: number
  readonly day: number
  readonly star_num: number
}

/** The stars that the next step of a day asks for; when all are claimed, those of the last. */
export function nextStars(steps: readonly StarStep[], isClaimed: (id: number) => boolean): number {
  const last = Math.max(0, ...steps.map(({ star_num }) => star_num))
  const reached = Math.max(0, ...steps.filter(({ id }) => isClaimed(id)).map(({ star_num }) => star_num))
  return Math.min(reached + 1, last)
}

/**
 * Reckons the marks anew. A dot that was seen stays away as long as the day stands at the same step; the next one is
 * looked at afresh.
 */
export function rewardMarks(
  rows: readonly StarStep[],
  starsOf: (day: number) => number,
  isClaimed: (id: number) => boolean,
  { steps, red }: RewardMarks,
): RewardMarks {
  const marks = { steps: [...steps], red: [...red] }
  for (const day of new Set(rows.map(row => row.day))) {
    const ofDay = rows.filter(row => row.day === day)
    const step = ofDay.find(({ star_num }) => star_num === nextStars(ofDay, isClaimed))
    if (!step) continue
    const isReady = starsOf(day) >= step.star_num && !isClaimed(step.id)
    const isSeen = steps[day] === step.id && red[day] === false
    marks.steps[day] = step.id
    marks.red[day] = isSeen ? false : isReady || null
  }
  return marks
}
