import { V2 } from "../../base/V2"
import { EventDefine } from "../enums"
import type { Unit } from "../unit/Unit"
import { UnitGroupCtr } from "../unit/UnitGroupCtr"
import { BaseChapter, type ChapterRow } from "./BaseChapter"
import { LANES } from "./lanes"

interface TowerRow extends ChapterRow {
  /** The defenders by lane. */
  readonly bossList: readonly number[]
}

/** Distances of both sides from the left edge of the field. */
const ATTACKERS_X = 60
const DEFENDERS_X = 620
/** Aggro that is higher than any that attacks can cause. */
const MAX_HATRED = 1_000_000_000

/** The player sends monsters against three defenders, one in each lane. */
export class ChapterTowerDef extends BaseChapter<TowerRow> {
  private _defenders: Unit[] = []
  private _left = 0

  protected getConfig(chapterId: number): TowerRow | undefined {
    return this.battleMain.tables.Reversion_war_chapter.getDataByKey(chapterId)
  }

  /** Number of living defenders. */
  get left(): number {
    return this._left
  }

  loadData(): void {
    const { battleMain } = this
    const side = new UnitGroupCtr()
    battleMain.playerCtrs.push(side)
    battleMain.mainCtr = side
    battleMain.showMainCtr = side
    this._defenders = this.config.bossList.map((id, i) => this.#place(id, 1, i + 1, DEFENDERS_X))
    this._left = this._defenders.length
  }

  /** Adds a monster of the player to a lane, from 1. It attacks the lane's defender. */
  addAttacker(unitId: number, lane: number): Unit {
    const attacker = this.#place(unitId, 0, lane, ATTACKERS_X)
    const defender = this._defenders[lane - 1]
    if (defender && !defender.isDead) {
      attacker.hatredCtr.addHatred(defender, MAX_HATRED)
      defender.hatredCtr.addHatred(attacker, MAX_HATRED)
    }
    return attacker
  }

  onUpdate(dt: number): void {
    const left = this._defenders.filter(unit => !unit.isDead).length
    if (left !== this._left) {
      this._left = left
      this.battleMain.emit(EventDefine.TFDefChange, left)
    }
    if (left === 0) this.toResult(0)
    else if (this.tick(dt)) this.toResult(left < this._defenders.length ? 0 : 1, true)
  }

  #place(unitId: number, team: number, lane: number, x: number): Unit {
    const { unitMgr, mapCamera } = this.battleMain
    const unit = unitMgr.addUnit(unitId, team)
    unit.position = new V2(mapCamera.offsetX + x, LANES[lane - 1])
    unit.direction = team === 0 ? 1 : -1
    return unit
  }
}
