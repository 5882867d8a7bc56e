import { FixMath } from "../../base/FixMath"
import { showEffect } from "../runner/showEffect"
import { Buff } from "./Buff"

const { round } = FixMath

/** Every so often gives the carrier one of several sets of buffs. */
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

  /** A set is a flat list: a buff, its strength in ten-thousandths, the next buff … */
  #choose(): void {
    const { runner, owner, config, skillPar } = this
    const { param2: time, param3: effectId, param5, bind } = config
    const sets = param5 as readonly (readonly number[])[]
    if (sets.length === 0) return
    const set = sets[runner.battleMain.random.randomInt(0, sets.length)]!
    for (let i = 0; i < set.length; i += 2) {
      const strength = round(round(set[i + 1]! / 10000) * skillPar)
      runner.addBuff(owner, set[i]!, round(time / 1000), strength)
    }
    const effect = showEffect(runner.battleMain, effectId, owner.getBindPos(bind).clone(), 0, 1)
    if (effect) effect.carrier = owner
  }
}
