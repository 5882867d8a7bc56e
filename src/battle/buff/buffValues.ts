/** Amounts that several kinds of buffs work out alike. */

import { FixMath } from "../../base/FixMath"
import { AttribDefine } from "../attr/AttribDefine"
import { plainHurt } from "../attr/HurtUtil"
import type { Buff } from "./Buff"

const { roundInt } = FixMath

/** What a buff's strength multiplies: 0 for a kind that doesn't exist. */
export function baseValue(buff: Buff, kind: number, attribute: number, ofCarrier: boolean): number {
  const { cast, owner } = buff
  switch (kind) {
    case 0:
      return (ofCarrier ? owner : cast).data.getAttrib(attribute)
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
 * Damage that comes from hit points, held between two multiples of a normal hit. It is raised by the factor by which the
 * unit will divide it. Without both bounds it is no number, and does nothing.
 */
export function boundHurt(buff: Buff, damage: number): number {
  const { cast, owner, config } = buff
  const [low, high] = config.param5 as readonly number[]
  const hit = roundInt(plainHurt(cast, owner) * cast.data.getAttrib(AttribDefine.att_dam))
  const raised = roundInt(damage * cast.battleMain.injuryReduce)
  return Math.min(Math.max(raised, roundInt(hit * low!)), roundInt(hit * high!))
}
