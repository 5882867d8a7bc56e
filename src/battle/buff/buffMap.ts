/*
 * Turns a table of buff classes into a map from a row's `action` to a function that creates the
 * matching buff. The map is built once, when the module loads, and each table row gets its own
 * object pool. A caller looks up the action, passes the config row, and receives a pooled instance
 * with its row, id, group and pool already set. A new kind of buff therefore needs an import and a
 * table row here.
 */
import { ObjectPool } from "../../base/ObjectPool"
import type { BuffRow } from "../rows"
import type { Buff } from "./Buff"
import { BuffAddBuffToTarget } from "./BuffAddBuffToTarget"
import { BuffAddBuffTrigger } from "./BuffAddBuffTrigger"
import { BuffAttackAdd } from "./BuffAttackAdd"
import { BuffAttrib } from "./BuffAttrib"
import { BuffAttribCondition } from "./BuffAttribCondition"
import { BuffAttribContinue } from "./BuffAttribContinue"
import { BuffAttribConvert } from "./BuffAttribConvert"
import { BuffBleed } from "./BuffBleed"
import { BuffBlock } from "./BuffBlock"
import { BuffCallUnit } from "./BuffCallUnit"
import { BuffBreakShield, BuffClear } from "./BuffClear"
import { BuffDamageAdd } from "./BuffDamageAdd"
import { BuffDelayDamage } from "./BuffDelayDamage"
import { BuffDirectKill } from "./BuffDirectKill"
import { BuffDotDamage } from "./BuffDotDamage"
import { BuffDoubleTrigger } from "./BuffDoubleTrigger"
import { BuffHpChangeTrigger } from "./BuffHpChangeTrigger"
import { BuffImmuneDeath } from "./BuffImmuneDeath"
import { BuffPauseCd } from "./BuffPauseCd"
import { BuffRandomBuff } from "./BuffRandomBuff"
import { BuffRecord } from "./BuffRecord"
import { BuffRecoverPower } from "./BuffRecoverPower"
import { BuffResetCd } from "./BuffResetCd"
import { BuffShareDamage } from "./BuffShareDamage"
import { BuffShield } from "./BuffShield"
import { BuffSkillEffect } from "./BuffSkillEffect"
import { BuffSkillFragileAdd } from "./BuffSkillFragileAdd"
import { BuffSkillHpHurt } from "./BuffSkillHpHurt"
import { BuffSkillValue } from "./BuffSkillValue"
import { BuffState } from "./BuffState"
import { BuffStateTrigger } from "./BuffStateTrigger"
import { BuffTaunt } from "./BuffTaunt"
import { BuffThrowHit } from "./BuffThrowHit"
import { BuffTotalDamageTrigger } from "./BuffTotalDamageTrigger"
import { BuffTrap } from "./BuffTrap"
import { BuffTrigerByUType } from "./BuffTrigerByUType"

/**
 * The constructor takes no arguments because the pool creates instances without knowing a config
 * row. Everything specific to a row is assigned afterwards in `alloc`.
 */
type BuffClass = new () => Buff
/**
 * The row has to belong to the action under which the function was found. Nothing here compares
 * the two, and classes such as `BuffState` read `config.action` again later.
 */
type BuffAlloc = (row: BuffRow) => Buff

/** Class, number of free instances that its pool keeps, and the `action` values that use it. */
const CLASSES: readonly (readonly [BuffClass, number, readonly string[]])[] = [
  // Damage, healing and shields
  [BuffSkillValue, 100, ["skill_value"]],
  [BuffSkillHpHurt, 20, ["hp_hurt"]],
  [BuffBleed, 20, ["bleed"]],
  [BuffDirectKill, 30, ["direct_kill"]],
  [BuffDotDamage, 30, ["dotdamage"]],
  [BuffDelayDamage, 10, ["delaydamage"]],
  [BuffShareDamage, 30, ["sharedamage"]],
  [BuffShield, 30, ["shield"]],
  [BuffBlock, 30, ["block"]],
  [BuffBreakShield, 10, ["break_shield"]],
  [BuffImmuneDeath, 20, ["immune_death"]],
  [BuffAttackAdd, 50, ["attack_add"]],
  [BuffDamageAdd, 30, ["skill_damage_add"]],
  [BuffDamageAdd, 30, ["unit_call_damage_add"]],
  [BuffSkillFragileAdd, 30, ["fragile_effect"]],

  // Attributes, skills and summons
  [BuffAttrib, 30, ["attrib"]],
  [BuffAttribContinue, 30, ["attrib_continue"]],
  [BuffAttribCondition, 30, ["attrib_condition"]],
  [BuffAttribConvert, 30, ["attrib_convert"]],
  [BuffTaunt, 30, ["taunt"]],
  [BuffRecoverPower, 30, ["recover_power"]],
  [BuffPauseCd, 10, ["pause_cd"]],
  [BuffResetCd, 10, ["reset_cd"]],
  [BuffSkillEffect, 30, ["skill_effect"]],
  [BuffCallUnit, 10, ["call_unit"]],
  [BuffTrap, 10, ["trap"]],
  [BuffRecord, 30, ["use_skill_add"]],
  [BuffRecord, 20, ["skill_counter"]],
  [BuffRecord, 30, ["double_hit_num"]],
  [BuffRecord, 50, ["trigger_bullet"]],

  // Triggers
  [BuffStateTrigger, 10, ["state_triger", "statetrigger"]],
  [BuffDoubleTrigger, 10, ["double_trigger"]],
  [BuffAddBuffTrigger, 10, ["addbuff_trigger"]],
  [BuffAddBuffToTarget, 30, ["addbuff_to_target"]],
  [BuffHpChangeTrigger, 10, ["hpchange_trigger"]],
  [BuffTotalDamageTrigger, 10, ["total_damage_trigger"]],
  [BuffTrigerByUType, 10, ["triger_by_uType"]],
  [BuffRandomBuff, 30, ["random_buff"]],
  [BuffClear, 30, ["clear"]],
  [BuffRecord, 2, ["ignore_buff"]],

  // Control and protection
  [BuffState, 30, ["dizz"]],
  [BuffState, 30, ["ban_act"]],
  [BuffState, 30, ["ban_skill"]],
  [BuffState, 30, ["bound"]],
  [BuffState, 30, ["invincible"]],
  [BuffState, 30, ["not_controll"]],
  [BuffState, 30, ["not_get_damage"]],
  [BuffThrowHit, 30, ["throw_hit"]],
]

/** Functions that create a buff from its row, by the row's `action`. */
export const buffMap: ReadonlyMap<string, BuffAlloc> = new Map(
  CLASSES.flatMap(([buffClass, keep, actions]) => {
    // Created per table row, not per class. `BuffState` has seven rows that keep 30 each, so up to
    // 210 free instances of it can exist, and a burst of one action doesn't use up the free
    // instances of another.
    const pool = new ObjectPool(buffClass, keep)
    const alloc = (row: BuffRow): Buff => {
      // May be an instance that has been used before, so its fields can still hold values of an
      // earlier run. The four assignments below replace the shared ones; private state such as
      // `BuffTrap`'s time is reset by the class itself in `onBegin`.
      const buff = pool.alloc()
      // Remembers the origin, since a class with several rows has several pools and the class
      // alone doesn't tell which one is meant.
      buff.pool = pool
      buff.config = row
      buff.id = row.id
      buff.buffType = row.group
      return buff
    }
    // Both spellings `state_triger` and `statetrigger` get the same function and so share one pool
    // of 10. An action listed twice in the table would silently use its last entry, as a `Map`
    // keeps the last value for a key.
    return actions.map(action => [action, alloc] as const)
  }),
)
