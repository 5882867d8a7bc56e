import { Buff } from "./Buff"

/** Throws the carrier into the air, away from the giver, for the buff's time. */
export class BuffThrowHit extends Buff {
  protected override onBegin(): void {
    const { param1: height, param2: distance } = this.config
    this.runner.throwHit(this.owner, height, this.currenTime, distance)
  }
}
