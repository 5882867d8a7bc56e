import { StorageUtil } from "../../../core/util/StorageUtil"
import { owned } from "../../shared/prices"
import { isOpen, requestWhenOpen } from "../common/gate"
import { ActivityTaskState, ActivityType } from "../framework/ActivityDefine"
import { countActivityRed } from "../framework/activityReds"
import { freePacks } from "../framework/freePacks"
import { ActivitySevenEventDefine, BOSS_TICKET, firstWeek, trialWeek, type Week } from "./SevenDefine"

declare global {
  interface Singletons {
    ActivitySevenDataCache: ActivitySevenDataCache
  }
}

const GUIDE_KEY = "sevenShotGuide"

/** What the server said of the seven-day trial, and of everybody's first seven days. */
export class ActivitySevenDataCache {
  /** Chapters of the slingshot that are open. */
  sevenChapterIdList: readonly number[] = []
  /** The weeks whose last prize is taken. */
  readonly #claimed = new Set<number>()

  constructor() {
    netManager.addEventListener("act.act_seven_trial_info_s2c", ({ type, is_claim }) =>
      this.#setClaimed(type, is_claim > 0),
    )
    // A new trial has a last prize of its own.
    requestWhenOpen(() => netManager.send("act.act_seven_trial_info_c2s", { type: trialWeek.id }), trialWeek.days[0]!)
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

  /** Asks for the prize of a finished week. */
  send_24_86({ id }: Week): void {
    netManager.send("act.act_seven_trial_claim_c2s", { type: id })
  }

  /** All seven days are listed, everything that they bring is taken, and the last prize waits. */
  canGetLastReward({ id, days }: Week): boolean {
    const isDone = (type: ActivityType) => {
      const activity = ISN("ActivityDataCache").GetActivityInfo(type)
      if (!activity?.state) return false
      return [...activity.group_task_list.values()].every(({ state }) => state === ActivityTaskState.HadGet)
    }
    return !this.#claimed.has(id) && days.every(isDone)
  }

  /** Besides tasks: something that costs nothing, or the last prize. */
  canGetReward(week: Week): boolean {
    return week.days.some(type => hasFreePack(type)) || this.canGetLastReward(week)
  }

  getBossRed(): number {
    return isOpen(ActivityType.SevenBoss) && owned(BOSS_TICKET) > 0 ? 1 : 0
  }

  checkChapterUnlock(chapter: number): boolean {
    return this.sevenChapterIdList.includes(chapter)
  }

  /** Whether the guide has been shown, which happens once on each device. */
  checkHasOpenGuide(): boolean {
    return !!StorageUtil.get(GUIDE_KEY, false)
  }

  setOpenGuide(): void {
    StorageUtil.set(GUIDE_KEY, 1)
  }

  /** Servers name the first week 1, and the trial as they like. */
  #setClaimed(type: number, isClaimed: boolean): void {
    const { id } = type === firstWeek.id ? firstWeek : trialWeek
    if (isClaimed) this.#claimed.add(id)
    else this.#claimed.delete(id)
    normalEvent.emit(ActivitySevenEventDefine.OnActivitySevenInfoUpdate)
  }
}

/** Whether a listed day has a pack for nothing that nobody has taken. */
export function hasFreePack(type: ActivityType): boolean {
  return !!ISN("ActivityDataCache").GetActivityInfo(type)?.state && freePacks(type) > 0
}
