/** Battle passes. The permanent pass has id 1 and its own tables; event passes share the others. */

import { goodsList, list, num, openRule, ref, str, table, text, textId } from "../columns"

const pass = {
  open_time: openRule,
  add_reward_exp: num,
  add_reward: goodsList,
  add_reward_times: num,
  task_group: list(num),
  view: num,
  language_id: textId,
}

/** The permanent pass. */
export const Battlepass = table("id", {
  id: num,
  name: str,
  /** The bundles of the two paid tiers. */
  bundle_id: ref("Pay_mall"),
  bundle_id2: ref("Pay_mall"),
  ...pass,
})

/** One event pass. */
export const Wartoken = table("id", {
  id: num,
  serv_macro: str,
  name: text,
  /** The bundles of the two paid tiers. */
  bundle_id: ref("Pay_mall"),
  bundle_id2: ref("Pay_mall"),
  wartoken_type: num,
  act_type: num,
  activity_group: num,
  ...pass,
})

const level = {
  id: num,
  level: num,
  /** Experience to the next level. */
  exp: num,
  reward: goodsList,
  /** Rewards of the first paid tier. */
  high_reward: goodsList,
  /** Rewards of the second paid tier. */
  middle_reward: goodsList,
}

/** One level of the permanent pass. */
export const Battlepass_reward = table(["id", "level"], level)

/** One level of one event battle pass. */
export const Wartoken_reward = table(["id", "level"], level)

const task = {
  task_id: num,
  /** 2: locked until the pass is bought. */
  type: num,
  reset: num,
  condition: list(num),
  reward: num,
  desc: text,
}

/** One task of the permanent pass. */
export const Battlepass_task = table(["task_id", "type"], task)

/** One task of an event pass. */
export const Wartoken_task = table(["task_id", "type"], task)
