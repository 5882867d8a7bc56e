/** What can be done about a level's reward. */
export enum RungState {
  Ahead = 0,
  Claimable = 1,
  Claimed = 2,
}

/** As claims name them. */
export enum FundTrack {
  Free = 1,
  High = 2,
  Mid = 3,
}

/** As claims of levels name them. */
export enum PassTrack {
  Free = 1,
  First = 2,
  /** All that is ready, with level 0; with a level, all of that. */
  Several = 3,
  Second = 4,
}

export enum PassTaskState {
  Running = 0,
  Done = 1,
  Claimed = 2,
}

/** The pass that always runs. Its rows and messages are its own. */
export const ROAD_PASS = 1

/** Tasks that only count for those who have bought the first track. */
export const PAID_TASK = 2
