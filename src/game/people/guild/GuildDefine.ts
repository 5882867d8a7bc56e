import type { GuildBriefInfo, Messages } from "../../../../build/generated/messages"
import { event } from "../../../base/event"

/** What a career allows. `Activity`, `AutoJoin` and `JoinLimit` are only the server's business. */
export enum PermissionType {
  /** To take in applicants, and to say who may apply. */
  Apply = 1,
  Name = 2,
  Official = 3,
  Expel = 4,
  Activity = 5,
  Notice = 6,
  AutoJoin = 7,
  JoinLimit = 8,
  Flag = 9,
  NationFlag = 10,
  GVGNotice = 11,
  EditGvg = 12,
}

/** What members can make shorter for each other. */
export enum HelpType {
  Box = 1,
  Science = 2,
  Farm = 3,
}

/** What there is to set about a guild. */
export enum GuildSetting {
  Name = 1,
  Notice = 2,
  AutoJoin = 3,
  JoinLimit = 4,
  Flag = 5,
  NationFlag = 6,
  GVGNotice = 7,
}

/** Where guilds are looked for. */
export enum GuildSearch {
  ByText = 1,
  Recommended = 2,
  All = 3,
}

/** Whose damage a list of ranks tells. */
export enum GuildRank {
  Solo = 1,
  Team = 2,
}

/** The rows of `Activity_schedule` that the program knows. */
export enum GuildSchedule {
  Grounds = 1,
  Quiz = 2,
  Hunt = 3,
  War = 4,
}

/** The colours of flags, by their numbers. */
export const FlagColorDefine: Readonly<Record<number, string>> = {
  1: "#e41b1b",
  2: "#e78b36",
  3: "#fbc53a",
  4: "#6dcc14",
  5: "#a9fd8e",
  6: "#ff9e9e",
  7: "#4BA1FF",
  8: "#7643a5",
  9: "#391274",
  10: "#cc81f0",
  11: "#750927",
  12: "#8d4707",
  13: "#124100",
  14: "#01484e",
  15: "#38ddcf",
  16: "#b4fff9",
  17: "#fff8e2",
  // Only five digits: the last one is the blue channel.
  18: "#D0216",
  19: "#1b3e64",
  20: "#95b7eb",
}

/** On `normalEvent`. */
export const GuildEventDefine = {
  /** The guild itself, its members or what they gave. */
  GUILD_INFO_UPDATE: event("GUILD_INFO_UPDATE"),
  GUILD_LIST_UPDATE: event("GUILD_LIST_UPDATE"),
  GUILD_SEARCH_UPDATE: event<[found: GuildBriefInfo[]]>("GUILD_SEARCH_UPDATE"),
  /** Who wants to join. */
  GUILD_APPLY_UPDATE: event("GUILD_APPLY_UPDATE"),
  /** Where the player has applied. */
  GUILD_SELF_APPLY_UPDATE: event("GUILD_SELF_APPLY_UPDATE"),
  /** Another guild's members. */
  GUILD_MEMBER_INFO: event<[reply: Messages["guild.guild_members_info_s2c"]]>("GUILD_MEMBER_INFO"),
  GUIDE_UPATE_DONATEBTN: event("GUIDE_UPATE_DONATEBTN"),
  GUILD_HELP_UPDATE: event("GUILD_HELP_UPDATE"),
  GUIDE_UPDATE_QUESTION: event("GUIDE_UPDATE_QUESTION"),
  GUIDE_UPDATE_QUESTION_RANK: event("GUIDE_UPDATE_QUESTION_RANK"),
  GUILD_DICE_START_UPDATE: event("GUILD_DICE_START_UPDATE"),
  GUILD_DICE_RESULT_UPDATE: event<[reply: Messages["guild.guild_dice_point_s2c"]]>("GUILD_DICE_RESULT_UPDATE"),
  GUILD_BOX_SHOW: event("GUILD_BOX_SHOW"),
  GUILD_ACT_INFO_UPDATE: event("GUILD_ACT_INFO_UPDATE"),
  GUILD_SCENE_LOAD_FINISH: event("GUILD_SCENE_LOAD_FINISH"),
  GUILD_LOG_UPDATE: event("GUILD_LOG_UPDATE"),
}
