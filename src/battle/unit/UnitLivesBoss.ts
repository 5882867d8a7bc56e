import { FixMath } from "../../base/FixMath"
import { AttribDefine } from "../../config/contract/attributes"
import { EventDefine } from "../enums"
import type { UnitRow } from "../rows"
import { Unit } from "./Unit"

const { roundInt } = FixMath

/**
 * A boss with several lives, each with its own attributes. Damage beyond the hp of one life applies to the next, so the
 * boss only dies when its last life ends.
 */
export abstract class UnitLivesBoss extends Unit {
  /** Rows of all lives, beginning with the boss's own. Set by the fight mode. */
  units: UnitRow[] = []
  /** Number of lives lost. */
  hpNum = 0
  /** All damage taken. */
  hurtNum = 0

  /** Highest number of lives that the boss can lose in one frame. It dies if damage is left after that. */
  protected readonly maxLivesAtOnce: number = 201

  /** Returns the row of the next life, or undefined after the last. */
  protected abstract nextLife(): UnitRow | undefined

  override setHpBar(): void {}

  override onHpAction(net: number, change: number): void {
    const { data, battleMain, hpNum } = this
    if (net > 0) this.hurtNum += net
    // `change` is negative: minus the hp that the life had left.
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
