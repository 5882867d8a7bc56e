import { FixMath } from "../../base/FixMath"
import { AttribDefine } from "../attr/AttribDefine"
import { HealthType } from "../enums"
import { Buff } from "./Buff"

const { round, roundInt } = FixMath

/** When the carrier has few hit points left it can't die for a moment, and is then healed. That happens a few times. */
export class BuffImmuneDeath extends Buff {
  #windows = 0
  #time = 0
  #isOpen = false
  /** Until the update after a window. Meanwhile no other such buff is used up. */
  #isKeeping = false

  protected override onBegin(): void {
    this.#windows = this.config.param4
  }

  /** Asked with the hit points left after each hit, before the carrier dies of it. */
  override checkTarget(currenHp: number): void {
    const { data } = this.owner
    const { param2: threshold, param3: time } = this.config
    if (this.#windows <= 0 || this.#isOpen || (data.immuneDeath && !this.#isKeeping)) return
    if (round(currenHp / data.getAttrib(AttribDefine.hp)) > round(threshold / 10000)) return
    this.#windows--
    this.#time = time
    this.#isOpen = true
    this.#isKeeping = true
    data.immuneDeath = true
  }

  protected override onUpdate(dt: number): void {
    if (!this.#isOpen) {
      this.#letGo()
      return
    }
    const { data } = this.owner
    this.#time = Math.max(round(this.#time - dt), 0)
    if (this.#time > 0) return
    this.#isOpen = false
    this.freeEffect()
    const share = round(this.config.param1 / 10000)
    if (share <= 0) return
    this.runner.healthTarget(this.owner, roundInt(data.getAttribByInt(AttribDefine.hp) * share), HealthType.Treat)
  }

  protected override onDestroy(): void {
    this.#isOpen = false
    this.#letGo()
  }

  #letGo(): void {
    if (this.#isKeeping) this.owner.data.immuneDeath = false
    this.#isKeeping = false
  }

  /** Seen only while it keeps the carrier alive. */
  protected override loadEffect(): void {
    if (this.#isOpen) super.loadEffect()
  }
}
