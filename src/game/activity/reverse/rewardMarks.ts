/** The stored red dots of the star rewards, by day. */
interface RewardMarks {
  /** The ids of the rewards to which the dots belong. */
  readonly rewards: (number | null)[]
  /** True for a red dot, false after the player has seen it, null if there is nothing to claim. */
  readonly red: (boolean | null)[]
}

interface StarReward {
  readonly id: number
  readonly day: number
  readonly star_num: number
}

/** Returns the stars that a day's next reward needs, or its last reward if all are claimed. */
export function nextStars(rewards: readonly StarReward[], isClaimed: (id: number) => boolean): number {
  const last = Math.max(0, ...rewards.map(({ star_num }) => star_num))
  const reached = Math.max(0, ...rewards.filter(({ id }) => isClaimed(id)).map(({ star_num }) => star_num))
  return Math.min(reached + 1, last)
}

/** Updates the red dots. A dot that the player has seen stays hidden until the day's next reward replaces it. */
export function rewardMarks(
  rows: readonly StarReward[],
  starsOf: (day: number) => number,
  isClaimed: (id: number) => boolean,
  { rewards, red }: RewardMarks,
): RewardMarks {
  const marks = { rewards: [...rewards], red: [...red] }
  for (const day of new Set(rows.map(row => row.day))) {
    const ofDay = rows.filter(row => row.day === day)
    const reward = ofDay.find(({ star_num }) => star_num === nextStars(ofDay, isClaimed))
    if (!reward) continue
    const isReady = starsOf(day) >= reward.star_num && !isClaimed(reward.id)
    const isSeen = rewards[day] === reward.id && red[day] === false
    marks.rewards[day] = reward.id
    marks.red[day] = isSeen ? false : isReady || null
  }
  return marks
}
