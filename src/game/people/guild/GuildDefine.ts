import type { GuildBriefInfo, Messages } from "../../../../build/generated/messages"
import { event } from "../../../base/event"

export {
  GuildRank,
  GuildSchedule,
  GuildSearch,
  GuildSetting,
  HelpType,
  PermissionType,
} from "../../../config/contract/guild"

/** Hex colours of flags by colour number. */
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
  /** The guild, its members or their donations have changed. */
  GUILD_INFO_UPDATE: event("GUILD_INFO_UPDATE"),
  GUILD_LIST_UPDATE: event("GUILD_LIST_UPDATE"),
  GUILD_SEARCH_UPDATE: event<[found: GuildBriefInfo[]]>("GUILD_SEARCH_UPDATE"),
  /** The list of applicants has changed. */
  GUILD_APPLY_UPDATE: event("GUILD_APPLY_UPDATE"),
  /** The list of guilds that the player has applied to has changed. */
  GUILD_SELF_APPLY_UPDATE: event("GUILD_SELF_APPLY_UPDATE"),
  /** The members of another guild have arrived. */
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
