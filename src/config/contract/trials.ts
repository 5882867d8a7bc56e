/** Keys of what a trial's record says besides. */
export enum TrialKey {
  /** The stage from which the day's cap is counted. */
  CapFrom = 6,
  /** Nothing more can be won today. */
  IsAtLimit = 10,
  ResetsUsed = 11,
  IsShown = 12,
}
