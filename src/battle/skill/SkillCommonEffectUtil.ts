/** Targets, bullets and hits that normal attacks and counter-attacks share. */

import { FixMath } from "../../base/FixMath"
import { V2 } from "../../base/V2"
import { bossHurt, checkHit, normalHurt } from "../attr/HurtUtil"
import type { BulletTag } from "../bullet/Bullet"
import { AttackType, BattleFlag, BuffGroupType, HealthType } from "../enums"
import type { Unit } from "../unit/Unit"
import type { SkillHandleBase } from "./SkillHandleBase"
import type { SkillRunner } from "./SkillRunner"

const { round, roundInt } = FixMath

/** Hit sound if the weapon has none of its own. */
const HIT_SOUND = 107

const ahead = new V2()

/** Whether the caster deals damage: not if it is display-only, or if the server computes the damage. */
export function isHarmful(cast: Unit): boolean {
  return !cast.shamUnit && !(cast.battleMain.battleFlag & BattleFlag.NOT_HURT)
}

/** Returns the bullet of the caster's normal attack, 0 for melee. A weapon's bullet replaces that of the unit. */
export function getBulletId({ configWeapon, cast }: SkillRunner): number {
  return configWeapon ? configWeapon.bullet : cast.config.bullet
}

/**
 * Returns the locked target if it is alive, else the unit with the highest threat. If there is none either,
 * `keepLock` returns the dead locked target.
 */
export function getLockTarget(runner: SkillRunner, keepLock = false): Unit | undefined {
  const { lockTarget, cast } = runner
  if (lockTarget && !lockTarget.isDead) return lockTarget
  return cast.hatredCtr.getMaxHatredUnit() ?? (keepLock ? lockTarget : undefined)
}

/** Shoots a bullet at the target. If the target is dead or missing, the bullet flies but hits nothing. */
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

/** Adds the extra hits of the caster's `trigger_bullet` buff: as bullets for ranged attacks, else as direct hits. */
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
  const { runner: buffRunner, config } = buff
  const { param1, param2, param3 } = config
  const shots = battleMain.random.randomInt(param1, param2 + 1)
  if (battleMain.printLogFlag) battleMain.printLogDebug(`checkTriggerBullet: num: ${shots}`)
  const from = new V2(start)
  handler.addTimer(round(param3 / 1000), shots, () => {
    // The buff may have ended, and its pooled object may already belong to another skill use.
    const coefficient = buff.runner === buffRunner ? buff.skillPar : 0
    if (bulletId > 0) addBullet(runner, target, from, bulletId, "trigger_bullet", coefficient)
    else if (target) bulletHurt(runner, target, coefficient)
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

/** Knocks the target up, with the height and duration of the caster's unit type. */
export function throwUp(runner: SkillRunner, target: Unit): void {
  const [height = 0, duration = 0] = runner.cast.data.unitType.suspend_time
  runner.throwHit(target, height, duration, 0)
}

export function playHitSound(runner: SkillRunner): void {
  runner.playSound(runner.configWeapon?.soundid_hit || HIT_SOUND)
}
