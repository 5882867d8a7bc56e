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
