/** The state of a level's reward. */
export enum RungState {
  Ahead = 0,
  Claimable = 1,
  Claimed = 2,
}

/** The tiers of a fund, in requests for rewards. */
export enum FundTrack {
  Free = 1,
  High = 2,
  Mid = 3,
}

/** The tiers of a pass, in requests for rewards. */
export enum PassTrack {
  Free = 1,
  First = 2,
  /** All tiers of a level. With level 0, all claimable rewards. */
  Several = 3,
  Second = 4,
}

export enum PassTaskState {
  Running = 0,
  Done = 1,
  Claimed = 2,
}

/** The id of the permanent pass. It has its own tables and messages. */
export const ROAD_PASS = 1

/** The type of tasks that are locked until the first paid tier is bought. */
export const PAID_TASK = 2

/** The id of the mining event's pass. */
export const MINING_PASS = 14
/** The id of the pass that both partners fill. */
export const COUPLE_PASS = 19

/** For whom a bundle of the couple pass unlocks a tier. */
export enum UnlockFor {
  Self = 0,
  /** The high tier at the reduced price for players with a partner. */
  SelfWithPartner = 1,
  Partner = 2,
}

/** How many goods a request feeds to mounts, artifacts and rings: one, or those for a whole level. */
export enum Meal {
  One = 0,
  WholeLevel = 1,
}
