import { SpBuffState, TargetFilter } from "../enums"
import { Buff, ENDLESS } from "./Buff"

/** Search radius around the owner. */
const RANGE = 100

/** Gives a buff to the units around the owner and removes it when this buff ends. */
export class BuffAddBuffToTarget extends Buff {
  readonly #given: Buff[] = []

  protected override onBegin(): void {
    this.#countPets(1)
    this.#give()
  }

  /** Searches and gives the buff again, for example after the pets have changed. */
  override checkTarget(filter: TargetFilter): void {
    if (filter === this.config.param1) this.#give()
  }

  protected override onDestroy(): void {
    this.#countPets(-1)
    // A buff that has ended may have been reused from its pool by another skill use.
    for (const buff of this.#given) if (buff.runner === this.runner) buff.stop()
    this.#given.length = 0
  }

  #give(): void {
    const { runner, config, skillPar } = this
    const { param1: filter, param2: buffId, param3: count } = config
    const targets = runner.getTargets(filter, RANGE, this.center, count)
    if (targets.length > 0) this.#given.length = 0
    for (let i = 0; i < targets.length; i++) {
      const buff = runner.addBuff(targets[i]!, buffId, ENDLESS, skillPar)
      if (buff) this.#given.push(buff)
    }
  }

  #countPets(delta: number): void {
    if (this.config.param1 === TargetFilter.CastPartner) this.owner.data.AddBuffState(SpBuffState.PetAddBuff, delta)
  }
}
