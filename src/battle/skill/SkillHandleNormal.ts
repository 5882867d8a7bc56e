/*
 * Runs a normal attack from the action marks of its animation. Each mark starts a volley that
 * either strikes its targets at once through `att` or launches bullets, which reach `att` later
 * through `onBulletAction`. `doubleFlag` goes along the whole way, as the bullet's tag value where
 * there is one, and decides which hit path applies. A double attack runs the volley again from
 * within the first. The module-level `start` vector is shared by every instance, so it holds only
 * until the next volley and must be copied for delayed use.
 */
import { FixMath } from "../../base/FixMath"
import { V2 } from "../../base/V2"
import { AttribDefine } from "../../config/contract/attributes"
import {
  bossHurt,
  checkCounterAct,
  checkDizz,
  checkDoubleAct,
  checkHit,
  checkNormailHpsteal1,
  checkThrowHit,
  normailHpsteal,
  normailHpsteal1,
  normalDoubleHurt,
  normalHurt,
} from "../attr/HurtUtil"
import { freeBuffList } from "../buff/BuffCtr"
import type { Bullet } from "../bullet/Bullet"
import {
  AttackType,
  BuffGroupType,
  EffectTriggerType,
  EventDefine,
  HealthType,
  StateTrigerType,
  TargetFilter,
  UnityType,
} from "../enums"
import type { Unit } from "../unit/Unit"
import {
  addBullet,
  bulletHurt,
  checkTriggerBullet,
  getBulletId,
  getLockTarget,
  isHarmful,
  playHitSound,
  throwUp,
} from "./SkillCommonEffectUtil"
import { SkillHandleBase } from "./SkillHandleBase"

const { round } = FixMath

/** Value of `doubleFlag` for the first attack. */
const FIRST = -1
/** Value of `doubleFlag` for the second attack of a double attack. */
const SECOND = 1

/** Offset of the second volley's start point from the first. */
const SECOND_VOLLEY = { back: 30, up: 20 }

/** Start point of the current volley. */
const start = new V2()

/** The normal attack. It strikes or shoots at each action mark of its animation. */
export class SkillHandleNormal extends SkillHandleBase {
  beginRun(): void {
    const { runner } = this
    const { configWeapon: weapon } = runner
    const animation = weapon?.ani || "skill1"
    // Passing `true` lets the end of the animation interrupt the use. Bullets and timers that are
    // already running still finish, because the runner counts them separately.
    runner.changeModeAction(true, animation, runner.getActSpeed(animation))
    runner.nextTriggerAction(bindOffset => this.triggerAction(bindOffset, FIRST))
    if (weapon?.soundid && isHarmful(runner.cast)) runner.playSound(weapon.soundid)
  }

  triggerAction(bindOffset: readonly number[] | undefined, doubleFlag: number): void {
    const { runner } = this
    const { cast } = runner
    const bulletId = getBulletId(runner)
    // Counted per volley, not per target, so a double attack adds 2.
    cast.hurtNumCount++
    let target: Unit | undefined
    if (bulletId > 0) {
      start.set(cast.getBindPosByAction(bindOffset))
      // A caster that is not harmful still shoots, but without repeats, trigger bullets or a
      // double attack, and `onBulletAction` ignores the impact.
      if (!isHarmful(cast)) {
        this._addBullet(start, bulletId, doubleFlag)
        return
      }
      if (doubleFlag === SECOND) {
        // The offset follows the caster's facing. From (100, 50) with direction 1 the second
        // volley starts at (70, 70), with direction -1 at (130, 70).
        start.set(round(start.x + round(-SECOND_VOLLEY.back * cast.direction)), round(start.y + SECOND_VOLLEY.up))
      }
      this._bulletNum(start, doubleFlag, bulletId)
      target = this._addBullet(start, bulletId, doubleFlag)
      checkTriggerBullet(this, runner, target, start, bulletId)
    } else {
      if (!isHarmful(cast)) return
      target = this.#strike(doubleFlag)
      this._bulletNum(V2.ZERO, doubleFlag, 0, target)
      checkTriggerBullet(this, runner, target, V2.ZERO, 0)
    }
    // `SECOND` ends the recursion, so a volley is doubled at most once. With bullets this roll
    // happens at launch, before the first hit is known.
    if (doubleFlag === SECOND || !target || target.isDead || !checkDoubleAct(cast, target)) return
    runner.healthTarget(cast, 0, HealthType.Double_Act)
    this.triggerAction(bindOffset, SECOND)
  }

  /** Rolls and applies one hit, with its reactions. */
  att(target: Unit | undefined, doubleFlag: number): void {
    const { runner } = this
    const { cast } = runner
    // Repeats run on timers and may still hold a unit that has been destroyed in the meantime.
    if (cast.isDestroy || !target || target.isDestroy) return
    // These run before the hit roll, so a missed first attack can also be countered and triggers
    // `Normal_Act`. With several targets they run once for each.
    if (doubleFlag === FIRST) {
      this.checkCounter(target, cast)
      cast.buffCtr.triggerState(StateTrigerType.Normal_Act)
    }
    const type = checkHit(cast, target)
    if (type === AttackType.Miss) {
      // The value is 0, but threat is still added: `healthTarget` counts a zero amount as 1 for
      // hatred.
      runner.healthTarget(target, 0, HealthType.Miss, true)
      return
    }
    playHitSound(runner)
    if (doubleFlag === SECOND) this.#secondHit(target, type)
    else this.#firstHit(target, type)
  }

  /**
   * The struck unit is the one that rolls, so the arguments of `checkCounterAct` are swapped
   * compared with the attack's own rolls.
   */
  checkCounter(target: Unit, attacker: Unit): void {
    if (attacker.data.unitType.target === 1 || !target.data.counterAttack) return
    if (checkCounterAct(target, attacker)) target.addCounter(attacker)
  }

  /** Shoots at one or several targets. Returns the first. */
  _addBullet(start: Readonly<V2>, bulletId: number, doubleFlag: number): Unit | undefined {
    const { runner } = this
    const { cast } = runner
    const count = cast.data.getAttribByInt(AttribDefine.target_num)
    if (count > 1) {
      const targets = runner.getTargets(TargetFilter.Enemy, 0, cast.position, count)
      for (let i = 0; i < targets.length; i++) {
        runner.addBullet1(targets[i], start, bulletId)?.setTag("normal", doubleFlag)
      }
      // Undefined if the search found nobody, which also rules out a double attack.
      return targets[0]
    }
    const target = getLockTarget(runner, true)
    addBullet(runner, target, start, bulletId, "normal", doubleFlag)
    return target
  }

  /** Repeats the attack as often as the caster's `double_hit_num` buff says. */
  _bulletNum(start: Readonly<V2>, doubleFlag: number, bulletId: number, target?: Unit): void {
    const group = doubleFlag === SECOND ? BuffGroupType.BULLET_NUM : BuffGroupType.NORMAL_BULLET_NUM
    const buff = this.runner.cast.buffCtr.getFirstBuff(group)
    if (!buff) return
    const { param1: shots, param2: interval } = buff.config
    // The timer fires after `start` may have been overwritten by another volley, so it needs its
    // own copy.
    const from = new V2(start)
    // The volley in progress counts as one of the shots: `param1` 3 schedules 2 repeats. Repeats
    // skip the double attack roll. Bullets choose their targets anew, while strikes hit only the
    // first target again.
    this.addTimer(interval, Math.max(shots - 1, 0), () => {
      if (bulletId > 0) this._addBullet(from, bulletId, doubleFlag)
      else if (target) this.att(target, doubleFlag)
    })
  }

  /**
   * The meaning of `value` depends on the tag: it is the `doubleFlag` for "normal" and is handed
   * to `bulletHurt` for "trigger_bullet".
   */
  override onBulletAction({ tag, value, target }: Bullet): void {
    if (!target || target.isDestroy || !isHarmful(this.runner.cast)) return
    if (tag === "trigger_bullet") bulletHurt(this.runner, target, value)
    else if (tag === "normal") this.att(target, value)
  }

  // ---- internals

  /** Hits one or several targets without bullets. Returns the first. */
  #strike(doubleFlag: number): Unit | undefined {
    const { runner } = this
    const { cast } = runner
    const count = cast.data.getAttribByInt(AttribDefine.target_num)
    if (count > 1) {
      const targets = runner.getTargets(TargetFilter.Enemy, 0, cast.position, count)
      for (let i = 0; i < targets.length; i++) this.att(targets[i], doubleFlag)
      return targets[0]
    }
    const target = getLockTarget(runner)
    if (target) this.att(target, doubleFlag)
    return target
  }

  /**
   * A second hit causes no life steal, knock-up or stun and does not raise `normalActCount`.
   */
  #secondHit(target: Unit, type: AttackType): void {
    const { runner } = this
    const { cast } = runner
    const kind = type === AttackType.Normal ? HealthType.Hurt_Double : HealthType.Hurt_Double_Crit
    let damage = bossHurt(normalDoubleHurt(cast, target, type), cast, target)
    const buffs = cast.buffCtr.getBuffByType(BuffGroupType.DOUBLE_TRIGGER)
    // The buffs run before the `FRAGILE_EFFECT` step, so what they change on the target can still
    // affect this hit.
    for (const buff of buffs) buff.onStateTrigger(StateTrigerType.Double_Act, target)
    freeBuffList(buffs)
    damage = target.buffCtr.addDamage(BuffGroupType.FRAGILE_EFFECT, damage, cast)
    runner.healthTarget(target, damage, kind, true)
    cast.skillctr.react(EffectTriggerType.DOUBLE_ATTACK, target.position)
  }

  #firstHit(target: Unit, type: AttackType): void {
    const { runner } = this
    const { cast } = runner
    // Must precede `#firstDamage`, which passes the count to the buffs. Misses never get here, so
    // only first hits that land are counted, one per target.
    cast.normalActCount++
    if (cast.config.type === UnityType.Partner) runner.battleMain.emit(EventDefine.UnitHit, cast)

    const damage = this.#firstDamage(target, type)
    runner.healthTarget(target, damage, type === AttackType.Normal ? HealthType.Hurt : HealthType.Hurt_Crit, true)
    // Steals from the damage calculated here, not from what `healthTarget` leaves after boss
    // defence, sharing or delay.
    this.#steal(target, damage)
    if (checkThrowHit(cast, target)) throwUp(runner, target)
    if (checkDizz(cast, target)) this.#stun(target)

    cast.skillctr.react(EffectTriggerType.NORMAL_ATTACK, target.position, target)
    // Removed only after damage, steal and the normal attack reactions, which still run with these
    // buffs present. The critical reactions below run without them.
    cast.buffCtr.removeBuff(BuffGroupType.DESTROY_WHEN_NORMAL_AFTER)
    if (type === AttackType.Cirt) this.#reactToCrit(target)
  }

  /**
   * The order matters: count bonuses are added first, then the summoner's buffs, the boss step and
   * finally the target's fragility work on the sum. A base of 100 with bonuses of 20 and 5 enters
   * the later steps as 125.
   */
  #firstDamage(target: Unit, type: AttackType): number {
    const { cast } = this.runner
    let damage = normalHurt(cast, target, type)
    const buffs = cast.buffCtr.getBuffByType(BuffGroupType.NORMAL_ACT_NUM_TRIGGER)
    for (const buff of buffs) damage += buff.calValue(cast.normalActCount)
    freeBuffList(buffs)
    if (cast.isCallType && cast.parent) {
      damage = cast.parent.buffCtr.addDamage(BuffGroupType.UnitCallDamageAdd, damage, target)
    }
    return target.buffCtr.addDamage(BuffGroupType.FRAGILE_EFFECT, bossHurt(damage, cast, target), cast)
  }

  /**
   * Two independent sources can heal on the same hit: one derived from the damage, the other
   * behind its own roll and without regard to the damage.
   */
  #steal(target: Unit, damage: number): void {
    const { runner } = this
    const { cast } = runner
    const steal = normailHpsteal(cast, target, damage)
    if (steal > 0) runner.healthTarget(cast, steal, HealthType.Act_Hpsteal)
    if (!checkNormailHpsteal1(cast, target)) return
    const amount = normailHpsteal1(cast)
    if (amount > 0) runner.healthTarget(cast, amount, HealthType.Act_Hpsteal)
  }

  #stun(target: Unit): void {
    const { runner } = this
    const { cast } = runner
    const resist = target.data.getAttrib(AttribDefine.vertigo_res)
    // With `vertigo_times` 2 and a resistance of 0.25 the stun lasts 2 × 0.75 = 1.5 seconds.
    const time = round(cast.data.getAttrib(AttribDefine.vertigo_times) * round(1 - resist))
    // A resistance of 1 or more gives no stun and no reaction. Negative times must not reach
    // `addBuff`, where -1 means no limit.
    if (time <= 0) return
    runner.addBuff(target, cast.data.unitType.vertigo_time, time)
    cast.skillctr.react(EffectTriggerType.DIZZ, target.position, target)
  }

  /** Runs the reactions to a critical hit. Effects with a single target go to the attacker, others to the target. */
  #reactToCrit(target: Unit): void {
    const { cast, battleMain } = this.runner
    const { skillctr } = cast
    const entries = skillctr.skillEffects
    for (let i = 0; i < entries.length; i++) {
      const entry = entries[i]!
      if (entry.triggerType !== EffectTriggerType.CRIT_ATTACK) continue
      if (!skillctr.checkTriggerCount(entry.triggerType, entry.limit)) continue
      // Only entries with `useType` 0 are looked up in the table. The others have no row and
      // therefore go to the target.
      const row = entry.useType === 0 ? battleMain.tables.Skilleffcet.getDataByKey(entry.id) : undefined
      const unit = row?.targetType[1] === 1 ? cast : target
      skillctr.runSkillEffect(entry, unit.position, unit)
    }
  }
}
