/** Keys of the extra values in a trial's record. */
export enum TrialKey {
  /** The stage from which the daily limit is counted. */
  CapFrom = 6,
  /** Whether the daily limit is reached. */
  IsAtLimit = 10,
  ResetsUsed = 11,
  IsShown = 12,
}
