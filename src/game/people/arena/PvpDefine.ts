import type { Messages } from "../../../../build/generated/messages"
import { event } from "../../../base/event"

/** Events on `normalEvent`. */
export const PvpEventDefine = {
  /** The opponents in the arena have changed. */
  PVP_INFO: event<[reply: Messages["arena.arena_info_s2c"] | Messages["arena.arena_refresh_s2c"]]>("PVP_INFO"),
  PVP_RANK_LIST: event<[reply: Messages["arena.arena_rank_list_s2c"]]>("PVP_RANK_LIST"),
  /** The fight reports of the arena have arrived. */
  PVP_RECORD_LIST: event("PVP_RECORD_LIST"),
  /** The player has bought a ticket for the arena or the tournament. */
  PVP_BUY_TIME: event("PVP_BUY_TIME"),
  /** The state or the ranking of the tournament has changed, or the player has opened its page. */
  CROSS_PVP_INFO_UPDATE: event("CORSS_PVP_INFO_UPDATE"),
  CROSS_PVP_HISTORY: event<[reply: Messages["cross_pvp.cross_pvp_history_s2c"]]>("CORSS_PVP_HISTORY"),
  /** The player has signed up for the tournament. */
  CROSS_PVP_REFRESH_REQ: event("CROSS_PVP_REFRESH_REQ"),
  /** Another page of the tournament's ranking has arrived. */
  CROSS_PVP_RANK_UPDATE: event("CROSS_PVP_RANK_UPDATE"),
}

/** The competitions between players, by the argument that opens `PvpMainView`. */
export enum Ladder {
  Arena = 1,
  Tournament = 2,
}

/** The red dot of the tournament on its tab and on the main screen. */
export const TOURNAMENT_RED = "CROSS_PVP_REMIND"
