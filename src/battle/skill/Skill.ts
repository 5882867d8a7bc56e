import { FixMath } from "../../base/FixMath"
import { WHOLE } from "../../base/shares"
import { CONFIG_KEY } from "../../config/CONFIG_KEY"
import type { SkillRow } from "../rows"

export enum SkillState {
  Ready = 0,
  /** A use is running. */
  Releasing = 1,
  Charging = 2,
  Paused = 3,
}

/** A unit's skill during a fight: its table row, level, charge and state. */
export class Skill {
  config!: SkillRow
  /** For a pet's skill that comes from a passive skill of its owner: the id of that passive skill, else 0. */
  parentSkillId = 0
  level = 0
  /** Seconds since the last use. Counted for the normal attack only. */
  currenCd = 0
  state = SkillState.Ready
  /** Coefficients in ten-thousandths, masked as in the tables. Read them with `getCoefficient`. */
  skillDam: readonly number[] = []
  currenPower = 0
  /** Seconds since the current channelled use began. */
  currenRelease = 0
  /** Extra damage in ten-thousandths. `use_skill_add` buffs raise it with each use. */
  damage = 0
  /** Damage multiplier of a skill that a `skill_counter` buff starts. */
  counterDamage = 1
  /** Whether the skill is fully charged, not empty, when its current use ends. */
  resetCd = false
  /** Seconds into the fight before the AI may use the skill. */
  useDelay = 0
  /** Whether using the skill triggers the caster's `USE_SKILL` reactions and state triggers. */
  triggerEffect = true

  checkState(): void {
    this.state = this.currenPower >= this.config.maxPower ? SkillState.Ready : SkillState.Charging
  }

  /** Returns the coefficient at an index as a factor. `missing`, in ten-thousandths, replaces an absent one. */
  getCoefficient(index: number, missing = WHOLE): number {
    const masked = this.skillDam[index]
    return FixMath.round((masked === undefined ? missing : masked ^ CONFIG_KEY) / WHOLE)
  }
}
