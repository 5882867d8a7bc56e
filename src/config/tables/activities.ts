/** Tables that all time-limited events share. The rows of an event are found by activity type and round group. */

import { goods, goodsList, list, num, range, ref, str, table, text } from "../columns"

/** Activities. The code and most messages refer to them by `type`. */
export const Activity_control = table("id", {
  id: num,
  name: text,
  /** `ActivityType` */
  type: num,
  is_round: num,
  round_day: num,
  pre_display: num,
  main_icon: ref("Mainicon"),
  /** Activities with the same number share one icon. */
  activity_group: num,
  countdown: num,
})

/** The round group, the tasks and the rank list for each range of an activity's rounds. */
export const Activity_term = table("id", {
  id: num,
  type: num,
  /** If ranges overlap, the first row applies. */
  round_range: range,
  name: text,
  /** The round group. */
  group_id: num,
  task_list: list(ref("Activity_task_group")),
  rank_id: ref("Ranktype"),
  recycle_goods_id: list(ref("Goods")),
})

/** One activity task. */
export const Activity_task = table("id", {
  id: num,
  desc: text,
  /** [kind, …, target count] */
  condition: list(num),
  /** Subtracted from count and target when progress is shown. */
  difference: num,
  reward: goodsList,
  acces: ref("Goods_source"),
})

/** Groups of tasks, with a reward for finishing all tasks of a group. */
export const Activity_task_group = table("id", {
  id: num,
  task_list: list(ref("Activity_task")),
  reward: goodsList,
})

/** Rewards for daily sign-ins during an activity. */
export const Act_login = table("id", {
  id: num,
  act_type: num,
  group_id: num,
  day: num,
  reward: goodsList,
})

/** Prizes for ranges of places in the rank lists of activities. */
export const Activity_rank_reward = table("id", {
  id: num,
  type: num,
  group_id: num,
  rank_range: range,
  /** If not empty, shown instead of the ranks. */
  show: str,
  rank_reward: goodsList,
  rank_reward_spec: goodsList,
})

/** Bosses that all players of an activity fight together. */
export const Activity_boss = table(
  "id",
  {
    id: num,
    type: num,
    group_id: num,
    boss_id: num,
    bossModel: ref("UnitModel"),
    serv_reward: goodsList,
    reward: goodsList,
    expend: goods,
    attack: num,
  },
  ["type", "group_id"],
)

/** A boss's hit points at one level. */
export const Activity_boss_level = table(["boss_id", "level"], {
  boss_id: num,
  level: num,
  boss_hp: num,
})
