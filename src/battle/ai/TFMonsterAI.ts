import { FixMath } from "../../base/FixMath"
import { V2 } from "../../base/V2"
import { EventDefine } from "../enums"
import { TargetUnit } from "../skill/TargetUnit"
import type { Unit } from "../unit/Unit"
import { IAIHandle } from "./IAIHandle"

const defenceLine = new V2()

/** AI of monsters in lane defence: attacks units on its own lane, otherwise walks to the defence line. */
export class TFMonsterAI extends IAIHandle {
  override handleAction(): void {
    const { cast } = this
    const { battleMain, position } = cast
    defenceLine.set(battleMain.mapCamera.offsetX - 100, position.y)
    if (FixMath.distanceX(defenceLine, position) < 1) {
      cast.dead()
      battleMain.emit(EventDefine.TFMonsterTriggerDef, cast.config.type)
      return
    }
    if (this.startSkill()) return
    if (!this.selectTarget(this.getTarget())) cast.wantTarget = TargetUnit.toPos(defenceLine, TargetUnit.TP_AutoFind)
  }

  /** Casts at most one skill. Returns true if it did; the monster then keeps its target. */
  startSkill(): boolean {
    const skill = this.skills.find(s => this.isDelayOver(s) && this.canUse(s))
    if (skill) this.cast.addUnlimitSkill(skill)
    return skill !== undefined
  }

  override getTarget(): Unit | undefined {
    const { y } = this.cast.position
    return this.cast.hatredCtr.getHatredList().find(({ unit }) => !unit.isDead && unit.position.y === y)?.unit
  }
}
