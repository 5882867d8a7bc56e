/** Keys of the extra values in a trial's record. */
export enum TrialKey {
  /** The stage from which the daily limit is counted. */
  CapFrom = 6,
  /** Whether the daily limit is reached. */
  IsAtLimit = 10,
  ResetsUsed = 11,
  IsShown = 12,
}

/** Keys of the extra values in the record of the team dungeon. */
export enum TeamDungeonKey {
  /** Days since the server opened. */
  OpenDay = 5,
  /** The highest level won. */
  BestLevel = 14,
}

/** The key in the record of the house of cards: today's reward isn't claimed. */
export const FATE_REWARD = 6
/** The key in the record of the guild's den: the time of the next key. */
export const NEXT_KEY = 1

/** Days after a team level's unlock day before it can be swept. */
export const SWEEP_DELAY = 3
