/*
 * Carries out a counter in a single pass of `beginRun`, without timers or action marks. The strike
 * either lands at once through `att` or travels as a bullet tagged "counter", which reaches `att`
 * through `onBulletAction` on arrival, so hit and damage are worked out at impact.
 */
import { V2 } from "../../base/V2"
import { bossHurt, checkCounterThrowHit, checkHit, normalCounterHurt } from "../attr/HurtUtil"
import type { Bullet } from "../bullet/Bullet"
import { AttackType, BindType, BuffGroupType, EffectTriggerType, HealthType } from "../enums"
import type { Unit } from "../unit/Unit"
import { SkillState } from "./Skill"
import { bulletHurt, checkTriggerBullet, getBulletId, isHarmful, throwUp } from "./SkillCommonEffectUtil"
import { SkillHandleBase } from "./SkillHandleBase"

/** A counter-attack on the locked target. It doesn't interrupt the unit's current action. */
export class SkillHandleCounter extends SkillHandleBase {
  beginRun(): void {
    const { runner } = this
    runner.healthTarget(runner.cast, 0, HealthType.Counter_Act)
    runner.useSkill.state = SkillState.Ready
    this.triggerAction()
    runner.interrupt()
  }

  triggerAction(): void {
    const { runner } = this
    const { cast, lockTarget } = runner
    const bulletId = getBulletId(runner)
    // Raised once per counter, before the hit check, so a miss counts too.
    cast.hurtNumCount++
    if (bulletId > 0) {
      runner.addBullet(lockTarget, bulletId)?.setTag("counter")
      checkTriggerBullet(this, runner, lockTarget, cast.getBindPos(BindType.bp_lead), bulletId)
    } else {
      this.att(lockTarget)
      checkTriggerBullet(this, runner, lockTarget, V2.ZERO, 0)
    }
  }

  /**
   * A miss ends here, without damage, throw or `COUNTER` reactions.
   */
  att(target: Unit | undefined): void {
    const { runner } = this
    const { cast } = runner
    if (cast.isDestroy || !target || target.isDestroy) return
    const type = checkHit(cast, target)
    if (type === AttackType.Miss) {
      runner.healthTarget(target, 0, HealthType.Miss)
      return
    }
    const damage = bossHurt(normalCounterHurt(cast, target, type), cast, target)
    // Any result other than `Normal` is shown as critical, since `Miss` has already returned.
    const kind = type === AttackType.Normal ? HealthType.Hurt : HealthType.Hurt_Crit
    runner.healthTarget(target, target.buffCtr.addDamage(BuffGroupType.FRAGILE_EFFECT, damage, cast), kind)
    if (checkCounterThrowHit(cast, target)) throwUp(runner, target)
    // Without a `by` argument, effect reactions run in the skill use that added them, not in this
    // one.
    cast.skillctr.react(EffectTriggerType.COUNTER, target.position, target)
  }

  /**
   * Replaces the base handling, so `skillEffect1` and `skillEffect2` don't start on arrival.
   * Untagged bullets do nothing.
   */
  override onBulletAction({ tag, value, target }: Bullet): void {
    if (!target || target.isDestroy || !tag || !isHarmful(this.runner.cast)) return
    if (tag === "trigger_bullet") bulletHurt(this.runner, target, value)
    else this.att(target)
  }
}
