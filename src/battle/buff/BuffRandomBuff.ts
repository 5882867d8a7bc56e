import { FixMath } from "../../base/FixMath"
import { WHOLE } from "../../base/shares"
import { showEffect } from "../runner/showEffect"
import { Buff } from "./Buff"

const { round } = FixMath

/** Gives the owner a random set of buffs at an interval. */
export class BuffRandomBuff extends Buff {
  #time = 0

  protected override onBegin(): void {
    this.#time = 0
    this.#choose()
  }

  protected override onUpdate(dt: number): void {
    if (this.#time >= round(this.config.param1 / 1000)) {
      this.#choose()
      this.#time = 0
    }
    this.#time = round(this.#time + dt)
  }

  /** A set is a flat list of pairs: a buff id and its coefficient in ten-thousandths. */
  #choose(): void {
    const { runner, owner, config, skillPar } = this
    const { param2: time, param3: effectId, param5, bind } = config
    const sets = param5 as readonly (readonly number[])[]
    if (sets.length === 0) return
    const set = sets[runner.battleMain.random.randomInt(0, sets.length)]!
    for (let i = 0; i < set.length; i += 2) {
      const coefficient = round(round(set[i + 1]! / WHOLE) * skillPar)
      runner.addBuff(owner, set[i]!, round(time / 1000), coefficient)
    }
    const effect = showEffect(runner.battleMain, effectId, owner.getBindPos(bind).clone(), 0, 1)
    if (effect) effect.carrier = owner
  }
}
