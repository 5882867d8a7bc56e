import { FixMath } from "../../base/FixMath"
import type { TrapRow } from "../rows"
import { Trap, type TrapHolder } from "../skill/Trap"
import { Buff } from "./Buff"

const { round } = FixMath

/** A trap that goes with the carrier and goes off every so often. */
export class BuffTrap extends Buff implements TrapHolder {
  trapConfig!: TrapRow
  readonly triggerList: number[] = []
  #time = 0

  protected override onBegin(): void {
    const { param1: trapId, param3: waits } = this.config
    this.trapConfig = this.runner.getTrapRow(trapId)
    this.#time = 0
    if (waits !== 1) Trap.trigger(this, this.place)
  }

  protected override onUpdate(dt: number): void {
    const interval = this.trapConfig.execute[0]!
    if (this.#time >= interval) {
      Trap.trigger(this, this.place)
      this.#time = round(this.#time - interval)
    }
    this.#time = round(this.#time + dt)
  }

  protected override onDestroy(): void {
    this.triggerList.length = 0
  }
}
