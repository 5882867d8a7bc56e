/*
 * Ties the `action` text of a skill row to the class that handles it. The keys must match the
 * table's texts exactly, odd spellings included; starting a skill whose text has no entry fails
 * with an error.
 */
import type { SkillHandleBase } from "./SkillHandleBase"
import { SkillHandleBossEffect } from "./SkillHandleBossEffect"
import { SkillHandleCounter } from "./SkillHandleCounter"
import { SkillHandleEffect } from "./SkillHandleEffect"
import { SkillHandleNormal } from "./SkillHandleNormal"
import { SkillHandlePassive } from "./SkillHandlePassive"
import { SkillHandlePassive1 } from "./SkillHandlePassive1"
import { SkillHandleRandomSkill } from "./SkillHandleRandomSkill"
import { SkillHandleThiefNormal } from "./SkillHandleThiefNormal"
import type { SkillRunner } from "./SkillRunner"

/**
 * The map below reads the classes while this module loads, so an import cycle must not reach it
 * before they are defined.
 */
type SkillHandleClass = new (runner: SkillRunner) => SkillHandleBase

/** Skill handlers by the `action` of the skill table. */
export const skillMap: ReadonlyMap<string, SkillHandleClass> = new Map<string, SkillHandleClass>([
  ["normal", SkillHandleNormal],
  ["counter", SkillHandleCounter],
  ["effect", SkillHandleEffect],
  ["boss_effect", SkillHandleBossEffect],
  ["passive", SkillHandlePassive],
  ["passive_artiact", SkillHandlePassive1],
  ["passive_randomskill", SkillHandleRandomSkill],
  ["thief_normal", SkillHandleThiefNormal],
])
