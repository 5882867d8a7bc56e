import { FixMath } from "../../base/FixMath"
import { V2 } from "../../base/V2"
import { type MapRow, need } from "../rows"
import type { PlayerData } from "../runner/BattleData"
import type { BattleMain } from "../runner/BattleMain"
import type { Unit } from "../unit/Unit"
import type { UnitData } from "../unit/UnitData"
import { UnitGroupCtr } from "../unit/UnitGroupCtr"

/** No fight that is decided headless lasts longer: ten minutes. */
export const MAX_FRAMES = 18000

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
  protected get defaultTime(): number {
    return 0
  }

  /** Takes the row's rules. Where the mode keeps its clock from part to part, only `force` starts it anew. */
  setChapter(chapterId: number, force = false): void {
    const { tables, data } = this.battleMain
    const config = this.getConfig(chapterId)
    if (!config) throw new Error(`No chapter ${chapterId} for the fight mode ${data.chapterType}`)
    this.config = config
    this.mapConfig = need(tables.Map.getDataByKey(config.map), "Map", config.map)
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
    this.battleMain.onDecided(result, timeout)
  }

  destroy(): void {}

  /** Puts a player with the pets on the field: team 0 faces right from the base at `x`, team 1 left. */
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

  /** Lets a side that was just placed leave its formation to get at enemies who strike from afar. */
  letAdvance({ units }: UnitGroupCtr): void {
    for (const { movectr } of units) if (movectr.limitRangle) movectr.limitRangle[1] = Number.POSITIVE_INFINITY
  }

  /** Puts one of many players, made by `newPlayer`, where the mode has a place for it. */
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

  /** Puts the boss of a fight of its own where the map has its place. No blow drives it out of the picture. */
  protected placeBoss(boss: Unit): void {
    boss.position = this.mapPoint(1)
    boss.direction = -1
    boss.movectr.limitRangle = [this.battleMain.mapCamera.offsetX, boss.position.x]
  }

  /** A point of the map as seen on the part where the fight stands. */
  protected mapPoint(id: number): V2 {
    const point = this.mapConfig.points.find(([pointId]) => pointId === id)
    if (!point) throw new Error(`Map ${this.mapConfig.id} has no point ${id}`)
    return new V2(this.battleMain.mapCamera.offsetX + point[1], point[2])
  }

  /** Advances the clock. True when it has run out. */
  protected tick(dt: number): boolean {
    if (this.maxChapterTime <= 0) return false
    this.chapterTime = Math.max(FixMath.round(this.chapterTime - dt), 0)
    return this.chapterTime === 0
  }

  /** As seen from the base of the side. */
  #placeOf({ pos }: PlayerData): readonly [x: number, y: number] {
    const { tables, data } = this.battleMain
    const { player_points } = need(tables.Chapter_type.getDataByKey(data.chapterType), "Chapter_type", data.chapterType)
    const [x, y] = player_points[pos - 1] ?? [0, 0]
    return [-x, y]
  }
}
