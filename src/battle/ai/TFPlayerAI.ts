import { FixMath } from "../../base/FixMath"
import type { Unit } from "../unit/Unit"
import { PlayerAI } from "./PlayerAI"

/**
 * AI of players in lane defence: targets enemies on its own lane, then those well ahead on other lanes. Without an
 * enemy the player stops.
 */
export class TFPlayerAI extends PlayerAI {
  override handleAction(): void {
    const target = this.getTarget()
    if (!target) {
      this.cast.wantTarget = undefined
      this.cast.curTarget = undefined
    }
    this.startSkill()
    this.selectTarget(target)
  }

  override getTarget(): Unit | undefined {
    const { x, y } = this.cast.position
    const alive = this.cast.hatredCtr.getHatredList().filter(entry => !entry.unit.isDead)
    const ahead = FixMath.roundInt(x + 100)
    return (alive.find(e => e.unit.position.y === y) ?? alive.find(e => e.unit.position.x > ahead))?.unit
  }
}
