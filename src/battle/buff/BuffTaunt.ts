/*
 * Adds `param1` to the owner's taunt value at the start and takes the same amount away at the end,
 * so overlapping taunts add up.
 */
import { FixMath } from "../../base/FixMath"
import { Buff } from "./Buff"

const { roundInt } = FixMath

/** Makes enemies prefer the owner as a target. */
export class BuffTaunt extends Buff {
  protected override onBegin(): void {
    this.owner.tauntValue = roundInt(this.owner.tauntValue + this.config.param1)
  }

  protected override onDestroy(): void {
    this.owner.tauntValue = roundInt(this.owner.tauntValue - this.config.param1)
  }
}
