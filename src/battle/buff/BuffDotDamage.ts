import { FixMath } from "../../base/FixMath"
import { HealthType } from "../enums"
import { Buff } from "./Buff"

const { round, roundInt } = FixMath

/** Deals an amount, its strength, in equal parts over its time. The last part falls due when the buff has gone. */
export class BuffDotDamage extends Buff {
  #left = 0
  #part = 0
  #time = 0

  protected override onBegin(): void {
    this.#left = this.skillPar
    this.#part = round(this.#left / (this.currenTime / this.config.param1))
    this.#time = 0
  }

  protected override onUpdate(dt: number): void {
    if (this.#time >= this.config.param1 && this.#left > 0) {
      this.#left = round(this.#left - this.#part)
      this.owner.hit(undefined, roundInt(this.#part), HealthType.Hurt_Share_Damage)
      this.#time = 0
    }
    this.#time = round(this.#time + dt)
  }
}
