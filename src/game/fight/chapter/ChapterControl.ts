import type { Messages } from "../../../../build/generated/messages"
import { REPEATS } from "../../../battle/chapter/ChapterMain"
import { ChapterType } from "../../../battle/enums"
import { BOSS_PART } from "../../../config/contract/fights"
import { ItemIdDefine } from "../../../config/contract/goods"
import { type Control, controlMgr } from "../../../core/controlMgr"
import { BagEventDefine } from "../../hero/bag/BagDefine"
import { CommonEventDefine, flyEvents } from "../../shared/CommonDefine"
import { directFights } from "../../shared/fights/fightRows"

declare global {
  interface Singletons {
    ChapterControl: ChapterControl
  }
}

type Point = Readonly<{ x: number; y: number }>

/** Requests the fights of the main chapter and reports their results. */
export class ChapterControl implements Control {
  /** Positions of killed monsters whose loot hasn't been received yet, oldest first. */
  readonly #lootPositions: Point[] = []
  /** The position of the last killed monster. */
  #lastKill: Point = { x: 0, y: 0 }
  /** The part that is repeated because the tables don't know the current one. 0: none. */
  standIn = 0
  #hasOfferedVersion = false

  constructor() {
    controlMgr.addControl(this)
    netManager.addEventListener("main_chapter.main_chapter_info_s2c", this.#onInfo, this)
    netManager.addEventListener("main_chapter.main_chapter_enter_s2c", this.#onEnter, this)
    netManager.addEventListener("main_chapter.main_chapter_result_s2c", this.#onResult, this)
    netManager.addEventListener("main_chapter.main_chapter_kill_reward_s2c", this.#onLoot, this)
  }

  onLogin(): void {
    this.#lootPositions.length = 0
    netManager.send("main_chapter.main_chapter_info_c2s", {})
    this.reqEnterChapter(0, true)
  }

  onReconnect(): void {
    const { droppedType } = chapterDataCache
    if (droppedType) chapterDataCache.withdraw(droppedType)
    if (droppedType === ChapterType.Main) this.reqEnterChapter(0)
    // The loot of monsters killed before will not be sent again.
    this.#lootPositions.length = 0
    if (chapterDataCache.chapterType === ChapterType.Team20) ISN("GuildWarControl").reqGuildBossEnter()
  }

  /** Requests the fight of a part. 0: the current part. Does nothing while another fight is pending, unless forced. */
  reqEnterChapter(partId: number, force = false): void {
    const cache = chapterDataCache
    if (force) cache.release()
    else if (!partId && this.#hasOtherFight) return
    if (!cache.reserve(ChapterType.Main)) return
    netManager.send("main_chapter.main_chapter_enter_c2s", { part_id: partId })
  }

  /**
   * Whether a fight has arrived that takes precedence over the main chapter: a map that closes because of it requests
   * the main chapter, too. A fight of the map itself ends with the map.
   */
  get #hasOtherFight(): boolean {
    const { battleData, chapterType } = chapterDataCache
    return !!battleData && chapterType !== ChapterType.Main && !directFights[chapterType]?.isOnWarMap
  }

  reqResult(partId: number, result: number): void {
    // The server would refuse it, because the player has already won this part.
    if (partId === this.standIn) return
    netManager.send("main_chapter.main_chapter_result_c2s", { part_id: partId, result })
  }

  /** Reports a killed monster. `place`: its position on the stage, where its loot appears. */
  reqKillReward(partId: number, unitId: number, place: Point): void {
    this.#lootPositions.push(place)
    this.#lastKill = place
    netManager.send("main_chapter.main_chapter_kill_reward_c2s", { part_id: partId, unit_id: unitId })
  }

  #onInfo({ part_id }: Messages["main_chapter.main_chapter_info_s2c"]): void {
    chapterDataCache.curChapterId = part_id
  }

  #onEnter({ code, part_id, mode }: Messages["main_chapter.main_chapter_enter_s2c"]): void {
    const cache = chapterDataCache
    if (!cache.release(ChapterType.Main) || code) return
    this.standIn = this.#standInFor(part_id)
    const part = this.standIn || part_id
    cache.curChapterId = part
    cache.fill(cache.createBattleData(ChapterType.Main, part, this.standIn ? REPEATS : mode))
    if (!this.standIn || this.#hasOfferedVersion) return
    this.#hasOfferedVersion = true
    ISN("CommonControl").offerNewVersion()
  }

  /** Returns the last part before a boss if the tables don't know a part yet, and else 0. */
  #standInFor(partId: number): number {
    const { Chapter } = ISN("ConfigMgr").tables
    if (Chapter.getDataByKey(partId)) return 0
    const isBeforeBoss = (next: number) => Chapter.getDataByKey(next)?.part_type === BOSS_PART
    return Chapter.rows.findLast(({ next_part }) => isBeforeBoss(next_part))?.id ?? 0
  }

  /** Shows treasure boxes flying to their counter, which is updated when they arrive. */
  #onLoot({ reward_list }: Messages["main_chapter.main_chapter_kill_reward_s2c"]): void {
    const place = this.#lootPositions.shift()
    if (!reward_list.some(({ gtid }) => gtid === ItemIdDefine.TreasureBox)) return
    if (place && uiMgr.checkOnlyOpenView()) normalEvent.emit(CommonEventDefine.FLY_LAMP, place)
    else normalEvent.emit(BagEventDefine.GOODS_BOX_UPDATE)
  }

  /** Shows a boss's loot flying to its counters on the main screen. */
  #onResult({ code, part_id, reward_list }: Messages["main_chapter.main_chapter_result_s2c"]): void {
    if (!code) chapterDataCache.curChapterId = part_id
    if (!reward_list.length) return
    if (!uiMgr.isMainScreenFree()) normalEvent.emit(BagEventDefine.GOODS_BOX_UPDATE)
    else for (const { gtid } of reward_list) if (flyEvents[gtid]) normalEvent.emit(flyEvents[gtid], this.#lastKill)
  }
}
