import { ActivityHalloweenEventDefine } from "./HalloweenDefine"

declare global {
  interface Singletons {
    ActivityHalloweenDataCache: ActivityHalloweenDataCache
  }
}

/** What the server said of the night of pumpkins. */
export class ActivityHalloweenDataCache {
  /** Chapters of the bead game that are open. */
  corvanChaperIdList: readonly number[] = []

  constructor() {
    netManager.addEventListener("act.act_halloween_match_3_info_s2c", ({ chapter_id }) => {
      this.corvanChaperIdList = chapter_id
      normalEvent.emit(ActivityHalloweenEventDefine.OnHolloweenChapterBack)
    })
    netManager.addEventListener("act.act_halloween_match_3_result_s2c", ({ result, chapter_id, step }) =>
      normalEvent.emit(ActivityHalloweenEventDefine.OnHolloweenChapterResult, result, chapter_id, step),
    )
  }

  checkChapterUnlock(chapter: number): boolean {
    return this.corvanChaperIdList.includes(chapter)
  }
}
