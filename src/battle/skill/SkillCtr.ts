import { FixMath } from "../../base/FixMath"
import type { V2 } from "../../base/V2"
import { AttribDefine } from "../../config/contract/attributes"
import { EffectTriggerType, TargetFilter, UnityType } from "../enums"
import type { Unit } from "../unit/Unit"
import type { UnitData } from "../unit/UnitData"
import { Skill, SkillState } from "./Skill"
import { SkillRunner } from "./SkillRunner"

const { round } = FixMath

/** Longest chain of critical skill hits and reactions. At a critical chance of 100 % it would never end by itself. */
const MAX_CRIT_CHAIN = 100

/** A reaction that `skill_effect` buffs add to a unit: an effect or a skill that runs on an event. */
export interface SkillEffectEntry {
  /** Id of a skill effect if `useType` is 0, of a skill if it is 1. */
  readonly id: number
  /** Number of buffs that hold the entry. */
  num: number
  /** The skill use that added the entry. Its skill supplies the coefficients. */
  readonly runner: SkillRunner
  readonly triggerType: EffectTriggerType
  /** The entry runs on every `limit`-th event; on each event if `limit` is 0 or less. */
  readonly limit: number
  readonly useType: number
  /** For `USE_SKILL`: ids of the skills that trigger the entry. Empty for all skills. */
  readonly param5: readonly number[]
}

/** Updates a unit's running skill uses, charges its skills and runs its reactions to events. */
export class SkillCtr {
  readonly list: SkillRunner[] = []
  private _owner!: Unit
  readonly skillEffects: SkillEffectEntry[] = []
  private _isLoadPassive = false
  private _isLoadPetPassive = false
  /** Number of critical skill hits in the current chain. Reactions to such a hit can cause further ones. */
  #critChain = 0
  /** Number of `checkTriggerCount` calls by trigger type. */
  private readonly _triggerCount: number[] = []

  init(owner: Unit): void {
    this._owner = owner
  }

  get isLoadPassive(): boolean {
    return this._isLoadPassive
  }

  /** Skill uses that start during the loop are updated in the same frame. */
  onUpdate(dt: number): void {
    const { list } = this
    for (let i = 0; i < list.length; ) {
      const runner = list[i]!
      runner.onUpdate(dt)
      if (runner.isStop) {
        runner.stop()
        runner.destroy()
        list.splice(i, 1)
      } else {
        i++
      }
    }
    this.#chargeAttack(dt)
    this.#chargeSkills(dt)
  }

  // ---- starting skills

  addRunner(runner: SkillRunner): void {
    const { battleMain, unitId } = this._owner
    if (battleMain.printLogFlag) {
      battleMain.printLogDebug(`run skill, id ${unitId}, skill_id ${runner.useSkill.config.id}`)
    }
    this.list.push(runner)
  }

  /** Starts any skill at level 1 without interrupting the unit's current action. */
  addSkill(skillId: number): Skill | undefined {
    const skill = this._owner.battleMain.unitMgr.newSkill(skillId, 1)
    if (!skill) return undefined
    skill.triggerEffect = false
    this.#run(skill, true, false)
    return skill
  }

  /** Starts a passive skill that the fight mode grants for the whole fight. */
  addChapterBuff(skillId: number): void {
    const config = this._owner.battleMain.tables.Skill.getDataByKey(skillId)
    if (!config) throw new Error(`副本buff技能ID:${skillId}不存在!!!`)
    const skill = new Skill()
    skill.config = config
    skill.level = 1
    skill.skillDam = config.skillPar
    this.#run(skill, false, true)
  }

  /** Starts the unit's passive skills. Later calls in the same fight do nothing. */
  loadPassiveSkill(): void {
    if (this._isLoadPassive) return
    this._isLoadPassive = true
    for (const skill of this._owner.data.passiveSkillList ?? []) this.#run(skill, false, true)
  }

  /** Gives the unit's pets the skills from its pet passives. Repeated calls do nothing. */
  loadPetPassiveSkill(): void {
    if (this._isLoadPetPassive) return
    this._isLoadPetPassive = true
    const { unitMgr } = this._owner.battleMain
    this.#forPets((skill, pet) => {
      const [races, skillId] = skill.config.addSkill
      if (!skillId || !races.includes(pet.config.petrace)) return
      const added = unitMgr.addSkill(pet.data, skillId, 0)
      if (!added) return
      added.skillDam = skill.skillDam
      added.parentSkillId = skill.config.id
    })
  }

  /** Removes those skills from the pets. The next `loadPetPassiveSkill` adds them again, also to new pets. */
  unloadPetPassiveSkill(): void {
    if (!this._isLoadPetPassive) return
    this._isLoadPetPassive = false
    this.#forPets((skill, pet) => {
      const skills = pet.data.skillList ?? []
      const index = skills.findIndex(s => s.parentSkillId === skill.config.id)
      if (index >= 0) skills.splice(index, 1)
    })
  }

  /**
   * Replaces the passive skills during the fight. Skills whose level is unchanged keep running. Skills with lasting
   * buffs change only in the next fight, because their buffs can't be removed.
   */
  changePassiveSkills({ passiveSkillList: next = [], petPassiveSkillList: nextForPets = [] }: UnitData): void {
    const { data } = this._owner
    const current = data.passiveSkillList ?? []
    const removed = current.filter(skill => isRepeating(skill) && !next.some(other => isSame(skill, other)))
    const added = next.filter(skill => isRepeating(skill) && !current.some(other => isSame(skill, other)))
    for (const runner of this.list) if (removed.includes(runner.useSkill)) runner.stop()
    data.passiveSkillList = [...current.filter(skill => !removed.includes(skill)), ...added]
    if (this._isLoadPassive) for (const skill of added) this.#run(skill, false, true)

    const forPets = data.petPassiveSkillList ?? []
    const isUnchanged =
      forPets.length === nextForPets.length && forPets.every((skill, i) => isSame(skill, nextForPets[i]!))
    if (isUnchanged) return
    this.unloadPetPassiveSkill()
    data.petPassiveSkillList = nextForPets
  }

  // ---- reactions

  /** Counts an event. Returns true on every `limit`-th call, and always if `limit` is 0 or less. */
  checkTriggerCount(kind: EffectTriggerType, limit: number): boolean {
    const count = (this._triggerCount[kind] ?? 0) + 1
    this._triggerCount[kind] = count
    return limit <= 0 || count % limit === 0
  }

  /** Adds a reaction. If the id is already present, only its holder count is raised. */
  addSkillEffect(
    id: number,
    runner: SkillRunner,
    triggerType: EffectTriggerType,
    limit: number,
    useType: number,
    param5: readonly number[],
  ): void {
    let entry = this.skillEffects.find(e => e.id === id)
    if (!entry) {
      entry = { id, num: 0, runner, triggerType, limit, useType, param5 }
      this.skillEffects.push(entry)
    }
    entry.num++
  }

  removeSkillEffect(id: number): void {
    const index = this.skillEffects.findIndex(e => e.id === id)
    if (index >= 0 && --this.skillEffects[index]!.num === 0) this.skillEffects.splice(index, 1)
  }

  /** Runs the unit's reactions to an event. Effects run in `by` or, by default, in the use that added the entry. */
  react(event: EffectTriggerType, position: Readonly<V2>, target?: Unit, by?: SkillRunner): void {
    const isCrit = event === EffectTriggerType.SKILL_CRIT
    const isFirst = this.#critChain === 0
    if (isCrit && ++this.#critChain > MAX_CRIT_CHAIN) return
    const entries = this.skillEffects
    for (let i = 0; i < entries.length; i++) {
      const entry = entries[i]!
      const { triggerType } = entry
      if (!matches(triggerType, event) || !this.checkTriggerCount(triggerType, entry.limit)) continue
      this.runSkillEffect(entry, position, target, by)
    }
    if (isCrit && isFirst) this.#critChain = 0
  }

  runSkillEffect(entry: SkillEffectEntry, position: Readonly<V2>, target?: Unit, by = entry.runner): void {
    if (entry.useType === 0) by.addTask(entry.id, position, entry.runner, target)
    else if (entry.useType === 1) this.addSkill(entry.id)
  }

  // ---- stopping

  interrupt(): void {
    for (const runner of this.list) runner.interrupt()
  }

  reset(): void {
    for (const runner of this.list) {
      runner.stop()
      runner.destroy()
    }
    this.list.length = 0
    this.skillEffects.length = 0
    this._triggerCount.length = 0
    this._isLoadPassive = false
    this._isLoadPetPassive = false
  }

  // ---- internals

  #run(skill: Skill, animationLock: boolean, passive: boolean): void {
    const runner = new SkillRunner()
    runner.init(this._owner, skill, animationLock)
    runner.start(passive)
    this.addRunner(runner)
  }

  #chargeAttack(dt: number): void {
    const { attack } = this._owner.data
    if (attack?.state !== SkillState.Charging) return
    const cooldown = round(1 / Math.max(0.01, this._owner.data.getAttrib(AttribDefine.att_speed)))
    attack.currenCd = Math.min(round(attack.currenCd + dt), cooldown)
    if (attack.currenCd >= cooldown) attack.state = SkillState.Ready
  }

  #chargeSkills(dt: number): void {
    const { data, battleMain } = this._owner
    const skills = data.skillList
    if (!skills || skills.length === 0) return
    const recovery = data.getAttrib(AttribDefine.power_recovery)
    for (let i = 0; i < skills.length; i++) {
      const skill = skills[i]!
      if (skill.state !== SkillState.Charging) continue
      const { powerRecovery, maxPower } = skill.config
      const gain = round(round(round(powerRecovery * recovery) * dt) * battleMain.skillCd)
      skill.currenPower = Math.min(round(skill.currenPower + gain), maxPower)
      skill.currenCd = 0
      skill.checkState()
    }
  }

  /** Calls `fn` for each combination of pet passive and pet of this unit. */
  #forPets(fn: (skill: Skill, pet: Unit) => void): void {
    const { petPassiveSkillList: skills } = this._owner.data
    if (!skills?.length) return
    const pets = this._owner.battleMain.unitMgr.findTarget(this._owner, TargetFilter.CastPartner)
    for (const skill of skills) {
      for (const pet of pets) if (pet.config.type === UnityType.Partner) fn(skill, pet)
    }
  }
}

function isSame(a: Skill, b: Skill): boolean {
  return a.config === b.config && a.level === b.level
}

/** Whether a passive skill repeats its effects and has no lasting buffs, so that it can be stopped at any time. */
function isRepeating({ config }: Skill): boolean {
  return config.releaseTime > 0 && !config.buffGroup.length
}

/** `NORMAL_DOUBLE_ATTACK` matches both the first and the second hit of a normal attack. */
function matches(triggerType: EffectTriggerType, event: EffectTriggerType): boolean {
  if (triggerType === event) return true
  if (triggerType !== EffectTriggerType.NORMAL_DOUBLE_ATTACK) return false
  return event === EffectTriggerType.NORMAL_ATTACK || event === EffectTriggerType.DOUBLE_ATTACK
}
