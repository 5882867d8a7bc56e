/*
 * Pits one player against a boss whose lost lives move the fight through a list of stage rows.
 * loadData creates the player's side, then the boss with the unit rows of all its stages. Each
 * frame first switches to the stage that fits the boss's life count, then checks the player's
 * death and the clock. Subclasses can replace the players, the boss and both results through the
 * protected members.
 */
import { ChapterType } from "../enums"
import { need, type UnitRow } from "../rows"
import type { UnitGroupCtr } from "../unit/UnitGroupCtr"
import type { UnitLivesBoss } from "../unit/UnitLivesBoss"
import { BaseChapter, type ChapterRow } from "./BaseChapter"

/** A stage of a boss. The fight changes to the n-th stage when the boss has lost n lives. */
export interface BossRow extends ChapterRow {
  /** The same for all stages of a boss. */
  readonly index: number
  readonly bossId?: number
  readonly bossID?: number
}

interface BossTable {
  getDataByKey(id: number): BossRow | undefined
  getDataByList(key: "index", index: number): readonly BossRow[] | undefined
}

/** One player against a boss with several lives, within a time limit. */
export class ChapterSolo extends BaseChapter<BossRow> {
  boss!: UnitLivesBoss
  protected side!: UnitGroupCtr
  private _stages: readonly BossRow[] = []

  protected get table(): BossTable {
    const { tables, data } = this.battleMain
    return data.chapterType === ChapterType.Seven ? tables.Seven_trial_chapter : tables.League_solo_chapter
  }

  protected getConfig(chapterId: number): BossRow | undefined {
    return this.table.getDataByKey(chapterId)
  }

  loadData(offsetX: number): void {
    const { battleMain } = this
    this.side = this.addPlayers(offsetX)
    battleMain.mainCtr = this.side
    battleMain.showMainCtr = this.side
    this._stages = this.table.getDataByList("index", this.config.index) ?? []
    const { Unit } = battleMain.tables
    const rows = this._stages.map(({ bossId, bossID }) => {
      // The tables spell this column in two ways; the one that is present is used.
      const id = bossId ?? bossID
      return need(Unit.getDataByKey(id!), "Unit", id)
    })
    this.boss = this.addBoss(rows[0]!)
    this.boss.units = rows
    this.placeBoss(this.boss)
  }

  onUpdate(dt: number): void {
    // With three stages, 0 lost lives give index -1 and so no change, 1 gives the first row, and 5
    // is capped to the third.
    const stage = this._stages[Math.min(this.boss.hpNum, this._stages.length) - 1]
    if (stage && stage.id !== this.config.id) {
      this.battleMain.data.chapterId = stage.id
      // Without `force`, a mode with one clock for all parts keeps its remaining time; other modes
      // restart it from the new row.
      this.setChapter(stage.id)
    }
    if (this.side.player!.isDead) this.toResult(this.resultOfDeath)
    else if (this.tick(dt)) this.toResult(this.resultOfTime, true)
  }

  override toResult(result: number, timeout = false): void {
    const { curRecord } = this.battleMain
    // Filled in before the result is passed on, so that the record is complete by then.
    if (curRecord) {
      curRecord.hp_index = this.boss.hpNum
      curRecord.total_damage = this.boss.hurtNum
    }
    super.toResult(result, timeout)
  }

  protected addPlayers(offsetX: number): UnitGroupCtr {
    return this.addSide(this.battleMain.data.playerList.get(1)!, 0, offsetX)
  }

  protected addBoss(row: UnitRow): UnitLivesBoss {
    return this.battleMain.unitMgr.addSoloBoss(row.id, 1)
  }

  protected get resultOfDeath(): number {
    return 1
  }

  /** The player has won if the boss has lost at least one life. */
  protected get resultOfTime(): number {
    return this.boss.hpNum > 0 ? 0 : 1
  }
}
