import type { Messages } from "../../../../build/generated/messages"
import { event } from "../../../base/event"

/** On `normalEvent`. */
export const PvpEventDefine = {
  /** Whom the player may challenge in the arena. */
  PVP_INFO: event("PVP_INFO"),
  PVP_RANK_LIST: event("PVP_RANK_LIST"),
  PVP_RECORD_LIST: event("PVP_RECORD_LIST"),
  PVP_BUY_TIME: event("PVP_BUY_TIME"),
  CROSS_PVP_INFO_UPDATE: event("CORSS_PVP_INFO_UPDATE"),
  CROSS_PVP_HISTORY: event<[reply: Messages["cross_pvp.cross_pvp_history_s2c"]]>("CORSS_PVP_HISTORY"),
  CROSS_PVP_RANK_UPDATE: event("CROSS_PVP_RANK_UPDATE"),
}

/** Which ladder a screen is about. */
export enum Ladder {
  Arena = 1,
  Tournament = 2,
}

/** Goods that admit to a fight. */
export const [ARENA_TICKET, TOURNAMENT_TICKET] = [1006, 1037]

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
