/** Keys of `ErrorInfo` that client and server refer to. */
export enum ErrorId {
  /** The statue has rows that must be unlocked first. */
  UnlockFirst = 125,
  TooLittleDust = 127,
  /** All rows of the statue are locked. */
  AllLocked = 162,
  NotNow = 172,
  /** The player has already challenged the opponent today. */
  AlreadyChallenged = 220,
}
