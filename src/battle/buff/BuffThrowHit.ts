import { Buff } from "./Buff"

/** Knocks the owner up and away from the caster, for the buff's time. */
export class BuffThrowHit extends Buff {
  protected override onBegin(): void {
    const { param1: height, param2: distance } = this.config
    this.runner.throwHit(this.owner, height, this.currenTime, distance)
  }
}
