/** The number of members of a full team. */
export const TEAM_SIZE = 3
/** The key in a member's `ext` that tells whether the member is ready. */
export const READY_KEY = 1
/** The position of the pet that a member brings. */
export const TEAM_PET = 1
/** The key of the remaining defence in the result. */
export const DEFENCE_KEY = 1

/** Types of rewards: for a ticket, and for helping others without one. */
export enum TeamReward {
  Ticket = 1,
  Help = 2,
}

/** Whether a team waits for more members. */
export enum TeamState {
  Closed = 0,
  Matching = 1,
}

/** The defence of the gate at the start of a team's fight. */
export const MAX_DEFENCE = 10
