import { FixMath } from "../../base/FixMath"
import { AttribDefine } from "../attr/AttribDefine"
import { EventDefine } from "../enums"
import type { UnitRow } from "../rows"
import { Unit } from "./Unit"

const { roundInt } = FixMath

/**
 * A boss with several lives, each with attributes of its own. What is left of a blow after it emptied one life hits
 * the next, so that the boss dies only when no life can take the rest.
 */
export abstract class UnitLivesBoss extends Unit {
  /** A row a life, the boss's own first. The fight's mode sets them. */
  units: UnitRow[] = []
  /** Lives lost. */
  hpNum = 0
  /** All damage taken. */
  hurtNum = 0

  /** Lives that the damage of a single frame can take. */
  protected readonly maxLivesAtOnce: number = 201

  /** The row of the life that begins, or nothing when the last is gone. */
  protected abstract nextLife(): UnitRow | undefined

  override setHpBar(): void {}

  override onHpAction(net: number, change: number): void {
    const { data, battleMain, hpNum } = this
    if (net > 0) this.hurtNum += net
    // `change` is what the emptied life still held.
    let rest = roundInt(net + change)
    for (let i = 0; i < this.maxLivesAtOnce && net > 0 && data.currenHp === 0; i++) {
      this.hpNum++
      const row = this.nextLife()
      if (!row) break
      data.takeAttribs(row)
      data.currenHp = data.getAttribByInt(AttribDefine.hp)
      const taken = Math.min(data.currenHp, rest)
      data.currenHp = roundInt(data.currenHp - taken)
      rest = roundInt(rest - taken)
    }
    if (change !== 0) battleMain.emit(EventDefine.BossHpChange, this, 0)
    if (this.hpNum !== hpNum) battleMain.emit(EventDefine.UnitHpNumChange, this.hpNum)
  }
}
