/*
 * Builds skills from the config tables and files them in a unit's data. `addSkill` gets the skill
 * from `newSkill` and picks the list by the type in its config. A missing table row throws, while
 * a skill of type `PASSIVE_ADD` gives undefined and enters no list.
 */
import { printLogErr } from "../../base/log"
import type { Tables } from "../../config/Tables"
import { SkillType } from "../enums"
import { Skill } from "../skill/Skill"
import type { UnitData } from "./UnitData"

/** Creates a skill. Returns undefined for passive skills whose bonuses the received attributes already contain. */
export function newSkill(tables: Tables, skillId: number, level: number): Skill | undefined {
  const config = tables.Skill.getDataByKey(skillId)
  if (!config) throw new Error(`技能表:[${skillId}]缺少配置!`)
  if (config.type === SkillType.PASSIVE_ADD) {
    printLogErr(`${skillId}:被动技能属性加成（服务器）`)
    return undefined
  }
  const skill = new Skill()
  skill.config = config
  skill.level = level
  skill.currenPower = config.initialPower
  skill.checkState()
  // Level 0 needs no row in `Skill_level`, and `skillDam` then keeps the value it has in a new
  // `Skill`.
  if (level > 0) {
    const row = tables.Skill_level.getDataByKeys("id", skillId, "level", level)
    if (!row) throw new Error(`技能等级表:[${skillId}]缺少配置!`)
    skill.skillDam = row.skillCoefficient
  }
  return skill
}

/** Creates a skill and adds it to the unit's list for its type. */
export function addSkill(data: UnitData, skillId: number, level: number): Skill | undefined {
  const skill = newSkill(data.tables, skillId, level)
  if (!skill) return undefined
  // A list is created with its first skill, so code that reads these lists must allow for
  // undefined.
  switch (skill.config.type) {
    case SkillType.PASSIVE_EFFECT:
      data.passiveSkillList ??= []
      data.passiveSkillList.push(skill)
      break
    case SkillType.PARTNER_SKILL:
      data.petPassiveSkillList ??= []
      data.petPassiveSkillList.push(skill)
      break
    default:
      data.skillList ??= []
      data.skillList.push(skill)
  }
  return skill
}
