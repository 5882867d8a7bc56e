import { FixMath } from "../../base/FixMath"
import { GlobalDefine } from "../../base/GlobalDefine"
import { V2 } from "../../base/V2"
import { type MapRow, need } from "../rows"
import type { PlayerData } from "../runner/BattleData"
import type { BattleMain } from "../runner/BattleMain"
import type { Unit } from "../unit/Unit"
import type { UnitData } from "../unit/UnitData"
import { UnitGroupCtr } from "../unit/UnitGroupCtr"

/** Maximum length of a headless fight in logic frames: ten minutes. */
export const MAX_FRAMES = 18000

/** The columns of a chapter table that all modes read. */
export interface ChapterRow {
  readonly id: number
  readonly map: number
  /** The part of the map, from 1. By default the first. */
  readonly part?: number
  /** Time limit in seconds. 0: none. */
  readonly time: number
}

/**
 * The rules of a fight: who takes part, when it ends and who has won. The result is passed to the runner. The rules are
 * the same with and without a screen, so that both calculate the same result.
 */
export abstract class BaseChapter<Row extends ChapterRow = ChapterRow> {
  config!: Row
  mapConfig!: MapRow
  /** Remaining seconds. */
  chapterTime = 0
  maxChapterTime = 0

  constructor(readonly battleMain: BattleMain) {}

  protected abstract getConfig(chapterId: number): Row | undefined

  /** Time limit in seconds if the row has none. Only applies in programs that verify fights. */
  protected get defaultTime(): number {
    return 0
  }

  /** Sets the chapter. In modes with one time limit for all parts, only `force` resets the time. */
  setChapter(chapterId: number, force = false): void {
    const { tables, data } = this.battleMain
    const config = this.getConfig(chapterId)
    if (!config) throw new Error(`No chapter ${chapterId} for the fight mode ${data.chapterType}`)
    this.config = config
    this.mapConfig = need(tables.Map.getDataByKey(config.map), "Map", config.map)
    const keepsClock = tables.Chapter_type.getDataByKey(data.chapterType)?.time_type === 1
    if (!force && keepsClock && this.chapterTime > 0) return
    this.maxChapterTime = config.time || (GlobalDefine.CLIENT_TYPE ? 0 : this.defaultTime)
    this.chapterTime = this.maxChapterTime
  }

  init(): void {}

  /** Creates the sides. `offsetX`: the left edge of the map's part. */
  abstract loadData(offsetX: number): void

  start(): void {}

  /** Runs once per logic frame. Only this method decides the result, and it must return right after that. */
  abstract onUpdate(dt: number): void

  toResult(result: number, timeout = false): void {
    this.battleMain.onDecided(result, timeout)
  }

  destroy(): void {}

  /** Adds a player with pets at the base position `x`. Team 0 faces right, team 1 left. */
  protected addSide(playerData: PlayerData, team: number, x: number): UnitGroupCtr {
    const side = new UnitGroupCtr()
    side.playerData = playerData
    side.type = team
    for (const data of playerData.units) side.units.push(this.battleMain.unitMgr.addPlayer(data, team))
    side.player = side.units[0]
    side.positionSelected(x, true)
    this.letAdvance(side)
    for (const unit of side.units) unit.direction = team === 0 ? 1 : -1
    this.battleMain.playerCtrs.push(side)
    return side
  }

  /** Lets a side leave its formation to reach ranged enemies. Call this after placing it. */
  letAdvance({ units }: UnitGroupCtr): void {
    for (const { movectr } of units) if (movectr.limitRangle) movectr.limitRangle[1] = Number.POSITIVE_INFINITY
  }

  /** Adds one of several players, created by `newPlayer`, at the player's position in this mode. */
  protected addMember(
    playerData: PlayerData,
    offsetX: number,
    newPlayer: (data: UnitData) => Unit,
    [x, y] = this.#placeOf(playerData),
  ): UnitGroupCtr {
    const { unitMgr, playerCtrs } = this.battleMain
    const [player, ...pets] = playerData.units
    const side = new UnitGroupCtr()
    side.playerData = playerData
    side.player = newPlayer(player!)
    side.units.push(side.player, ...pets.map(pet => unitMgr.addPlayer(pet)))
    side.offsetX = x
    side.offsetY = y
    side.positionSelected(offsetX, true)
    this.letAdvance(side)
    playerCtrs.push(side)
    return side
  }

  /** Places a boss at its point of the map, and keeps it within the visible area. */
  protected placeBoss(boss: Unit): void {
    boss.position = this.mapPoint(1)
    boss.direction = -1
    boss.movectr.limitRangle = [this.battleMain.mapCamera.offsetX, boss.position.x]
  }

  /** Returns a point of the map in the current part. */
  protected mapPoint(id: number): V2 {
    const point = this.mapConfig.points.find(([pointId]) => pointId === id)
    if (!point) throw new Error(`Map ${this.mapConfig.id} has no point ${id}`)
    return new V2(this.battleMain.mapCamera.offsetX + point[1], point[2])
  }

  /** Reduces the remaining time. Returns true if it has run out. */
  protected tick(dt: number): boolean {
    if (this.maxChapterTime <= 0) return false
    this.chapterTime = Math.max(FixMath.round(this.chapterTime - dt), 0)
    return this.chapterTime === 0
  }

  /** Returns a player's position relative to the base of the side. */
  #placeOf({ pos }: PlayerData): readonly [x: number, y: number] {
    const { tables, data } = this.battleMain
    const { player_points } = need(tables.Chapter_type.getDataByKey(data.chapterType), "Chapter_type", data.chapterType)
    const [x, y] = player_points[pos - 1] ?? [0, 0]
    return [-x, y]
  }
}
