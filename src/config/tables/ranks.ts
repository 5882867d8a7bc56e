/** Arena, cross-server competition, captives and rank lists. */

import { colours, goodsList, num, range, ref, str, table, text, textId } from "../columns"

/** One arena reward band. */
export const Pvp_reward = table(
  "id",
  {
    id: num,
    /** `ArenaReward` */
    type: num,
    rank: range,
    reward: goodsList,
    title_reward: num,
  },
  ["type"],
)

/** One grade of the cross-server competition. */
export const Cross_pvp_grade = table("id", {
  id: num,
  main_rank: num,
  minor_rank: num,
  next_rank: num,
  range: range,
  part_type: num,
  part_num: num,
  promote_type: num,
  promote_num: num,
  degrade_type: num,
  degrade_num: num,
  title: ref("Title"),
  reward: goodsList,
  show_reward: goodsList,
  icon: str,
  rank_name: str,
  rank_num: str,
  name: text,
  language_ui_id: textId,
  color: colours,
})

/** One step of the grading matches. */
export const Cross_pvp_grading_match = table(
  "id",
  {
    id: num,
    rank_id: ref("Cross_pvp_grade"),
    promote_win_num: num,
  },
  ["rank_id"],
)

/** Skills that weaken players in fights for captives, by the number of captives they have. */
export const Capture_slave_pvp_debuff = table("num", {
  num: num,
  skill_id: ref("Skill"),
  desc: text,
})

/** One rank list. */
export const Ranktype = table("id", {
  id: num,
  rank_type: num,
  refresh_time: num,
  show_num: num,
  name: text,
  /** The text before each score. */
  prefix: text,
  is_show: num,
  order: num,
})
