/**
 * Formulas for damage, life steal and chance rolls. A fight must go the same way headless, rendered and in a replay, so
 * every rounding step and the order of the random draws matter.
 */

import { FixMath } from "../../base/FixMath"
import { WHOLE } from "../../base/shares"
import { ConfigGlobal } from "../../config/ConfigGlobal"
import { AttribDefine } from "../../config/contract/attributes"
import { AttackType, UnityType } from "../enums"
import type { Unit } from "../unit/Unit"

const { round, roundInt } = FixMath

// ---- damage

export function normalHurt(attacker: Unit, target: Unit, type: AttackType): number {
  const isPet = attacker.config.type === UnityType.Partner
  const factor = isPet ? petFactor(attacker) : get(attacker, AttribDefine.att_dam)
  const resist = get(target, isPet ? AttribDefine.partner_resist : AttribDefine.att_resist)
  const damage = roundInt(plainHurt(attacker, target) * round(factor * round(1 - resist)))
  return finalHurt(damage, attacker, target, type)
}

/** A double attack's second hit. For pets, the factors of `normalHurt` apply first. */
export function normalDoubleHurt(attacker: Unit, target: Unit, type: AttackType): number {
  let damage = plainHurt(attacker, target)
  if (attacker.config.type === UnityType.Partner) {
    damage = roundInt(damage * petFactor(attacker)) * round(1 - get(target, AttribDefine.partner_resist))
    damage = roundInt(damage)
  }
  damage = roundInt(damage * get(attacker, AttribDefine.double_hit_dam))
  damage = roundInt(damage * round(1 - get(target, AttribDefine.double_hit_def)))
  return finalHurt(damage, attacker, target, type)
}

export function normalCounterHurt(attacker: Unit, target: Unit, type: AttackType): number {
  let damage = roundInt(plainHurt(attacker, target) * get(attacker, AttribDefine.counter_dam))
  damage = roundInt(damage * round(1 - get(target, AttribDefine.counter_def)))
  return finalHurt(damage, attacker, target, type)
}

/** Attack minus defence, at least 1. */
export function plainHurt(attacker: Unit, target: Unit): number {
  return Math.max(roundInt(get(attacker, AttribDefine.att) - get(target, AttribDefine.def)), 1)
}

/** Applies general resistance and the factors of fights against monsters. */
export function calHurt(damage: number, target: Unit, attacker: Unit): number {
  const raised = roundInt(damage * round(1 + get(attacker, AttribDefine.pve_dam)))
  const resisted = roundInt(raised * round(1 - get(target, AttribDefine.resist)))
  return Math.max(1, roundInt(resisted * round(1 - get(target, AttribDefine.pve_resist))))
}

/** Applies the attacker's bonus against bosses. */
export function bossHurt(damage: number, attacker: Unit, target: Unit): number {
  const extra = target.config.type === UnityType.Boss ? get(attacker, AttribDefine.boss_dam) : 0
  return extra > 0 ? roundInt(damage * round(1 + extra)) : damage
}

function petFactor(pet: Unit): number {
  return round(get(pet, AttribDefine.partner_dam) * round(1 + get(pet, AttribDefine.partner_dam_extra)))
}

/** Applies the common factors and, for a critical hit, the critical factor. */
function finalHurt(damage: number, attacker: Unit, target: Unit, type: AttackType): number {
  const hurt = calHurt(damage, target, attacker)
  if (type === AttackType.Normal) return hurt
  const crit = round(get(attacker, AttribDefine.crit_dam) / get(target, AttribDefine.crit_def))
  return Math.max(1, roundInt(hurt * Math.max(1.5, crit)))
}

// ---- life steal

/** The share is rounded down to a whole number, so a share below 1 steals nothing. */
export function normailHpsteal(attacker: Unit, target: Unit, damage: number): number {
  const share = roundInt(get(attacker, AttribDefine.att_hpsteal) - get(target, AttribDefine.att_hpsteal_def))
  return roundInt(damage * Math.max(0, share))
}

/** Second life steal: a share of the attacker's own maximum hp. */
export function normailHpsteal1(attacker: Unit): number {
  const left = Math.max(0, round(1 - get(attacker, AttribDefine.ignore_hpsteal)))
  const share = round(get(attacker, AttribDefine.hpsteal_amount) * left)
  return roundInt(attacker.data.getAttribByInt(AttribDefine.hp) * share)
}

export function skillHpsteal(attacker: Unit, target: Unit, damage: number): number {
  const share = round(get(attacker, AttribDefine.skill_hpsteal) - get(target, AttribDefine.skill_hpsteal_def))
  return roundInt(damage * Math.max(0, share))
}

// ---- chance

/**
 * Always draws a random number. `miss_correct` only changes the chance of a miss; the shares of normal and critical
 * hits follow from the uncorrected chance.
 */
export function checkHit(attacker: Unit, target: Unit, ignoreMiss = false): AttackType {
  const { random, printLogFlag } = attacker.battleMain
  const draw = random.randomInt(0, WHOLE)
  const dodge = ignoreMiss ? 0 : get(target, AttribDefine.miss)
  const miss = Math.max(round(dodge - get(attacker, AttribDefine.hit)), 0)
  const crit = get(attacker, AttribDefine.crit_rate)
  const missMax = miss === 0 ? 0 : roundInt((correct(miss, ConfigGlobal.miss_correct) / 100) * WHOLE)
  const normalMax = roundInt(missMax + roundInt(round(1 - miss) * round(1 - crit) * WHOLE))
  if (printLogFlag) {
    const critMax = roundInt(normalMax + roundInt(round(1 - miss) * crit * WHOLE))
    attacker.battleMain.printLogDebug(`rand: ${draw} cirt: ${critMax} miss: ${missMax}`)
  }
  if (missMax > 0 && draw <= missMax) return AttackType.Miss
  return normalMax > 0 && draw <= normalMax ? AttackType.Normal : AttackType.Cirt
}

export function checkDoubleAct(attacker: Unit, target?: Unit): boolean {
  const ignored = target ? get(target, AttribDefine.ignore_double_hit) : 0
  return roll(attacker, round(get(attacker, AttribDefine.double_hit) - ignored), "连击")
}

/** Whether the unit that was hit counter-attacks. */
export function checkCounterAct(unit: Unit, attacker: Unit): boolean {
  const chance = round(get(unit, AttribDefine.counter) - get(attacker, AttribDefine.ignore_counter))
  return roll(unit, chance, "反击")
}

export function checkThrowHit(attacker: Unit, target: Unit): boolean {
  return roll(attacker, round(get(attacker, AttribDefine.suspend) - get(target, AttribDefine.suspend_def)), "击飞")
}

export function checkCounterThrowHit(attacker: Unit, target: Unit): boolean {
  const chance = round(get(attacker, AttribDefine.counter_suspend) - get(target, AttribDefine.suspend_def))
  return roll(attacker, chance, "反击击飞")
}

export function checkDizz(attacker: Unit, target: Unit): boolean {
  const chance = round(get(attacker, AttribDefine.vertigo) - get(target, AttribDefine.vertigo_def))
  return chance > 0 && roll(attacker, round(correct(chance, ConfigGlobal.vertigo_correct) / 100), "击晕")
}

/** Unlike the other rolls, this one fails if the draw equals the threshold. */
export function checkSkillCirt(attacker: Unit): boolean {
  return roll(attacker, get(attacker, AttribDefine.skill_crit_rate), "击晕", false)
}

export function checkNormailHpsteal1(attacker: Unit, target: Unit): boolean {
  const chance = round(get(attacker, AttribDefine.hpsteal_rate) - get(target, AttribDefine.hpsteal_res))
  return roll(attacker, chance, "击晕")
}

/** Draws a random number only if the chance is above 0. `label` names the roll in the debug log. */
function roll(unit: Unit, chance: number, label: string, includesThreshold = true): boolean {
  const threshold = roundInt(WHOLE * chance)
  if (threshold <= 0) return false
  const { battleMain } = unit
  const draw = battleMain.random.randomInt(0, WHOLE)
  if (battleMain.printLogFlag) battleMain.printLogDebug(`${label} rand: ${draw} tem: ${threshold}`)
  return includesThreshold ? draw <= threshold : draw < threshold
}

/** Converts a chance to per cent and raises it to a power given in ten-thousandths. */
function correct(chance: number, exponent: number): number {
  return round(100 * chance) ** round(exponent / WHOLE)
}

function get(unit: Unit, attribute: AttribDefine): number {
  return unit.data.getAttrib(attribute)
}
