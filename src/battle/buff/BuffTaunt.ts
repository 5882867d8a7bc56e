import { FixMath } from "../../base/FixMath"
import { Buff } from "./Buff"

const { roundInt } = FixMath

/** Draws the enemies to the carrier. */
export class BuffTaunt extends Buff {
  protected override onBegin(): void {
    this.owner.tauntValue = roundInt(this.owner.tauntValue + this.config.param1)
  }

  protected override onDestroy(): void {
    this.owner.tauntValue = roundInt(this.owner.tauntValue - this.config.param1)
  }
}
