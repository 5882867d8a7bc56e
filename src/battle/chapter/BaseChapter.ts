import { FixMath } from "../../base/FixMath"
import type { MapRow } from "../rows"
import type { BattleMain } from "../runner/BattleMain"

/** What the rules of every mode read of a row of its chapter table. */
export interface ChapterRow {
  readonly id: number
  readonly map: number
  /** The part of the map, from 1; absent is the first. */
  readonly part?: number
  /** Seconds, 0 without a limit. */
  readonly time: number
}

/**
 * The rules of a fight: who takes part, when it ends and who has won. A headless fight reports to its runner; the flow
 * of a drawn one replaces `toResult` and adds waits, panels and messages, but never a draw of chance or a logic timer.
 */
export abstract class BaseChapter<Row extends ChapterRow = ChapterRow> {
  config!: Row
  mapConfig!: MapRow
  /** Seconds left, of `maxChapterTime`. */
  chapterTime = 0
  maxChapterTime = 0

  constructor(readonly battleMain: BattleMain) {}

  protected abstract getConfig(chapterId: number): Row | undefined

  /** Seconds that a fight lasts whose row gives no limit. */
  protected readonly defaultTime: number = 0

  /** Takes the row's rules. Where the mode keeps its clock from part to part, only `force` starts it anew. */
  setChapter(chapterId: number, force = false): void {
    const { tables, data } = this.battleMain
    const config = this.getConfig(chapterId)
    if (!config) throw new Error(`No chapter ${chapterId} for the fight mode ${data.chapterType}`)
    const mapConfig = tables.Map.getDataByKey(config.map)
    if (!mapConfig) throw new Error(`Map has no row ${config.map}`)
    this.config = config
    this.mapConfig = mapConfig
    const keepsClock = tables.Chapter_type.getDataByKey(data.chapterType)?.time_type === 1
    if (!force && keepsClock && this.chapterTime > 0) return
    this.maxChapterTime = config.time || this.defaultTime
    this.chapterTime = this.maxChapterTime
  }

  init(): void {}

  /** Creates the sides; `offsetX` is the left edge of the part of the map. */
  abstract loadData(offsetX: number): void

  start(): void {}

  /** Once a logic frame. Results are decided here and nowhere else; return at once when one is. */
  abstract onUpdate(dt: number): void

  toResult(result: number, timeout = false): void {
    this.battleMain.toResult(result, timeout)
  }

  destroy(): void {}

  /** Advances the clock. True when it has run out. */
  protected tick(dt: number): boolean {
    if (this.maxChapterTime <= 0) return false
    this.chapterTime = Math.max(FixMath.round(this.chapterTime - dt), 0)
    return this.chapterTime === 0
  }
}
