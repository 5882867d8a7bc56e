import { ItemIdDefine } from "./goods"

/** Phases of the tournament between servers. */
export enum Phase {
  SignUp = 0,
  Grading = 1,
  Battle = 2,
  Ended = 3,
}

/** Keys in the `ext_list` of a competitor. */
export enum CompetitorKey {
  Grade = 1,
  Score = 2,
  Rank = 3,
  /** 1: the competitor can't be challenged. */
  Closed = 5,
}

/** The kinds of arena rewards: `type` of `Pvp_reward`. */
export enum ArenaReward {
  Daily = 1,
  Season = 2,
}

/** Keys in the `ext` of the tournament. */
export enum TournamentKey {
  /** The last rank that is promoted. */
  Promoted = 1,
  /** The last rank that keeps its grade. */
  Held = 2,
  /** Whether the result is final. */
  Locked = 3,
}

// Goods ids of the tickets
export const ARENA_TICKET = ItemIdDefine.ArenaTicket
export const TOURNAMENT_TICKET = 1037
