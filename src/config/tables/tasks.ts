/** Tasks, the collection handbook and rewards for coming back. */

import { attributes, goods, goodsList, list, mixed, num, ref, skills, str, table, text, tuple } from "../columns"

/** One main task. */
export const Main_task = table("id", {
  id: num,
  /** Filled with `desc_parm`. */
  desc_client: text,
  desc_parm: list(mixed),
  /** 1: its guide opens only while the main chapter is fought. */
  trigger: num,
  guide: ref("Guide"),
  force_guide: ref("Guide"),
  /** The third element is the target. */
  condition: list(num),
  reward: goodsList,
  next: num,
})

/** One daily task. */
export const Daily_task = table("id", {
  id: num,
  desc: text,
  guide: ref("Guide"),
  /** The third element is the target. */
  condition: list(num),
  reward: goodsList,
  /** Points for the boxes of the day. */
  value: num,
  open_func: ref("NewFuncOpen"),
})

/** One daily activity-point box. */
export const Daily_task_reward = table("box_id", {
  box_id: num,
  point: num,
  reward: goodsList,
})

/** One level of one collection-handbook entry. */
export const Illustrated = table(["id", "level"], {
  id: num,
  level: num,
  type: num,
  name: text,
  /** To the next level: [1 skill or 2 pet, id, level] */
  condition: list(tuple(num, num, num)),
  attr: attributes,
  skill: skills,
  desc: text,
  desc_parm: list(mixed),
  urgrade_desc: str,
  power: num,
})

/** One day of the seven-day login reward. */
export const Sevenlogin = table("condition", {
  /** 7 × the login group + the day. */
  condition: num,
  goods: goodsList,
  big_pic: str,
})

/** One day of the weekly card. */
export const Weekly_card = table("id", {
  id: num,
  act_group: num,
  day: num,
  reward: goodsList,
})

/** One share-count reward. */
export const Share = table("id", {
  id: num,
  type: num,
  num: num,
  stage_num: num,
  reward: goodsList,
  desc: text,
})

/** One social share or like reward. */
export const Facebookshare = table("id", {
  id: num,
  name: str,
  reward: goods,
})
