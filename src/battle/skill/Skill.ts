import { FixMath } from "../../base/FixMath"
import { CONFIG_KEY } from "../../config/CONFIG_KEY"
import type { SkillRow } from "../rows"

export enum SkillState {
  Ready = 0,
  /** A use is running. */
  Releasing = 1,
  Charging = 2,
  Paused = 3,
}

/** A skill that a unit has in a fight, with what it has gathered for its next use. */
export class Skill {
  config!: SkillRow
  /** Given to a pet by its owner's passive skill: the id of that. */
  parentSkillId = 0
  level = 0
  /** The normal attack only: seconds since its last use. */
  currenCd = 0
  state = SkillState.Ready
  /** The coefficients, masked as the tables hold them. */
  skillDam: readonly number[] = []
  currenPower = 0
  /** Seconds that a channelled use has run. */
  currenRelease = 0
  /** Extra damage in ten-thousandths, which grows with the uses. */
  damage = 0
  /** The factor of a use that answers hits. */
  counterDamage = 1
  /** The use that runs leaves the skill ready instead of empty. */
  resetCd = false
  /** Seconds into the fight before which the unit doesn't use it by itself. */
  useDelay = 0
  /** Whether its use sets off what waits for skills. */
  triggerEffect = true

  checkState(): void {
    this.state = this.currenPower >= this.config.maxPower ? SkillState.Ready : SkillState.Charging
  }

  /** A factor by which the skill's effects are multiplied; `missing`, in ten-thousandths, where it has none. */
  getCoefficient(index: number, missing = 10000): number {
    const masked = this.skillDam[index]
    return FixMath.round((masked === undefined ? missing : masked ^ CONFIG_KEY) / 10000)
  }
}
