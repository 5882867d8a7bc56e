export enum TaskType {
  Main = 1,
  Daily = 2,
  AdventureTitle = 3,
  Marry = 6,
}

export enum TaskState {
  Normal = 1,
  /** Done; the reward waits. */
  Complete = 2,
  Received = 3,
}

/** How far the player is with a reward for something done elsewhere. */
export enum SocialState {
  Open = 0,
  Done = 1,
  Claimed = 2,
}
