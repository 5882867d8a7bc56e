/** What normal attacks and counters have in common: whom they strike, what flies, and what a hit does. */

import { FixMath } from "../../base/FixMath"
import { V2 } from "../../base/V2"
import { bossHurt, checkHit, normalHurt } from "../attr/HurtUtil"
import type { BulletTag } from "../bullet/Bullet"
import { AttackType, BattleFlag, BuffGroupType, HealthType } from "../enums"
import type { Unit } from "../unit/Unit"
import type { SkillHandleBase } from "./SkillHandleBase"
import type { SkillRunner } from "./SkillRunner"

const { round, roundInt } = FixMath

/** The sound of strikes without a weapon of their own sound. */
const HIT_SOUND = 107

const ahead = new V2()

/** False for those who are only shown, and where the server tells the damage. */
export function isHarmful(cast: Unit): boolean {
  return !cast.shamUnit && !(cast.battleMain.battleFlag & BattleFlag.NOT_HURT)
}

/** What the caster's normal attack shoots, 0 for nothing. A weapon brings its own. */
export function getBulletId({ configWeapon, cast }: SkillRunner): number {
  return configWeapon ? configWeapon.bullet : cast.config.bullet
}

/** The locked target while it lives, else whom the caster hates most; failing both, with the flag, the lock after all. */
export function getLockTarget(runner: SkillRunner, keepLock = false): Unit | undefined {
  const { lockTarget, cast } = runner
  if (lockTarget && !lockTarget.isDead) return lockTarget
  return cast.hatredCtr.getMaxHatredUnit() ?? (keepLock ? lockTarget : undefined)
}

/** A bullet that hits a living target. With a dead one, or none, it flies all the same and does nothing. */
export function addBullet(
  runner: SkillRunner,
  target: Unit | undefined,
  start: Readonly<V2>,
  bulletId: number,
  tag: BulletTag,
  value: number,
): void {
  if (target) {
    if (target.isDead) runner.addBulletToPos(target.position, start, bulletId)
    else runner.addBullet1(target, start, bulletId)?.setTag(tag, value)
    return
  }
  const { cast, battleMain } = runner
  const offset = battleMain.random.randomInt(100, 300)
  if (battleMain.printLogFlag) battleMain.printLogDebug(`addBullet: offsetX: ${offset}`)
  ahead.set(cast.position.x + roundInt(cast.direction * offset), cast.position.y)
  runner.addBulletToPos(ahead, start, bulletId)
}

/** Some buffs let a random number of lesser hits follow an attack: with bullets where it shoots them, else direct ones. */
export function checkTriggerBullet(
  handler: SkillHandleBase,
  runner: SkillRunner,
  target: Unit | undefined,
  start: Readonly<V2>,
  bulletId: number,
): void {
  const buff = runner.cast.buffCtr.getFirstBuff(BuffGroupType.TRIGGER_BULLET)
  if (!buff) return
  const { battleMain } = runner
  const { runner: giver, config } = buff
  const { param1, param2, param3 } = config
  const shots = battleMain.random.randomInt(param1, param2 + 1)
  if (battleMain.printLogFlag) battleMain.printLogDebug(`checkTriggerBullet: num: ${shots}`)
  const from = new V2(start)
  handler.addTimer(round(param3 / 1000), shots, () => {
    // A buff that ended meanwhile has no strength left, and may serve somebody else.
    const strength = buff.runner === giver ? buff.skillPar : 0
    if (bulletId > 0) addBullet(runner, target, from, bulletId, "trigger_bullet", strength)
    else if (target) bulletHurt(runner, target, strength)
  })
}

export function bulletHurt(runner: SkillRunner, target: Unit | undefined, coefficient: number): void {
  const { cast } = runner
  if (cast.isDestroy || !target || target.isDestroy) return
  const type = checkHit(cast, target)
  if (type === AttackType.Miss) {
    runner.healthTarget(target, 0, HealthType.Miss, true)
    return
  }
  playHitSound(runner)
  const damage = bossHurt(normalHurt(cast, target, type), cast, target)
  const kind = type === AttackType.Normal ? HealthType.Hurt : HealthType.Hurt_Crit
  runner.healthTarget(target, roundInt(damage * coefficient), kind, true)
}

/** Knocks the target up the way the caster's kind does. */
export function throwUp(runner: SkillRunner, target: Unit): void {
  const [height = 0, duration = 0] = runner.cast.data.unitType.suspend_time
  runner.throwHit(target, height, duration, 0)
}

export function playHitSound(runner: SkillRunner): void {
  runner.playSound(runner.configWeapon?.soundid_hit || HIT_SOUND)
}
