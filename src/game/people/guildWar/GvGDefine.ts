import type { GvGReportRecord, GvGRoadMember, Messages } from "../../../../build/generated/messages"
import { event } from "../../../base/event"
import type { GvGLine, GvGRoadStatus } from "../../../config/contract/guildWar"
import { PresetMode } from "../../../config/contract/plans"

/** The mode whose plan preset is used in the guild war. */
export const GvGPresetId = PresetMode.GuildWar

/** Events on `normalEvent`. */
export const GvGEventDefine = {
  /** The state of the war, its map or the player's own road has changed. */
  GVG_INFO_UPDATE: event("GVG_INFO_UPDATE"),
  /** The state of a road has changed. If the line-up was changed, `isChanged` is true and `members` has the new order. */
  GVG_ROAD_INFO_UPDATE:
    event<[road: number, isChanged?: boolean, members?: readonly GvGRoadMember[]]>("GVG_ROAD_INFO_UPDATE"),
  /** The members on a road have arrived. */
  GVG_ROAD_INFO_BACK: event<[type: GvGLine, road: number, members: readonly GvGRoadMember[]]>("GVG_ROAD_INFO_BACK"),
  /** The current duel on a road has arrived. */
  GVG_FIGHT_INFO_BACK: event<[reply: Messages["gvg.gvg_fight_info_s2c"]]>("GVG_FIGHT_INFO_BACK"),
  GVG_FIGHT_REPORT_BACK: event<[road: number, reports: readonly GvGReportRecord[]]>("GVG_FIGHT_REPORT_BACK"),
  /** A road was decided during the fight. */
  GVG_ROAD_PLAY_EFFECT: event<[road: number, status: GvGRoadStatus]>("GVG_ROAD_PLAY_EFFECT"),
  /** The ids of the realms that take part in the war have arrived. */
  GVG_SERVER_LIST_BACK: event<[servers: readonly number[]]>("GVG_SERVER_LIST_BACK"),
  GVG_SEASON_INFO_BACK: event<[reply: Messages["gvg.gvg_season_info_s2c"]]>("GVG_SEASON_INFO_BACK"),
  /** The best guilds and players of the season and of the week have arrived. */
  GVG_HALL_INFO_BACK: event<[reply: Messages["gvg.gvg_hall_s2c"]]>("GVG_HALL_INFO_BACK"),
  /** The best players of all weeks have arrived. */
  GVG_HALL_OF_FAME_INFO_BACK: event<[reply: Messages["gvg.gvg_hall_of_fame_s2c"]]>("GVG_HALL_OF_FAME_INFO_BACK"),
  /** The league of the player's guild and the guilds of its group have arrived. */
  GVG_RANK_INFO_BACK: event<[reply: Messages["gvg.gvg_rank_s2c"]]>("GVG_RANK_INFO_BACK"),
  /** The guilds of a league have arrived. */
  GVG_RANK_LIST_BACK: event<[reply: Messages["gvg.gvg_rank_list_s2c"]]>("GVG_RANK_LIST_BACK"),
  /** The ranking of a week has arrived, for guilds or for players. */
  GVG_WEEK_RANK_BACK: event<[reply: Messages["gvg.gvg_week_rank_s2c"]]>("GVG_WEEK_RANK_BACK"),
}

export type GvGState = Messages["gvg.gvg_info_s2c"]
