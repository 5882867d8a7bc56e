/** Guilds and the guild war. */

import { colours, goodsList, list, num, range, ref, str, table, text, textId } from "../columns"

/** One guild level. */
export const Guild_level = table("level", {
  level: num,
  /** Experience to the next level. 0: the highest level. */
  exp: num,
  max_num: num,
  max_exp: num,
  help_limit: num,
})

/** One member career. */
export const Guild_career = table("id", {
  id: num,
  name: text,
  /** `PermissionType` */
  permissions: list(num),
  /** The highest number of members with this career. 0: no limit. */
  number: num,
  /** Careers below this one. */
  low_job: list(ref("Guild_career")),
  /** Careers that it may appoint. */
  recall: list(ref("Guild_career")),
  /** Careers that it may expel. */
  expel: list(ref("Guild_career")),
  title: str,
  language_ui_id: textId,
  color: colours,
})

/** Texts of permissions. Not read by the client. */
export const Guild_permission = table("id", {
  id: num,
  permission_desc: text,
})

/** One kind of guild log line. */
export const Guild_log = table("id", {
  id: num,
  serv_macro: str,
  type: num,
  name: text,
  desc: text,
})

/** One entry of the guild schedule. */
export const Activity_schedule = table("id", {
  id: num,
  name: text,
  time_type: num,
  type: num,
  time_desc: text,
  desc: text,
  icon: str,
  is_show: num,
  schedule_button: num,
  mainpage_button: num,
  funcopen: ref("NewFuncOpen"),
})

/** One guild quiz question. */
export const Quiz = table("question_id", {
  question_id: num,
  question_text: text,
  /** 1: a question with four choices. */
  type: num,
  options: list(str),
  answers: list(str),
})

/** One setting of the guild treasure hunt. */
export const Treasure_hunt = table("member_num", {
  member_num: num,
  turn: num,
  chest_num: num,
  chest_pick_num: num,
  pick_limit: num,
  reward: goodsList,
})

/** Prizes of the guild's hunt, by the place in the ranking of damage. */
export const League_gve_chapter_rank = table("rank_damage", {
  rank_damage: num,
  reward_rank: goodsList,
})

/** The chests that a member can open in the guild's den each day, by the guild's level: their numbers and contents. */
export const League_solo_chapter_chest = table(
  "guild_level",
  {
    guild_level: num,
    normal_chest_limit: num,
    rare_chest_limit: num,
    normal_chest_reward: goodsList,
    rare_chest_reward: goodsList,
  },
  ["rare_chest_limit"],
)

/** The settings of one guild-war group. */
export const Familiybrawl = table("group", {
  group: num,
  self_rank_id: ref("Ranktype"),
  self_rank_reward: num,
  family_rank_id: ref("Ranktype"),
  family_rank_reward: num,
  self_rank_cross_id: ref("Ranktype"),
  self_rank_cross_reward: num,
  family_rank_cross_id: ref("Ranktype"),
  family_rank_cross_reward: num,
  win_reward: goodsList,
  lose_reward: goodsList,
  win_score: num,
  lose_score: num,
  kill_score: num,
  family_basic_score: num,
  family_break_score: num,
  family_binning_score: list(num),
  score_item_id: num,
  self_integral_effect: list(list(num)),
  win_buff_effect: list(list(num)),
})

/** One guild-war tier. */
export const Familiybrawl_rank = table("group", {
  group: num,
  rank_name: text,
  point_require: num,
  rank_picture: str,
  rank_name_picture: str,
  rank_picture_g: str,
  self_rank_reward: num,
  family_rank_reward: num,
})

/** One rank band of a guild-war reward group. */
export const Familiybrawl_rank_reward = table(
  "rank_id",
  {
    rank_id: num,
    group: num,
    rank_range: range,
    /** If not empty, shown instead of the ranks. */
    show: str,
    rank_reward: goodsList,
  },
  ["group"],
)

/** One guild-war fight buff. */
export const Famliy_gvg_bufflist = table("buff_id", {
  buff_id: num,
  skill_id: ref("Skill"),
  buff_desc: text,
  target: num,
})
