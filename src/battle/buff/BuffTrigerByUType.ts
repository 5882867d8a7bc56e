import { UnityType } from "../enums"
import { Buff } from "./Buff"

/** Gives the owner one buff if it is a common monster, else another. */
export class BuffTrigerByUType extends Buff {
  protected override onBegin(): void {
    const { runner, owner, config, skillPar } = this
    const { param1, param2, param3, param4 } = config
    const isMonster = owner.config.type === UnityType.Monster
    runner.addBuff(owner, isMonster ? param3 : param1, isMonster ? param4 : param2, skillPar)
  }
}
