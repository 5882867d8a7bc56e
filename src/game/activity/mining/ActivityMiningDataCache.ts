import type { Messages, MiningChapter } from "../../../../build/generated/messages"
import { ActivityType } from "../../../config/contract/activities"
import { MINING_PASS } from "../../../config/contract/tracks"
import { StorageUtil } from "../../../core/util/StorageUtil"
import { countRed } from "../../../ui/red/countRed"
import { countActivityRed } from "../framework/activityReds"
import { ActivityMiningEventDefine, PASS_RED } from "./ActivityMiningDefine"

declare global {
  interface Singletons {
    ActivityMiningDataCache: ActivityMiningDataCache
  }
}

const GUIDE_KEY = "openMiningGuideRecord"
const CLAIMABLE = 1
/** The last entry of the pass whose rewards count for the red dot. The first entry has no rewards. */
const LAST_COUNTED = 24

/** The player's progress in each level of the mining event. */
export class ActivityMiningDataCache {
  /** By level id. */
  readonly chapterDataList = new Map<number, MiningChapter>()
  /** The `group` of the running event's rows in `Mining_level`. 0 until the first reply. */
  mainGroupId = 0
  /** The level that is selected in the hub. */
  selectedLevel = 1
  /** The last unlocked level when the hub last showed its levels; 0 before that. */
  newestLevel = 0

  /** The name of the list field differs between servers, so all fields are read. */
  UpdateMiningInfo(reply: Messages["act.act_mining_info_s2c"]): void {
    const chapters = Object.values(reply).flat()
    for (const chapter of chapters) this.UpdateSingleInfo(chapter)
    const [first] = chapters
    if (first) this.mainGroupId = configMining_level.getDataByKey(first.id)?.group ?? 0
    normalEvent.emit(ActivityMiningEventDefine.OnMiningInfoUpdate)
  }

  UpdateSingleInfo(chapter: MiningChapter): void {
    this.chapterDataList.set(chapter.id, chapter)
  }

  UpdateResult(message: Messages["act.act_mining_result_s2c"]): void {
    this.#update(message, ActivityMiningEventDefine.OnMiningRoundUpdate)
  }

  UpdateInherit(message: Messages["act.act_mining_inherit_s2c"]): void {
    this.#update(message, ActivityMiningEventDefine.OnMiningInheritUpdate)
  }

  UpdateSettle(message: Messages["act.act_mining_settle_s2c"]): void {
    this.#update(message, ActivityMiningEventDefine.OnMiningSettleUpdate)
  }

  getChapterData(): ReadonlyMap<number, MiningChapter> {
    return this.chapterDataList
  }

  /** Whether the guide has opened by itself, which it does once on each device. */
  checkHasOpenGuide(): boolean {
    return StorageUtil.isOn(GUIDE_KEY)
  }

  setOpenGuide(): void {
    StorageUtil.set(GUIDE_KEY, 1)
  }

  #update(
    { chapter }: { chapter: MiningChapter },
    event: (typeof ActivityMiningEventDefine)[keyof typeof ActivityMiningEventDefine],
  ): void {
    this.UpdateSingleInfo(chapter)
    normalEvent.emit(event)
  }

  /** 1 if the highest level with a claimable reward has one on the free track, 2 if only on the paid track, else 0. */
  getPassRed(): number {
    const pass = ISN("BattlePassDataCache").getPassInfo(MINING_PASS)
    if (!pass) return 0
    let red = 0
    for (let i = 1; i <= LAST_COUNTED; i++) {
      if (pass.if_buy && pass.high_reward[i]?.status === CLAIMABLE) red = 2
      if (pass.free_reward[i]?.status === CLAIMABLE) red = 1
    }
    return red
  }
}

const countPass = () => ISN("ActivityMiningDataCache").getPassRed()
countRed(PASS_RED, countPass)
countActivityRed(ActivityType.Mining, countPass)
