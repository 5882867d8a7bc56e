import { FixMath } from "../../base/FixMath"
import type { V2 } from "../../base/V2"
import { AttribDefine } from "../attr/AttribDefine"
import { EffectTriggerType, TargetFilter, UnityType } from "../enums"
import type { Unit } from "../unit/Unit"
import type { UnitData } from "../unit/UnitData"
import { Skill, SkillState } from "./Skill"
import { SkillRunner } from "./SkillRunner"

const { round } = FixMath

/** What a unit does on an event of its fight, lent to it by a buff. */
export interface SkillEffectEntry {
  /** An effect where `useType` is 0, a skill where it is 1. */
  readonly id: number
  /** How many buffs hold the entry. */
  num: number
  /** The use that lent it: its skill's coefficients count. */
  readonly runner: SkillRunner
  readonly triggerType: EffectTriggerType
  /** Goes off every so many times; 0 or less: always. */
  readonly limit: number
  readonly useType: number
  /** The skills whose use sets it off; none: all of them. */
  readonly param5: readonly number[]
}

/** A unit's uses of skills, their charging, and what the unit does beside on certain events. */
export class SkillCtr {
  readonly list: SkillRunner[] = []
  private _owner!: Unit
  readonly skillEffects: SkillEffectEntry[] = []
  private _isLoadPassive = false
  private _isLoadPetPassive = false
  /** An answer to a critical skill hit is under way: critical hits of its own aren't answered. */
  #isAnsweringCrit = false
  /** How often each kind of event was asked for. */
  private readonly _triggerCount: number[] = []

  init(owner: Unit): void {
    this._owner = owner
  }

  get isLoadPassive(): boolean {
    return this._isLoadPassive
  }

  /** Uses that start during the pass still get their first update in it. */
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

  /** Uses a skill that the unit needn't have, beside whatever the unit is doing. */
  addSkill(skillId: number): Skill | undefined {
    const skill = this._owner.battleMain.unitMgr.newSkill(skillId, 1)
    if (!skill) return undefined
    skill.triggerEffect = false
    this.#run(skill, true, false)
    return skill
  }

  /** A skill that the fight's mode gives the unit for the whole fight. */
  addChapterBuff(skillId: number): void {
    const config = this._owner.battleMain.tables.Skill.getDataByKey(skillId)
    if (!config) throw new Error(`副本buff技能ID:${skillId}不存在!!!`)
    const skill = new Skill()
    skill.config = config
    skill.level = 1
    skill.skillDam = config.skillPar
    this.#run(skill, false, true)
  }

  /** Does its work once a fight. */
  loadPassiveSkill(): void {
    if (this._isLoadPassive) return
    this._isLoadPassive = true
    for (const skill of this._owner.data.passiveSkillList ?? []) this.#run(skill, false, true)
  }

  /** Gives the owner's pets the skills that its passives have for them. Does its work once a fight. */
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

  /** Takes those skills back; pets that come later get them anew. */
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
   * Replaces the passive skills during the fight. Skills that keep their level go on. Those that give lasting buffs
   * only change with the next fight, because the buffs can't be taken back.
   */
  changePassiveSkills({ passiveSkillList: next = [], petPassiveSkillList: nextForPets = [] }: UnitData): void {
    const { data } = this._owner
    const before = data.passiveSkillList ?? []
    const gone = before.filter(skill => isRepeating(skill) && !next.some(other => isSame(skill, other)))
    const added = next.filter(skill => isRepeating(skill) && !before.some(other => isSame(skill, other)))
    for (const runner of this.list) if (gone.includes(runner.useSkill)) runner.stop()
    data.passiveSkillList = [...before.filter(skill => !gone.includes(skill)), ...added]
    if (this._isLoadPassive) for (const skill of added) this.#run(skill, false, true)

    const forPets = data.petPassiveSkillList ?? []
    const isUnchanged =
      forPets.length === nextForPets.length && forPets.every((skill, i) => isSame(skill, nextForPets[i]!))
    if (isUnchanged) return
    this.unloadPetPassiveSkill()
    data.petPassiveSkillList = nextForPets
  }

  // ---- reactions

  /** Counts the event, and tells whether it is one of those that count. */
  checkTriggerCount(kind: EffectTriggerType, limit: number): boolean {
    const count = (this._triggerCount[kind] ?? 0) + 1
    this._triggerCount[kind] = count
    return limit <= 0 || count % limit === 0
  }

  /** An id is held once: who lends it again only keeps it longer. */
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

  /** An event took place: does what the unit has for it. Effects run as part of the use that lent them, or of `by`. */
  react(event: EffectTriggerType, position: Readonly<V2>, target?: Unit, by?: SkillRunner): void {
    const isCrit = event === EffectTriggerType.SKILL_CRIT
    if (isCrit && this.#isAnsweringCrit) return
    if (isCrit) this.#isAnsweringCrit = true
    const entries = this.skillEffects
    for (let i = 0; i < entries.length; i++) {
      const entry = entries[i]!
      const { triggerType } = entry
      if (!isFor(triggerType, event) || !this.checkTriggerCount(triggerType, entry.limit)) continue
      this.runSkillEffect(entry, position, target, by)
    }
    if (isCrit) this.#isAnsweringCrit = false
  }

  runSkillEffect(entry: SkillEffectEntry, position: Readonly<V2>, target?: Unit, by = entry.runner): void {
    if (entry.useType === 0) by.addTask(entry.id, position, entry.runner, target)
    else if (entry.useType === 1) this.addSkill(entry.id)
  }

  // ---- the end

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

  // ---- inner workings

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

  /** Calls back for every passive that is for pets with every pet of this unit. */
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

/** Whether a passive skill acts again and again, and leaves nothing behind when it stops. */
function isRepeating({ config }: Skill): boolean {
  return config.releaseTime > 0 && !config.buffGroup.length
}

/** One kind waits for the first hits of normal attacks as well as for the second ones. */
function isFor(kind: EffectTriggerType, event: EffectTriggerType): boolean {
  if (kind === event) return true
  if (kind !== EffectTriggerType.NORMAL_DOUBLE_ATTACK) return false
  return event === EffectTriggerType.NORMAL_ATTACK || event === EffectTriggerType.DOUBLE_ATTACK
}
