/*
 * Describes the slingshot to the shared chapter board. `request` asks for the unlocked chapters,
 * `ActivitySevenDataCache` stores the answer and emits `updated`, and `unlocked` then returns the
 * new list.
 */
import { ActivityType } from "../../../config/contract/activities"
import type { ChapterGame } from "../common/chapters/ChapterBoardView"
import { ActivitySevenEventDefine } from "./SevenDefine"

/** The trial's slingshot. */
export const slingshot: ChapterGame = {
  type: ActivityType.SevenGame,
  chapters: () => configSeven_trial_stage.rows,
  unlocked: () => ISN("ActivitySevenDataCache").sevenChapterIdList,
  request: () => netManager.send("act.act_seven_trial_angry_bird_info_c2s", {}),
  updated: ActivitySevenEventDefine.OnSevenChapterBack,
  play: chapter => uiMgr.openView("ActivitySevenShotView", chapter),
}
