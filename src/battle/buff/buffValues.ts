/** Calculations that several buffs share. */

import { FixMath } from "../../base/FixMath"
import { AttribDefine } from "../../config/contract/attributes"
import { plainHurt } from "../attr/HurtUtil"
import type { Buff } from "./Buff"

const { roundInt } = FixMath

/** Returns the amount that the buff's coefficient multiplies, 0 for an unknown `kind`. */
export function baseValue(buff: Buff, kind: number, attribute: number, fromOwner: boolean): number {
  const { cast, owner } = buff
  switch (kind) {
    case 0:
      return (fromOwner ? owner : cast).data.getAttrib(attribute)
    case 1:
      return plainHurt(cast, owner)
    case 2:
      return roundInt(cast.data.getAttrib(AttribDefine.hp) - owner.data.currenHp)
    case 3:
      return owner.data.currenHp
    default:
      return 0
  }
}

/**
 * Limits damage that is based on hit points to a range, given in `param5` as multiples of a normal hit. The damage is
 * first multiplied by `injuryReduce`, by which the unit later divides it. Without both limits the result is NaN, which
 * deals no damage.
 */
export function boundHurt(buff: Buff, damage: number): number {
  const { cast, owner, config } = buff
  const [low, high] = config.param5 as readonly number[]
  const hit = roundInt(plainHurt(cast, owner) * cast.data.getAttrib(AttribDefine.att_dam))
  const raised = roundInt(damage * cast.battleMain.injuryReduce)
  return Math.min(Math.max(raised, roundInt(hit * low!)), roundInt(hit * high!))
}
