/**
 * Damage and chance. Every rounding and every draw counts: the same fight runs on the server, on the screen and in a
 * replay, and has to end the same way.
 */

import { FixMath } from "../../base/FixMath"
import { ConfigGlobal } from "../../config/ConfigGlobal"
import { AttackType, UnityType } from "../enums"
import type { Unit } from "../unit/Unit"
import { AttribDefine } from "./AttribDefine"

const { round, roundInt } = FixMath

// ---- damage

export function normalHurt(attacker: Unit, target: Unit, type: AttackType): number {
  const isPet = attacker.config.type === UnityType.Partner
  const factor = isPet ? petFactor(attacker) : get(attacker, AttribDefine.att_dam)
  const resist = get(target, isPet ? AttribDefine.partner_resist : AttribDefine.att_resist)
  const damage = roundInt(plainHurt(attacker, target) * round(factor * round(1 - resist)))
  return finish(damage, attacker, target, type)
}

/** The second hit of a double attack. What raises or lowers normal damage counts for pets only. */
export function normalDoubleHurt(attacker: Unit, target: Unit, type: AttackType): number {
  let damage = plainHurt(attacker, target)
  if (attacker.config.type === UnityType.Partner) {
    damage = roundInt(damage * petFactor(attacker)) * round(1 - get(target, AttribDefine.partner_resist))
    damage = roundInt(damage)
  }
  damage = roundInt(damage * get(attacker, AttribDefine.double_hit_dam))
  damage = roundInt(damage * round(1 - get(target, AttribDefine.double_hit_def)))
  return finish(damage, attacker, target, type)
}

export function normalCounterHurt(attacker: Unit, target: Unit, type: AttackType): number {
  let damage = roundInt(plainHurt(attacker, target) * get(attacker, AttribDefine.counter_dam))
  damage = roundInt(damage * round(1 - get(target, AttribDefine.counter_def)))
  return finish(damage, attacker, target, type)
}

/** Attack less defence, at least 1. */
export function plainHurt(attacker: Unit, target: Unit): number {
  return Math.max(roundInt(get(attacker, AttribDefine.att) - get(target, AttribDefine.def)), 1)
}

/** What general resistance and the terms of fights against monsters leave of a damage. */
export function calHurt(damage: number, target: Unit, attacker: Unit): number {
  const raised = roundInt(damage * round(1 + get(attacker, AttribDefine.pve_dam)))
  const resisted = roundInt(raised * round(1 - get(target, AttribDefine.resist)))
  return Math.max(1, roundInt(resisted * round(1 - get(target, AttribDefine.pve_resist))))
}

/** Bosses take more from those who are good at it. */
export function bossHurt(damage: number, attacker: Unit, target: Unit): number {
  const extra = target.config.type === UnityType.Boss ? get(attacker, AttribDefine.boss_dam) : 0
  return extra > 0 ? roundInt(damage * round(1 + extra)) : damage
}

function petFactor(pet: Unit): number {
  return round(get(pet, AttribDefine.partner_dam) * round(1 + get(pet, AttribDefine.partner_dam_extra)))
}

function finish(damage: number, attacker: Unit, target: Unit, type: AttackType): number {
  const hurt = calHurt(damage, target, attacker)
  if (type === AttackType.Normal) return hurt
  const crit = round(get(attacker, AttribDefine.crit_dam) / get(target, AttribDefine.crit_def))
  return Math.max(1, roundInt(hurt * Math.max(1.5, crit)))
}

// ---- life steal

/** Whole multiples of the damage only: a share below 1 steals nothing. */
export function normailHpsteal(attacker: Unit, target: Unit, damage: number): number {
  const share = roundInt(get(attacker, AttribDefine.att_hpsteal) - get(target, AttribDefine.att_hpsteal_def))
  return roundInt(damage * Math.max(0, share))
}

/** A share of the attacker's own hit points, whoever is hit. */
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

/** Always draws. The exponent bends the share of misses only; the rest is split by the plain figure. */
export function checkHit(attacker: Unit, target: Unit, ignoreMiss = false): AttackType {
  const { random, printLogFlag } = attacker.battleMain
  const draw = random.randomInt(0, 10000)
  const dodge = ignoreMiss ? 0 : get(target, AttribDefine.miss)
  const miss = Math.max(round(dodge - get(attacker, AttribDefine.hit)), 0)
  const crit = get(attacker, AttribDefine.crit_rate)
  const missTill = miss === 0 ? 0 : roundInt((bend(miss, ConfigGlobal.miss_correct) / 100) * 10000)
  const normalTill = roundInt(missTill + roundInt(round(1 - miss) * round(1 - crit) * 10000))
  if (printLogFlag) {
    const critTill = roundInt(normalTill + roundInt(round(1 - miss) * crit * 10000))
    attacker.battleMain.printLogDebug(`rand: ${draw} cirt: ${critTill} miss: ${missTill}`)
  }
  if (missTill > 0 && draw <= missTill) return AttackType.Miss
  return normalTill > 0 && draw <= normalTill ? AttackType.Normal : AttackType.Cirt
}

export function checkDoubleAct(attacker: Unit, target?: Unit): boolean {
  const ignored = target ? get(target, AttribDefine.ignore_double_hit) : 0
  return roll(attacker, round(get(attacker, AttribDefine.double_hit) - ignored), "连击")
}

/** Whether the unit that was hit strikes back. */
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
  return chance > 0 && roll(attacker, round(bend(chance, ConfigGlobal.vertigo_correct) / 100), "击晕")
}

/** The only roll that a draw equal to the threshold doesn't pass. */
export function checkSkillCirt(attacker: Unit): boolean {
  return roll(attacker, get(attacker, AttribDefine.skill_crit_rate), "击晕", 1)
}

export function checkNormailHpsteal1(attacker: Unit, target: Unit): boolean {
  const chance = round(get(attacker, AttribDefine.hpsteal_rate) - get(target, AttribDefine.hpsteal_res))
  return roll(attacker, chance, "击晕")
}

/** Draws only where there is a chance. */
function roll(unit: Unit, chance: number, word: string, below = 0): boolean {
  const till = roundInt(10000 * chance)
  if (till <= 0) return false
  const { battleMain } = unit
  const draw = battleMain.random.randomInt(0, 10000)
  if (battleMain.printLogFlag) battleMain.printLogDebug(`${word} rand: ${draw} tem: ${till}`)
  return draw <= till - below
}

/** A chance in per cent on the curve that the exponent, in ten-thousandths, gives. */
function bend(chance: number, exponent: number): number {
  return round(100 * chance) ** round(exponent / 10000)
}

function get(unit: Unit, attribute: AttribDefine): number {
  return unit.data.getAttrib(attribute)
}
