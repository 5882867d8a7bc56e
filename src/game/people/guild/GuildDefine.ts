import type { GuildBriefInfo, Messages } from "../../../../build/generated/messages"
import { event } from "../../../base/event"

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
  /** Another page of the list of all guilds has arrived. */
  GUILD_LIST_UPDATE: event("GUILD_LIST_UPDATE"),
  /** Found or recommended guilds have arrived. If a search by text finds none, only a tip is shown. */
  GUILD_SEARCH_UPDATE: event<[found: GuildBriefInfo[]]>("GUILD_SEARCH_UPDATE"),
  /** The list of applicants has changed. */
  GUILD_APPLY_UPDATE: event("GUILD_APPLY_UPDATE"),
  /** The list of guilds that the player has applied to has changed. */
  GUILD_SELF_APPLY_UPDATE: event("GUILD_SELF_APPLY_UPDATE"),
  /** The members of another guild have arrived. */
  GUILD_MEMBER_INFO: event<[reply: Messages["guild.guild_members_info_s2c"]]>("GUILD_MEMBER_INFO"),
  /** The player has donated and can donate again today. */
  GUIDE_UPATE_DONATEBTN: event("GUIDE_UPATE_DONATEBTN"),
  /** Members' requests for help or the player's own requests have changed. */
  GUILD_HELP_UPDATE: event("GUILD_HELP_UPDATE"),
  /** The state of the quiz has arrived: a new question, or the end. */
  GUIDE_UPDATE_QUESTION: event("GUIDE_UPDATE_QUESTION"),
  /** The ranking of the current quiz has changed. */
  GUIDE_UPDATE_QUESTION_RANK: event("GUIDE_UPDATE_QUESTION_RANK"),
  /** A new round of dice has begun. */
  GUILD_DICE_START_UPDATE: event("GUILD_DICE_START_UPDATE"),
  /** The player has thrown the dice. */
  GUILD_DICE_RESULT_UPDATE: event<[reply: Messages["guild.guild_dice_point_s2c"]]>("GUILD_DICE_RESULT_UPDATE"),
  /** The treasure on the guild's grounds has changed. */
  GUILD_BOX_SHOW: event("GUILD_BOX_SHOW"),
  /** The server has sent which of the guild's events are running. */
  GUILD_ACT_INFO_UPDATE: event("GUILD_ACT_INFO_UPDATE"),
  /** The guild's grounds are loaded and shown. Emitted at each opening. */
  GUILD_SCENE_LOAD_FINISH: event("GUILD_SCENE_LOAD_FINISH"),
  /** New entries of the guild's log have arrived. */
  GUILD_LOG_UPDATE: event("GUILD_LOG_UPDATE"),
}
