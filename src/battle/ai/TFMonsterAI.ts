import { FixMath } from "../../base/FixMath"
import { V2 } from "../../base/V2"
import { EventDefine } from "../enums"
import { TargetUnit } from "../skill/TargetUnit"
import type { Unit } from "../unit/Unit"
import { IAIHandle } from "./IAIHandle"

const line = new V2()

/** A monster of the lane defence: fights who stands on its lane and else makes for the defence line. */
export class TFMonsterAI extends IAIHandle {
  override handleAction(): void {
    const { cast } = this
    const { battleMain, position } = cast
    line.set(battleMain.mapCamera.offsetX - 100, position.y)
    if (FixMath.distanceX(line, position) < 1) {
      cast.dead()
      battleMain.emit(EventDefine.TFMonsterTriggerDef, cast.config.type)
      return
    }
    if (this.startSkill()) return
    if (!this.selectTarget(this.getTarget())) cast.wantTarget = TargetUnit.toPos(line, TargetUnit.TP_AutoFind)
  }

  /** One skill at a time; the monster then keeps its target. */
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
