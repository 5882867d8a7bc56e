import { ActivityTaskState, ActivityType } from "../../../config/contract/activities"
import { BOSS_TICKET } from "../../../config/contract/eventGoods"
import { StorageUtil } from "../../../core/util/StorageUtil"
import { owned } from "../../shared/prices"
import { isOpen } from "../common/gate"
import { countActivityRed } from "../framework/activityReds"
import { hasFreePack } from "../framework/freePacks"
import { ActivitySevenEventDefine, firstWeek, trialWeek, type Week } from "./SevenDefine"

declare global {
  interface Singletons {
    ActivitySevenDataCache: ActivitySevenDataCache
  }
}

const GUIDE_KEY = "sevenShotGuide"

/** The received state of the first week and of the seven-day trial. */
export class ActivitySevenDataCache {
  /** The unlocked chapters of the slingshot. */
  sevenChapterIdList: readonly number[] = []
  /** The ids of the weeks whose final reward is claimed. */
  readonly #claimed = new Set<number>()

  constructor() {
    netManager.addEventListener("act.act_seven_trial_info_s2c", ({ type, is_claim }) =>
      this.#setClaimed(type, is_claim > 0),
    )
    netManager.addEventListener("act.act_seven_trial_claim_s2c", ({ type }) => this.#setClaimed(type, true))
    netManager.addEventListener("act.act_seven_trial_angry_bird_info_s2c", ({ chapter_id }) => {
      this.sevenChapterIdList = chapter_id
      normalEvent.emit(ActivitySevenEventDefine.OnSevenChapterBack)
    })
    netManager.addEventListener("act.act_seven_trial_angry_bird_result_s2c", ({ result, chapter_id, step }) =>
      normalEvent.emit(ActivitySevenEventDefine.OnSevenChapterResult, result, chapter_id, step),
    )
    countActivityRed(ActivityType.Seven, () => Number(this.canGetReward(firstWeek)))
    countActivityRed(ActivityType.Seven2, () => Number(this.canGetReward(trialWeek)) + this.getBossRed())
  }

  /** Claims the final reward of a week. */
  send_24_86({ id }: Week): void {
    netManager.send("act.act_seven_trial_claim_c2s", { type: id })
  }

  /** Whether all seven days are listed, their group tasks are claimed, and the final reward isn't. */
  canGetLastReward({ id, days }: Week): boolean {
    const isDone = (type: ActivityType) => {
      const activity = ISN("ActivityDataCache").GetActivityInfo(type)
      if (!activity?.state) return false
      return [...activity.group_task_list.values()].every(({ state }) => state === ActivityTaskState.HadGet)
    }
    return !this.#claimed.has(id) && days.every(isDone)
  }

  /** Whether a free pack or the final reward can be claimed. */
  canGetReward(week: Week): boolean {
    return week.days.some(hasFreePack) || this.canGetLastReward(week)
  }

  getBossRed(): number {
    return isOpen(ActivityType.SevenBoss) && owned(BOSS_TICKET) > 0 ? 1 : 0
  }

  checkChapterUnlock(chapter: number): boolean {
    return this.sevenChapterIdList.includes(chapter)
  }

  /** Whether the guide to the slingshot has been shown on this device. */
  checkHasOpenGuide(): boolean {
    return StorageUtil.isOn(GUIDE_KEY)
  }

  setOpenGuide(): void {
    StorageUtil.set(GUIDE_KEY, 1)
  }

  /** `week` is the `type` of the messages: 1 is the first week, and any other value is the trial. */
  #setClaimed(week: number, isClaimed: boolean): void {
    const { id } = week === firstWeek.id ? firstWeek : trialWeek
    if (isClaimed) this.#claimed.add(id)
    else this.#claimed.delete(id)
    normalEvent.emit(ActivitySevenEventDefine.OnActivitySevenInfoUpdate)
  }
}
