import { StorageUtil } from "../../../core/util/StorageUtil"
import { ActivitySevenEventDefine } from "./SevenDefine"

declare global {
  interface Singletons {
    ActivitySevenDataCache: ActivitySevenDataCache
  }
}

const GUIDE_KEY = "sevenShotGuide"

/** What the server said of the seven-day trial. */
export class ActivitySevenDataCache {
  /** Chapters of the slingshot that are open. */
  sevenChapterIdList: readonly number[] = []

  constructor() {
    netManager.addEventListener("act.act_seven_trial_angry_bird_info_s2c", ({ chapter_id }) => {
      this.sevenChapterIdList = chapter_id
      normalEvent.emit(ActivitySevenEventDefine.OnSevenChapterBack)
    })
    netManager.addEventListener("act.act_seven_trial_angry_bird_result_s2c", ({ result, chapter_id, step }) =>
      normalEvent.emit(ActivitySevenEventDefine.OnSevenChapterResult, result, chapter_id, step),
    )
  }

  checkChapterUnlock(chapter: number): boolean {
    return this.sevenChapterIdList.includes(chapter)
  }

  /** Once a device. */
  checkHasOpenGuide(): boolean {
    return !!StorageUtil.get(GUIDE_KEY, false)
  }

  setOpenGuide(): void {
    StorageUtil.set(GUIDE_KEY, 1)
  }
}
