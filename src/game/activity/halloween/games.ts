/*
 * Describes the match-3 game as data for a shared chapter board, drawing its chapters from
 * configuration and the unlocked ones from the Halloween cache.
 */
import { Texts } from "../../../../build/generated/texts"
import { ActivityType } from "../../../config/contract/activities"
import type { ChapterGame } from "../common/chapters/ChapterBoardView"
import { ActivityHalloweenEventDefine } from "./HalloweenDefine"

/** The event's match-3 game. */
export const beadGame: ChapterGame = {
  type: ActivityType.HalloweenGame,
  chapters: () => configCorvan_chapter.rows.map(({ chapter_id: id, open_day }) => ({ id, open_day })),
  // Read anew at each call, so a list that a reply has replaced is not missed.
  unlocked: () => ISN("ActivityHalloweenDataCache").corvanChaperIdList,
  request: () => netManager.send("act.act_halloween_match_3_info_c2s", {}),
  updated: ActivityHalloweenEventDefine.OnHolloweenChapterBack,
  rules: Texts.BeadGameRules,
  digits: ["halloween_game", "wsj_ui_num0"],
  play: chapter => uiMgr.openView("ActivityHalloweenGamePlayView", chapter),
}
