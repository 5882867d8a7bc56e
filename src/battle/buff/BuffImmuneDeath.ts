import { FixMath } from "../../base/FixMath"
import { WHOLE } from "../../base/shares"
import { AttribDefine } from "../../config/contract/attributes"
import { HealthType } from "../enums"
import { Buff } from "./Buff"

const { round, roundInt } = FixMath

/** Protects the owner from death for a few seconds when its hit points are low, then heals it. Works `param4` times. */
export class BuffImmuneDeath extends Buff {
  #usesLeft = 0
  #timeLeft = 0
  #isActive = false

  protected override onBegin(): void {
    this.#usesLeft = this.config.param4
  }

  /** Runs after each hit with the remaining hit points, before the owner dies. */
  override checkTarget(currenHp: number): void {
    const { data } = this.owner
    if (!this.#isActive) {
      const { param2: threshold, param3: time } = this.config
      if (this.#usesLeft <= 0 || round(currenHp / data.getAttrib(AttribDefine.hp)) > round(threshold / WHOLE)) return
      this.#usesLeft--
      this.#timeLeft = time
      this.#isActive = true
    }
    // Set for each hit, because another buff of this kind may have cleared it.
    data.immuneDeath = true
  }

  protected override onUpdate(dt: number): void {
    const { data } = this.owner
    data.immuneDeath = this.#isActive
    if (!this.#isActive) return
    this.#timeLeft = Math.max(round(this.#timeLeft - dt), 0)
    if (this.#timeLeft > 0) return
    this.#isActive = false
    this.freeEffect()
    const share = round(this.config.param1 / WHOLE)
    if (share <= 0) return
    this.runner.healthTarget(this.owner, roundInt(data.getAttribByInt(AttribDefine.hp) * share), HealthType.Treat)
  }

  protected override onDestroy(): void {
    this.#isActive = false
    this.owner.data.immuneDeath = false
  }

  /** The visual effect is shown only during the protection. */
  protected override loadEffect(): void {
    if (this.#isActive) super.loadEffect()
  }
}
