/** Kinds of rewards in the game club. */
export enum ClubReward {
  Join = 1,
  CheckIn = 2,
  Task = 3,
}

export enum RewardStatus {
  Closed = 0,
  Open = 1,
  Taken = 2,
}

/** The type of the platform value with the time at which the player joined the club. */
export const JOINED = 1
/** The id of the condition that counts check-in days. Other conditions use the platform value of the same number. */
export const CHECK_IN_DAYS = 2
