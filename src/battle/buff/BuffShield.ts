/*
 * Keeps its own remaining strength in `#left` and adds it to the owner's `shieldHp`, a total that
 * other shields can share. Each absorbed hit lowers both, and the end of the buff removes what is
 * left from the total.
 */
import { FixMath } from "../../base/FixMath"
import { AttribDefine } from "../../config/contract/attributes"
import { HealthType, StateTrigerType } from "../enums"
import { Buff } from "./Buff"
import { baseValue } from "./buffValues"

const { round, roundInt } = FixMath

/** Bit of `param1`: the shield depends on an attribute of the owner, not of the caster. */
const FROM_OWNER = 2

/** Absorbs damage to the owner until it is used up. */
export class BuffShield extends Buff {
  #left = 0

  protected override onBegin(): void {
    const { config, owner, runner } = this
    const { param1: flags, param2: kind, param3: attribute } = config
    const base = kind > 2 ? 0 : baseValue(this, kind, attribute, (flags & FROM_OWNER) !== 0)
    // With base 1000, `skillPar` 0.5, an extra of 0.2 and a decay factor of 0.5, the value goes
    // from 500 to 600 to 300.
    let value = Math.max(roundInt(base * this.skillPar), 0)
    value = roundInt(value * round(1 + owner.data.getAttrib(AttribDefine.shield_hp_extra)))
    value = roundInt(value * runner.battleMain.shieldDecay)
    this.#left = value
    owner.buffCtr.triggerState(StateTrigerType.Shield)
    this.#log(value)
    owner.data.shieldHp = roundInt(owner.data.shieldHp + value)
  }

  override onShieldAction(damage: number): number {
    // A stopped buff stays in the owner's list until the next update, so it can still be asked.
    if (!this.isRunning) return 0
    const { data } = this.owner
    // Returns only what it absorbed: with 300 left, a hit of 500 gives 300 and stops the shield.
    const taken = Math.min(this.#left, damage)
    data.shieldHp = Math.max(0, roundInt(data.shieldHp - taken))
    this.#left = roundInt(this.#left - taken)
    if (this.#left <= 0) this.stop()
    return taken
  }

  protected override onDestroy(): void {
    // The absorbed part has already left `shieldHp`, so only the unused rest is subtracted and
    // logged as negative.
    if (this.#left <= 0) return
    const { data } = this.owner
    data.shieldHp = Math.max(0, roundInt(data.shieldHp - this.#left))
    this.#log(-this.#left)
  }

  #log(value: number): void {
    const { runner, cast, owner } = this
    const skillId = runner.useSkill.config.id
    runner.battleMain.addLogCount(cast.unitId, owner.config.id, HealthType.Shield, value, owner.teamId, skillId)
  }
}
