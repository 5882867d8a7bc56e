import { ItemIdDefine } from "./goods"

/** How far the competition is. */
export enum Phase {
  SignUp = 0,
  Grading = 1,
  Battle = 2,
  Ended = 3,
}

/** In the `ext_list` of a competitor. */
export enum CompetitorKey {
  Grade = 1,
  Score = 2,
  Rank = 3,
  /** 1: can't be challenged. */
  Closed = 5,
}

/** What is paid for, as the table has it. */
export enum ArenaPay {
  Daily = 1,
  Season = 2,
}

/** In the `ext` of the competition: the last place that rises, the last that stays, and whether all is decided. */
export enum CompetitionKey {
  Promoted = 1,
  Held = 2,
  Locked = 3,
}

/** Goods that admit to a fight. */
export const [ARENA_TICKET, TOURNAMENT_TICKET] = [ItemIdDefine.ArenaTicket, 1037]
