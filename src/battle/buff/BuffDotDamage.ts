import { FixMath } from "../../base/FixMath"
import { HealthType } from "../enums"
import { Buff } from "./Buff"

const { round, roundInt } = FixMath

/** Deals `skillPar` damage in equal parts over time. The last part is never dealt, because the buff ends before. */
export class BuffDotDamage extends Buff {
  #left = 0
  #tickDamage = 0
  #sinceTick = 0

  protected override onBegin(): void {
    this.#left = this.skillPar
    this.#tickDamage = round(this.#left / (this.currenTime / this.config.param1))
    this.#sinceTick = 0
  }

  protected override onUpdate(dt: number): void {
    if (this.#sinceTick >= this.config.param1 && this.#left > 0) {
      this.#left = round(this.#left - this.#tickDamage)
      this.owner.hit(undefined, roundInt(this.#tickDamage), HealthType.Hurt_Share_Damage)
      this.#sinceTick = 0
    }
    this.#sinceTick = round(this.#sinceTick + dt)
  }
}
