import type { Messages, MiningChapter } from "../../../../build/generated/messages"
import { StorageUtil } from "../../../core/util/StorageUtil"
import { countRed } from "../../../ui/red/countRed"
import { ActivityMiningEventDefine, MINING_PASS, PASS_RED } from "./ActivityMiningDefine"

declare global {
  interface Singletons {
    ActivityMiningDataCache: ActivityMiningDataCache
  }
}

const GUIDE_KEY = "openMiningGuideRecord"
const CLAIMABLE = 1

/** How far the player is in each level of the mine. */
export class ActivityMiningDataCache {
  /** By level. */
  readonly chapterDataList = new Map<number, MiningChapter>()
  /** By round that was lost: where gift ore was collected. It stays away until the round is won or its level restarts. */
  readonly reportedGifts = new Map<number, ReadonlySet<number>>()
  /** The levels of the running event; 0 until the server has told. */
  mainGroupId = 0

  /** Servers call the list of levels as they like. */
  UpdateMiningInfo(answer: Messages["act.act_mining_info_s2c"]): void {
    const chapters = Object.values(answer).flat()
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
    this.#restart(message.chapter)
    this.#update(message, ActivityMiningEventDefine.OnMiningInheritUpdate)
  }

  UpdateSettle(message: Messages["act.act_mining_settle_s2c"]): void {
    this.#restart(message.chapter)
    this.#update(message, ActivityMiningEventDefine.OnMiningSettleUpdate)
  }

  getChapterData(): ReadonlyMap<number, MiningChapter> {
    return this.chapterDataList
  }

  /** Whether the guide has been shown, which happens once on each device. */
  checkHasOpenGuide(): boolean {
    return !!StorageUtil.get(GUIDE_KEY, false)
  }

  setOpenGuide(): void {
    StorageUtil.set(GUIDE_KEY, 1)
  }

  /** A level that restarts has all of its gift ore again. */
  #restart({ id }: MiningChapter): void {
    for (const round of configMining_level.getDataByKey(id)?.round ?? []) this.reportedGifts.delete(round)
  }

  #update(
    { chapter }: { chapter: MiningChapter },
    told: (typeof ActivityMiningEventDefine)[keyof typeof ActivityMiningEventDefine],
  ): void {
    this.UpdateSingleInfo(chapter)
    normalEvent.emit(told)
  }

  /** 1 when the highest level with something to claim has it on the free track, 2 when only on the paid one. */
  getPassRed(): number {
    const pass = ISN("BattlePassDataCache").getPassInfo(MINING_PASS)
    let red = 0
    for (const [i, { status }] of (pass?.free_reward ?? []).entries()) {
      if (!i) continue
      if (pass?.if_buy && pass.high_reward[i]?.status === CLAIMABLE) red = 2
      if (status === CLAIMABLE) red = 1
    }
    return red
  }
}

countRed(PASS_RED, () => ISN("ActivityMiningDataCache").getPassRed())
