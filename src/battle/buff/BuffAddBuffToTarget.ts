import { SpBuffState, TargetFilter } from "../enums"
import { Buff, ENDLESS } from "./Buff"

/** How far the buff reaches. */
const RANGE = 100

/** Gives a buff to those around the carrier for as long as it lasts itself. */
export class BuffAddBuffToTarget extends Buff {
  readonly #given: Buff[] = []

  protected override onBegin(): void {
    this.#countPets(1)
    this.#give()
  }

  /** Gives the buff again, to new pets for instance. */
  override checkTarget(filter: TargetFilter): void {
    if (filter === this.config.param1) this.#give()
  }

  protected override onDestroy(): void {
    this.#countPets(-1)
    // A buff that ended meanwhile may serve somebody else.
    for (const buff of this.#given) if (buff.runner === this.runner) buff.stop()
    this.#given.length = 0
  }

  #give(): void {
    const { runner, config, skillPar } = this
    const { param1: filter, param2: buffId, param3: count } = config
    const targets = runner.getTargets(filter, RANGE, this.place, count)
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
