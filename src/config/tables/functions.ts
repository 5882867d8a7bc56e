/** When the functions of the game open, and how players are led to them. */

import { goodsList, list, mixed, num, ref, str, table, text, tuple } from "../columns"

/** One game function, keyed by its function id, with the hint shown while it is closed. */
export const NewFuncOpen = table("id", {
  id: num,
  key: str,
  desc: text,
  level: num,
  taskId: num,
  guankaId: num,
  open_day: num,
  create_day: num,
  openCondition: text,
  guide: ref("Guide"),
})

/** One function preview: texts, opening condition, reward, icon with atlas and scale, and guide. */
export const Pre_func = table("id", {
  id: num,
  desc: text,
  condition: list(mixed),
  reward: goodsList,
  main_desc: text,
  condition_desc: text,
  icon: str,
  icon_atlas: str,
  icon_scale: num,
  falling_end: str,
  guide: ref("Guide"),
})

/**
 * One step of a tutorial guide: whether it is forced, the next guide, save point, scene, the node to tap, text and
 * its kind, offsets, voice ids, views, pop-up view and open parameter.
 */
export const Guide = table(["id", "step"], {
  id: num,
  step: num,
  force: num,
  next: num,
  save: num,
  scene: str,
  clickObj: str,
  text: text,
  text_type: num,
  offset_y: num,
  tw_sound_id: num,
  hk_sound_id: num,
  view: list(str),
  pop_up_view: str,
  offset: list(num),
  open_param: str,
})

/** One page of a picture guide: guide type, page order, picture and text. */
export const Pic_text_guide = table("id", {
  id: num,
  type: num,
  order: num,
  pic: str,
  text: text,
})

/** One report reason. */
export const Complaint = table("id", {
  id: num,
  desc: text,
  complaint_type: num,
})

/** One way to grow stronger that the defeat screen suggests. */
export const Fail_tips = table("id", {
  id: num,
  name: text,
  icon: tuple(str, str),
  desc: text,
  view: list(mixed),
  open_id: ref("NewFuncOpen"),
})
