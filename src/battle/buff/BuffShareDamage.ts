/*
 * Turns one hit into hits on the enemies found around its main target, which can be among them. In
 * mode 0 each takes the full damage, otherwise a share scaled by `param2` and the coefficient.
 */
import { FixMath } from "../../base/FixMath"
import { WHOLE } from "../../base/shares"
import { HealthType, TargetFilter } from "../enums"
import type { Unit } from "../unit/Unit"
import { Buff } from "./Buff"

const { round, roundInt } = FixMath

/** Deals the damage of the owner's hits to the enemies around the target. */
export class BuffShareDamage extends Buff {
  override onShareDamageAction(damage: number, mainTarget: Unit, kind: HealthType): void {
    const { runner, config, skillPar } = this
    const { param1: mode, param2, param5 } = config
    const [count, range] = param5 as readonly [number, number]
    const isCrit = kind === HealthType.Hurt_Crit || kind === HealthType.Hurt_Double_Crit
    const shareKind = isCrit ? HealthType.Hurt_Share_Damage_Crit : HealthType.Hurt_Share_Damage
    const share = roundInt(mode === 0 ? damage : damage * round(param2 / WHOLE) * skillPar)
    const targets = runner.getTargets(TargetFilter.Enemy, range, mainTarget.position, count)
    for (let i = 0; i < targets.length; i++) {
      const target = targets[i]!
      // In mode 1 the main target's original damage is dealt here too. For damage 200, `param2`
      // 5000 and `skillPar` 1, it takes 300 and the others 100.
      runner.healthTarget(target, mode === 1 && target === mainTarget ? roundInt(damage + share) : share, shareKind)
    }
  }
}
