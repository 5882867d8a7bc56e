import { FixMath } from "../../base/FixMath"
import { WHOLE } from "../../base/shares"
import { AttribDefine } from "../../config/contract/attributes"
import type { Pairs } from "../../config/pairs"
import { ChapterType, EventDefine } from "../enums"
import type { Unit } from "../unit/Unit"
import type { UnitGroupCtr } from "../unit/UnitGroupCtr"
import { BaseChapter, type ChapterRow } from "./BaseChapter"
import { chaptersOf } from "./chapterTables"

const { round, roundInt } = FixMath

/** [unit, point of the map] */
export type Spawn = readonly number[]

export interface WaveRow extends ChapterRow {
  /** Tables may have fewer than five lists. */
  readonly monster_refresh1: readonly Spawn[]
  readonly monster_refresh2?: readonly Spawn[]
  readonly monster_refresh3?: readonly Spawn[]
  readonly monster_refresh4?: readonly Spawn[]
  readonly monster_refresh5?: readonly Spawn[]
  /** Seconds between two spawns, for each wave. */
  readonly interval?: readonly number[]
  readonly interval_in_wave?: readonly number[]
  /** Seconds after which the next wave starts, even if monsters are left. */
  readonly interval_between_wave?: readonly number[]
  readonly next_part?: number
  readonly level?: number
  /** [server day, [attribute, change in 1/10000] …] */
  readonly difficulty_adjust?: readonly (readonly [number, Pairs])[]
}

const SPAWN_LISTS = [
  "monster_refresh1",
  "monster_refresh2",
  "monster_refresh3",
  "monster_refresh4",
  "monster_refresh5",
] as const

/** Seconds in which the camera moves to the next part of the map. */
const PART_MOVE_TIME = 3

/** A player against waves of monsters, on one or several parts of the map. */
export class ChapterWaves<Row extends WaveRow = WaveRow> extends BaseChapter<Row> {
  private _wave = 0
  private _spawned = 0
  /** Seconds until the next spawn, then until the next wave. */
  private _wait = 0

  protected getConfig(chapterId: number): Row | undefined {
    const { tables, data } = this.battleMain
    return chaptersOf(tables, data.chapterType)?.getDataByKey(chapterId) as Row | undefined
  }

  loadData(offsetX: number): void {
    const { battleMain } = this
    const side = this.addSide(battleMain.data.playerList.get(1)!, 0, offsetX)
    battleMain.mainCtr = side
    battleMain.showMainCtr = side
  }

  override start(): void {
    this.#startWave(0)
  }

  onUpdate(dt: number): void {
    const { battleMain } = this
    if (this.isLost()) {
      this.toResult(1)
    } else if (battleMain.runningToPart) {
      if (!battleMain.playerCtrs.every(hasArrived)) return
      battleMain.runningToPart = false
      this.#startWave(0)
    } else if (this.tick(dt)) {
      this.toResult(1, true)
    } else {
      this.#advance(dt)
    }
  }

  protected isLost(): boolean {
    return this.battleMain.mainCtr!.player!.isDead
  }

  /** Returns the next row of the same fight, or undefined after the last one. */
  protected nextRow(): Row | undefined {
    const { next_part, level } = this.config
    const next = next_part ? this.getConfig(next_part) : undefined
    // The preview of an artifact continues across levels.
    return next?.level === level || this.battleMain.data.chapterType === ChapterType.ShenQi ? next : undefined
  }

  protected addMonster(unitId: number): Unit {
    return this.battleMain.unitMgr.addUnit(unitId, 1)
  }

  #advance(dt: number): void {
    this._wait = round(this._wait - dt)
    const spawns = this.#spawns(this._wave)!
    if (this._spawned < spawns.length) {
      if (this._wait > 0) return
      this.#spawn(spawns[this._spawned++]!)
      const isLast = this._spawned === spawns.length
      this._wait = (isLast ? this.config.interval_between_wave?.[0] : this.#interval) ?? 0
      return
    }
    const isClear = this.battleMain.unitMgr.entityList.every(unit => unit.teamId === 0 || unit.isDead)
    const next = this.#spawns(this._wave + 1)
    if (isClear && !next) this.#winPart()
    else if (next && (isClear || (this.config.interval_between_wave && this._wait <= 0)))
      this.#startWave(this._wave + 1)
  }

  get #interval(): number {
    return this.config.interval_in_wave?.[0] ?? this.config.interval?.[this._wave] ?? 0
  }

  /** Returns the spawns of a wave, from 0, or undefined after the last one. */
  #spawns(wave: number): readonly Spawn[] | undefined {
    const { config } = this
    const waves = config.interval_in_wave ? SPAWN_LISTS.length : (config.interval?.length ?? 1)
    const list = SPAWN_LISTS[wave]
    return list && wave < waves ? config[list] : undefined
  }

  #startWave(wave: number): void {
    this._wave = wave
    this._spawned = 0
    this._wait = 0
    const { battleMain } = this
    if (battleMain.data.chapterType === ChapterType.StrategyActivity) battleMain.emit(EventDefine.WaveUpdate, wave + 1)
  }

  #spawn([unitId, pointId]: Spawn): void {
    const unit = this.addMonster(unitId!)
    unit.position = this.mapPoint(pointId!)
    unit.direction = -1
    const { openServerDay } = this.battleMain.data
    const changes = this.config.difficulty_adjust?.find(([day]) => day === openServerDay)?.[1]
    for (const [id, change] of changes ?? []) {
      const attrib = unit.data.getAttribMeta(id!)
      attrib.baseValue = roundInt(attrib.baseValue * (1 + change! / WHOLE))
      if (id === AttribDefine.hp) unit.data.currenHp = unit.data.maxHp = unit.data.getAttribByInt(AttribDefine.hp)
    }
  }

  #winPart(): void {
    const next = this.nextRow()
    if (!next) {
      this.toResult(0)
      return
    }
    const { battleMain } = this
    const { mapCamera } = battleMain
    battleMain.onPartWon(this.config.id)
    battleMain.data.chapterId = next.id
    this.setChapter(next.id)
    battleMain.runningToPart = true
    mapCamera.nextPart((next.part || 1) - 1)
    mapCamera.startPartMove(PART_MOVE_TIME)
    for (const side of battleMain.playerCtrs) {
      side.positionSelected(mapCamera.offsetX)
      this.letAdvance(side)
    }
  }
}

/** Whether a side has reached the next part. A unit that finishes an attack first is idle but still has a target. */
function hasArrived(side: UnitGroupCtr): boolean {
  return side.isIdle() && side.units.every(unit => unit.isDead || !unit.wantTarget)
}
