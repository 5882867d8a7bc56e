/*
 * Takes the first step at once and further ones from the update loop while two clocks run: one for
 * the whole growth time, one since the last step. The sum of the steps is what the end of the buff
 * takes back.
 */
import { FixMath } from "../../base/FixMath"
import { Buff } from "./Buff"
import { changeAttrib } from "./BuffAttrib"

const { round } = FixMath

/** Changes an attribute in steps for `param5[0]` seconds, then keeps the sum until the buff ends. */
export class BuffAttribContinue extends Buff {
  #sum = 0
  #time = 0
  #sinceStep = 0

  protected override onBegin(): void {
    this.#sum = 0
    this.#time = 0
    this.#sinceStep = 0
    this.#step()
  }

  protected override onUpdate(dt: number): void {
    const { param4: interval, param5 } = this.config
    const growthTime = param5[0] as number
    if (!(this.#time < growthTime)) return
    // Checked before the clocks advance, so a step falls in the update after the interval is
    // reached. With interval 1, growth time 2 and `dt` 0.5, the third update steps, but the step
    // due at 2 is never taken.
    if (this.#sinceStep >= interval) {
      this.#step()
      this.#sinceStep = 0
    }
    this.#time = round(this.#time + dt)
    this.#sinceStep = round(this.#sinceStep + dt)
  }

  protected override onDestroy(): void {
    const { param1: attribute, param2: mode } = this.config
    const attrib = this.owner.data.attribs.get(attribute)
    if (attrib) changeAttrib(attrib, mode, -this.#sum)
  }

  #step(): void {
    const { param1: attribute, param2: mode, param3: value } = this.config
    const attrib = this.owner.data.attribs.get(attribute)
    if (!attrib) {
      this.runner.battleMain.printLogErr(`警告 属性 ${attribute} 不存在`)
      return
    }
    const step = round(value * this.skillPar)
    // Adds the same rounded step that the attribute gets, so that the removal matches.
    this.#sum = round(this.#sum + step)
    changeAttrib(attrib, mode, step)
  }
}
