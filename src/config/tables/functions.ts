/** Functions that unlock during the game, their previews, tutorials and tips. */

import { goodsList, list, mixed, num, ref, str, table, text, tuple } from "../columns"

/** Functions that unlock during the game, and the text that says when. */
export const NewFuncOpen = table("id", {
  id: num,
  /** The name in `OpenFunction`. */
  key: str,
  desc: text,
  /** The role level at which the server opens it. */
  level: num,
  taskId: num,
  guankaId: num,
  open_day: num,
  create_day: num,
  /** The text shown when the player taps the closed function. */
  openCondition: text,
  guide: ref("Guide"),
})

/** One preview of a function that opens later. */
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
  /** Path of the main screen node to which the icon moves when the function opens. */
  falling_end: str,
  guide: ref("Guide"),
})

/** One step of a tutorial. */
export const Guide = table(["id", "step"], {
  id: num,
  step: num,
  force: num,
  /** Above 0: continues with this guide instead of the next step. */
  next: num,
  /** 1: the guide counts as done after this step. */
  save: num,
  scene: str,
  /** The path of the node to tap. */
  clickObj: str,
  text: text,
  text_type: num,
  offset_y: num,
  /** Voices for two languages. */
  tw_sound_id: ref("Sound"),
  hk_sound_id: ref("Sound"),
  /** The view that is opened before the first step, or "MainView" with a tab and a sub-tab. */
  view: list(mixed),
  pop_up_view: str,
  offset: list(num),
  open_param: str,
})

/** One page of a picture guide. */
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

/** Ways to grow stronger, which players see after a defeat. */
export const Fail_tips = table("id", {
  id: num,
  name: text,
  /** [atlas, sprite] */
  icon: tuple(str, str),
  desc: text,
  /** The second and third element are the main screen's panel and sub-panel to open. */
  view: list(mixed),
  open_id: ref("NewFuncOpen"),
})
