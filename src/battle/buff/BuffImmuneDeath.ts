import { FixMath } from "../../base/FixMath"
import { AttribDefine } from "../attr/AttribDefine"
import { HealthType } from "../enums"
import { Buff } from "./Buff"

const { round, roundInt } = FixMath

/** Protects the owner from death for a few seconds when its hit points are low, then heals it. Works `param4` times. */
export class BuffImmuneDeath extends Buff {
  #usesLeft = 0
  #timeLeft = 0
  #isActive = false
  /** Whether this buff has set `immuneDeath`. Until it is cleared, other buffs of this kind are not used up. */
  #hasSetFlag = false

  protected override onBegin(): void {
    this.#usesLeft = this.config.param4
  }

  /** Runs after each hit with the remaining hit points, before the owner dies. */
  override checkTarget(currenHp: number): void {
    const { data } = this.owner
    const { param2: threshold, param3: time } = this.config
    if (this.#usesLeft <= 0 || this.#isActive || (data.immuneDeath && !this.#hasSetFlag)) return
    if (round(currenHp / data.getAttrib(AttribDefine.hp)) > round(threshold / 10000)) return
    this.#usesLeft--
    this.#timeLeft = time
    this.#isActive = true
    this.#hasSetFlag = true
    data.immuneDeath = true
  }

  protected override onUpdate(dt: number): void {
    if (!this.#isActive) {
      this.#clearFlag()
      return
    }
    const { data } = this.owner
    this.#timeLeft = Math.max(round(this.#timeLeft - dt), 0)
    if (this.#timeLeft > 0) return
    this.#isActive = false
    this.freeEffect()
    const share = round(this.config.param1 / 10000)
    if (share <= 0) return
    this.runner.healthTarget(this.owner, roundInt(data.getAttribByInt(AttribDefine.hp) * share), HealthType.Treat)
  }

  protected override onDestroy(): void {
    this.#isActive = false
    this.#clearFlag()
  }

  #clearFlag(): void {
    if (this.#hasSetFlag) this.owner.data.immuneDeath = false
    this.#hasSetFlag = false
  }

  /** The visual effect is shown only during the protection. */
  protected override loadEffect(): void {
    if (this.#isActive) super.loadEffect()
  }
}
