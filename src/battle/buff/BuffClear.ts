import { BuffGroupType } from "../enums"
import { Buff } from "./Buff"

/** Ends the owner's buffs of certain groups. */
export class BuffClear extends Buff {
  protected override onBegin(): void {
    for (const group of this.groups) this.owner.buffCtr.removeBuff(group)
  }

  protected get groups(): readonly number[] {
    return this.config.param5 as readonly number[]
  }
}

/** Ends the owner's shields. */
export class BuffBreakShield extends BuffClear {
  protected override get groups(): readonly number[] {
    return [BuffGroupType.SHIELD]
  }
}
