/** Favour between players, the matchmaker, weddings and the ring. */

import {
  attributes,
  clock,
  goodsList,
  list,
  mixed,
  num,
  point,
  ref,
  skills,
  str,
  table,
  text,
  textId,
  tuple,
} from "../columns"

/** One wedding type. */
export const Marry = table("id", {
  id: num,
  /** [1, [goods id, count]] or [2, bundle id] */
  spend: list(mixed),
  reward: goodsList,
  show_reward: list(tuple(num, goodsList)),
  invite_num: num,
  num_max: num,
  enter_spend: goodsList,
  process_time: list(num),
  cheers_time: list(num),
  output0: goodsList,
  active_free_num: list(num),
  active_time: num,
  active_standard: list(num),
  output_ratio: num,
  active_rate: num,
  output_get_num: num,
  output_num: num,
  output1: goodsList,
  output2: goodsList,
  output3: goodsList,
  final_reward: goodsList,
  points: list(point),
  pos_limit: list(num),
  desc: list(textId),
})

/** One weekly favour task. */
export const Marry_task = table("id", {
  id: num,
  desc: text,
  condition: list(num),
  reward: goodsList,
})

/** One favour level. */
export const Favorability_level = table("level", {
  level: num,
  /** `FavorGroup` */
  level_group: num,
  favorability: num,
  reward: goodsList,
  reward_times: num,
  /** [key, value in parts of 10000] */
  buff: list(tuple(str, num)),
  /** One picture for each combination of genders. */
  icon: list(str),
  color: str,
  title: list(str),
  desc: list(textId),
  buff_desc: list(textId),
  desc1: list(textId),
})

/** One wedding ring look. */
export const Ring = table("id", {
  id: num,
  name: text,
  path1: str,
  path2: str,
  icon1: str,
  icon2: str,
  quality: ref("Color"),
})

/** One ring level. */
export const Ring_level = table("level", {
  level: num,
  /** Total experience at the start of the level. */
  expend_exp: num,
  expend_goods: goodsList,
  attr: attributes,
  base_skill: skills,
  unlock: ref("Ring"),
  power: num,
})

/** One stage of the matchmaker dialogue. */
export const Talk_stage = table("id", {
  id: num,
  type: num,
  talk: text,
  differnece: list(textId),
  options: list(ref("Talk_option")),
  size: num,
})

/** Answers that players can give to the matchmaker. */
export const Talk_option = table("id", {
  id: num,
  /** The action that the answer triggers. */
  type: num,
  option: text,
  differnece: list(textId),
  jump_stage: ref("Talk_stage"),
  jump_view: str,
  remind: text,
  marry_type: ref("Marry"),
})

/** One bookable wedding time. */
export const Wedding_time = table("id", {
  id: num,
  /** The day of the week, from 1 for Monday to 7 for Sunday. */
  week: num,
  time: clock,
  pre_time: clock,
})

/** One question of the wedding ceremony. */
export const Wedding_talk = table("id", {
  id: num,
  question1: textId,
  answer1: list(textId),
  question2: textId,
  answer2: list(textId),
  question3: textId,
  answer3: list(textId),
  time: num,
})
