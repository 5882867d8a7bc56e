/** Tasks, the collection handbook, and rewards for logins and sharing. */

import { attributes, goods, goodsList, list, mixed, num, ref, skills, str, table, text, tuple } from "../columns"

/** One main task. */
export const Main_task = table("id", {
  id: num,
  /** A format text for the values of `desc_parm`. */
  desc_client: text,
  desc_parm: list(mixed),
  /** 1: the guide opens only during a fight in the main chapter. */
  trigger: num,
  guide: ref("Guide"),
  force_guide: ref("Guide"),
  /** The third element is the target count. */
  condition: list(num),
  reward: goodsList,
  next: num,
})

/** One daily task. */
export const Daily_task = table("id", {
  id: num,
  desc: text,
  guide: ref("Guide"),
  /** The third element is the target count. */
  condition: list(num),
  reward: goodsList,
  /** Points towards the boxes in `Daily_task_reward`. */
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
  /** Conditions of the next level: [1 for a skill or 2 for a pet, id, level] */
  condition: list(tuple(num, num, num)),
  attr: attributes,
  skill: skills,
  desc: text,
  desc_parm: list(mixed),
  /** What the next level adds. The same in every language, with English numbers. */
  urgrade_desc: str,
  power: num,
})

/** One day of the seven-day login reward. */
export const Sevenlogin = table("condition", {
  /** 7 × the login group + the day, from 1 to 7. */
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
