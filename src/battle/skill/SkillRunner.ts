import { FixMath } from "../../base/FixMath"
import { GlobalDefine } from "../../base/GlobalDefine"
import type { V2 } from "../../base/V2"
import { AttribDefine, SkillFact } from "../../config/contract/attributes"
import { MetaAttrib } from "../attr/MetaAttrib"
import { type Buff, ENDLESS } from "../buff/Buff"
import { freeBuffList } from "../buff/BuffCtr"
import { buffMap } from "../buff/buffMap"
import { Bullet } from "../bullet/Bullet"
import {
  BindType,
  BuffGroupType,
  ChapterType,
  EffectTriggerType,
  HealthType,
  SpBuffState,
  StateTrigerType,
  StateType,
  type TargetFilter,
  TargetSelectFilter,
  UnityType,
} from "../enums"
import type { AppearanceRow, BuffRow, TrapRow } from "../rows"
import type { BattleMain } from "../runner/BattleMain"
import type { Unit } from "../unit/Unit"
import type { UnitCall } from "../unit/UnitCall"
import { UnitData } from "../unit/UnitData"
import { type Skill, SkillState } from "./Skill"
import type { SkillEffectTask } from "./SkillEffectTask"
import type { SkillHandleBase } from "./SkillHandleBase"
import { skillMap } from "./skillMap"
import { Trap } from "./Trap"

const { round, roundInt } = FixMath

/**
 * Actions of the buffs that units immune to control refuse. The misspelt "ban_skil" matches no buff, so `ban_skill`
 * buffs are accepted. Correcting it would change fight results.
 */
const CONTROL_ACTIONS: readonly string[] = ["dizz", "ban_skil", "throw_hit", "bound", "ban_act"]

/** Taunt value that puts summoned units at the top of every threat list. */
const CALL_TAUNT = 999999999999999

/** An attribute that a summoned unit copies: its id, a factor, and 1 if `ownerScale` multiplies the factor. */
export type AttributeScale = readonly [attribute: number, scale: number, grows: number]

/**
 * One use of a skill. It lasts until everything that it started has ended: bullets, traps, effect tasks and timers.
 * Handlers, bullets, traps and buffs act on units through its methods.
 */
export class SkillRunner {
  battleMain!: BattleMain
  private _owner!: Unit
  private _useSkill!: Skill
  private _skillAction?: (bindOffset?: readonly number[]) => void
  private _interrupt = false
  /** The number of running parts: the cast, and each of its bullets, traps, tasks and timers. At 0 the runner ends. */
  private _run = 0
  /** Whether the end of the caster's animation interrupts the use. */
  triggerEndEvent = true
  private _skillHandle!: SkillHandleBase
  private _target?: Unit
  private _passive = false
  private readonly _bulletList: Bullet[] = []
  /** Whether the use may not change the caster's animation. */
  private _limitModelAction = false
  private readonly _trapList: Trap[] = []
  private _configWeapon?: AppearanceRow

  // ---- life cycle

  init(caster: Unit, skill: Skill, animationLock = false): void {
    this.battleMain = caster.battleMain
    this._owner = caster
    this._useSkill = skill
    this._limitModelAction = animationLock
  }

  start(passive = false): void {
    const { _owner: cast, _useSkill: skill } = this
    const { id, action } = skill.config
    this._passive = passive
    this.pushRun()
    const handlerClass = skillMap.get(action)
    if (!handlerClass) throw new Error(`技能id:${id} action标记不存在！`)
    const look = cast.weapon || cast.config.apperanceID
    this._configWeapon = look ? this.battleMain.tables.Appearance.getDataByKey(look) : undefined
    this._skillHandle = new handlerClass(this)
    if (this.isNormalAct) {
      this.resetPower()
    } else {
      skill.state = SkillState.Releasing
      skill.currenPower = 0
    }
    this._skillHandle.beginRun()
    if (passive) return

    if (cast.config.type === UnityType.Boss) this.#recordAttack()
    if (cast.curTarget) this._target = cast.curTarget.unit
    if (!this._limitModelAction && !this._interrupt) {
      cast.animatorctr.addEvent("OnAction", this.onModeActionEvent, this)
      cast.animatorctr.addEvent("OnEnd", this.onModeActionEnd, this)
    }
  }

  onUpdate(dt: number): void {
    if (this._run <= 0) return
    const { _bulletList: bullets, _trapList: traps } = this
    for (let i = 0; i < bullets.length; ) {
      const bullet = bullets[i]!
      if (bullet.isStop) {
        bullet.destroy()
        bullets.splice(i, 1)
        this.popRun()
      } else {
        bullet.onUpdate(dt)
        i++
      }
    }
    for (let i = 0; i < traps.length; ) {
      const trap = traps[i]!
      if (trap.isStop) {
        Trap.free(trap)
        traps.splice(i, 1)
        this.popRun()
      } else {
        trap.onUpdate(dt)
        i++
      }
    }
    this._skillHandle.onUpdate(dt)
    if (this._target?.isDestroy) this._target = undefined
  }

  /** Ends the use itself. Its pending bullets, traps, tasks and timers continue. */
  interrupt(): void {
    if (this._interrupt) return
    this.popRun()
    this._interrupt = true
    this._skillHandle.onInterrupt()
    if (this._passive) return
    const { statectr, animatorctr } = this._owner
    if (statectr.currentStateType === StateType.Skill) statectr.lockCurrenState = false
    if (!this._limitModelAction) {
      animatorctr.removeEvent("OnAction", this.onModeActionEvent, this)
      animatorctr.removeEvent("OnEnd", this.onModeActionEnd, this)
    }
  }

  stop(): void {
    if (this._run > 0) this._run = 0
  }

  destroy(): void {
    for (const bullet of this._bulletList) bullet.destroy()
    for (const trap of this._trapList) Trap.free(trap)
    this._bulletList.length = 0
    this._trapList.length = 0
    this._skillHandle?.destroy()
  }

  pushRun(): void {
    this._run++
  }

  popRun(): void {
    this._run--
  }

  /** Starts charging the skill from 0, or makes it ready at once if `resetCd` is set. */
  resetPower(): void {
    const skill = this._useSkill
    skill.currenCd = 0
    if (skill.resetCd) {
      skill.currenPower = skill.config.maxPower
      skill.currenRelease = 0
      skill.checkState()
      skill.resetCd = false
    } else {
      skill.state = SkillState.Charging
      skill.currenPower = 0
    }
  }

  // ---- properties

  get cast(): Unit {
    return this._owner
  }

  get useSkill(): Skill {
    return this._useSkill
  }

  get isNormalAct(): boolean {
    return this._useSkill === this._owner.data.attack
  }

  get isPassive(): boolean {
    return this._passive
  }

  get isStop(): boolean {
    return this._run <= 0
  }

  get isInterrupt(): boolean {
    return this._interrupt
  }

  /** The appearance row that sets the bullet, sounds and animation of the caster's normal attack. */
  get configWeapon(): AppearanceRow | undefined {
    return this._configWeapon
  }

  // ---- animation

  /** Plays an animation of the caster. With `endInterrupts` the end of the animation interrupts the use. */
  changeModeAction(endInterrupts: boolean, name: string, speed = 1): void {
    if (this._limitModelAction) throw new Error(`技能:${this._useSkill.config.id} 限制改变施放者动作`)
    this.triggerEndEvent = endInterrupts
    this._owner.animatorctr.changeState(name, true, speed)
  }

  /** Sets the function to call at each action mark of the animation. */
  nextTriggerAction(action: (bindOffset?: readonly number[]) => void): void {
    this._skillAction = action
  }

  onModeActionEvent(bindOffset?: readonly number[]): void {
    this._skillAction?.(bindOffset)
  }

  onModeActionEnd(): void {
    if (this.triggerEndEvent) this.interrupt()
  }

  /** Returns the playback speed that fits an attack animation to the caster's attack speed, at least 1. */
  getActSpeed(name: string, factor = 1): number {
    const { animatorctr, data } = this._owner
    const frames = animatorctr.getFrames(name)
    if (!frames) return 1
    const attackSpeed = data.getAttrib(AttribDefine.att_speed)
    const speed = round(round(attackSpeed / round(30 / frames[0][0]!)) * factor)
    if (this.battleMain.printLogFlag) this.battleMain.printLogDebug(`att_speed:, ${attackSpeed} speed:, ${speed}`)
    return Math.max(speed, 1)
  }

  // ---- targets

  get lockTarget(): Unit | undefined {
    return this._target
  }

  set lockTarget(target: Unit | undefined) {
    this._target = target
  }

  /** Searches units. The list is shared: the next search overwrites it. */
  getTargets(
    filter: TargetFilter,
    range: number,
    center: Readonly<V2>,
    count = 1,
    select = TargetSelectFilter.NearTarget,
  ): readonly Unit[] {
    const { unitMgr } = this.battleMain
    return unitMgr.getTargetList(this._owner, unitMgr.findTarget(this._owner, filter, range, center), count, select)
  }

  // ---- acting on units

  /** Damages or heals a unit. The change is applied at the end of the frame. */
  healthTarget(target: Unit, value: number, kind: HealthType, addHatred = false): void {
    const cast = this._owner
    if (target.isDead || (cast.shamUnit && cast.teamId !== target.teamId)) return
    let amount = roundInt(value)
    if (addHatred) {
      target.hatredCtr.addHurtHatred(cast, amount || 1)
      cast.hatredCtr.addHurtHatred(target, amount || 1)
    }
    switch (kind) {
      case HealthType.Hurt:
      case HealthType.Hurt_Crit:
      case HealthType.Hurt_Double:
      case HealthType.Hurt_Double_Crit:
        if (!canBeHurt(target, amount) || delayDamage(target, amount)) return
        if (this.#shareDamage(target, amount, kind)) return
        amount = this.#hurt(target, amount)
        break
      case HealthType.Hurt_Share_Damage:
      case HealthType.Hurt_Share_Damage_Crit:
        if (!canBeHurt(target, amount) || delayDamage(target, amount)) return
        amount = this.#hurt(target, amount)
        break
      case HealthType.Hurt_Bleed:
        if (!amount || target.statectr.invincible > 0) return
        break
      case HealthType.Miss:
        target.buffCtr.triggerState(StateTrigerType.Miss)
        break
      case HealthType.Double_Act:
        target.buffCtr.triggerState(StateTrigerType.Double_Act)
        break
      case HealthType.Counter_Act:
        target.buffCtr.triggerState(StateTrigerType.Counter_Act)
        break
    }
    target.hit(cast, amount, kind, this._useSkill.config.id)
  }

  /**
   * Adds a buff to a unit for `time` seconds, −1 for no limit. Returns undefined if the unit refuses the buff or if the
   * buff takes effect immediately.
   */
  addBuff(target: Unit, buffId: number, time: number, skillPar = 0): Buff | undefined {
    if (target.isDead) return undefined
    const { buffCtr } = target
    const row = this.#buffRow(buffId)
    if (this.#isRefused(target, row)) return undefined

    const buff = newBuff(row)
    buff.skillPar = skillPar
    buff.currenTime = this.#buffTime(target, row, time)
    buff.runner = this
    if (row.action === "dizz") this.#logDizz(target)
    else if (row.action === "shield") this.#recordAttack()
    if (row.type === 0) {
      buff.owner = target
      buff.start()
      buff.destroy()
      return undefined
    }
    if (row.mutex === 3) {
      const present = buffCtr.getBuffListById(buffId)
      let running = 0
      for (const other of present) {
        other.currenTime = buff.currenTime
        if (other.isRunning) running++
      }
      if (row.add_max > 0 && running >= row.add_max) present.find(other => other.isRunning)!.stop()
      freeBuffList(present)
    } else if (row.mutex === 1) {
      buffCtr.stopBuffById(buffId)
    }
    buffCtr.addBuff(buff)

    const cast = this._owner
    if (cast.data.getBuffState(SpBuffState.AddBuffTrigger) > 0) {
      const duration = buff.currenTime
      const triggers = cast.buffCtr.getBuffByType(BuffGroupType.AddBuffTrigger)
      for (const trigger of triggers) trigger.onAddBuffTrigger(target, buffId, duration)
      freeBuffList(triggers)
    }
    return buff
  }

  /** Applies an immediate buff at a point instead of on a unit. */
  addBuffByPos(point: Readonly<V2>, buffId: number, time: number, skillPar = 0): void {
    const row = this.#buffRow(buffId)
    if (row.type !== 0) {
      throw new Error(`技能：${this._useSkill.config.id} BuffID：${buffId} 必须为立即生效删除类型!!`)
    }
    const buff = newBuff(row)
    buff.skillPar = skillPar
    buff.currenTime = time
    buff.runner = this
    buff.position.set(point)
    buff.start()
    buff.destroy()
  }

  /** Knocks the unit up and `push` units away from the caster. Returns false if the unit resists. */
  throwHit(target: Unit, height: number, duration: number, push: number): boolean {
    const direction = this._owner.position.x > target.position.x ? -1 : 1
    return target.throwHit(height, duration, roundInt(direction * push))
  }

  shake(range = 0.5, frequency = 100, time = 0.2): void {
    if (!this._passive) this.battleMain.mapCamera.startShake(range, frequency, time)
  }

  playSound(soundId: number): void {
    this.battleMain.playSound(soundId)
  }

  /**
   * Summons a unit for `lifeBase` seconds. `unitId` 0 summons an image of the caster. `randomY` adds a random offset to
   * `point` itself: if that is the position of a unit, the unit moves too.
   */
  addCallUnit(
    unitId: number,
    point: V2,
    lifeBase: number,
    attributeScales: readonly AttributeScale[],
    ownerScale = 0,
    randomY = true,
  ): UnitCall {
    const { _owner: cast, battleMain } = this
    const unit =
      unitId === 0
        ? battleMain.unitMgr.addUnitImageCall(imageOf(cast), cast.teamId)
        : battleMain.unitMgr.addUnitCall(unitId, cast.teamId)
    unit.tauntValue = CALL_TAUNT
    const offset = randomY ? battleMain.random.randomInt(-50, 50) : 0
    if (battleMain.printLogFlag) battleMain.printLogDebug(`召唤单位: rndY: ${offset}`)
    point.y = round(point.y + offset)
    unit.position = point
    unit.direction = cast.direction
    unit.lifeTime = this.getFact(lifeBase, SkillFact.time)
    unit.parent = cast
    unit.isCallType = true
    unit.shamUnit = cast.shamUnit
    // The colour of the bar depends on the parent, which is known only now.
    unit.setHpBar(unit.data)
    for (const [attribute, scale, grows] of attributeScales) {
      const factor = round(scale * (grows === 1 ? ownerScale : 1))
      unit.data.getAttribMeta(attribute).baseValue = round(cast.data.getAttribMeta(attribute).baseValue * factor)
    }
    unit.data.currenHp = unit.data.getAttrib(AttribDefine.hp)
    return unit
  }

  /** Returns a parameter of the skill with the caster's bonuses for it. */
  getFact(base: number, fact: SkillFact): number {
    return this._owner.data.getSkillFactAttrValue(base, this._useSkill.config.id, fact)
  }

  // ---- traps, bullets and tasks

  getTrapRow(trapId: number): TrapRow {
    const row = this.battleMain.tables.Trap.getDataByKey(trapId)
    if (!row) throw new Error(`技能：${this._useSkill.config.id} 陷阱ID：${trapId} 没找到!!`)
    return row
  }

  addTrap(trapId: number, point: Readonly<V2>, coefficient = 0): void {
    const trap = Trap.alloc(this.getTrapRow(trapId), point, coefficient)
    trap.runner = this
    this.pushRun()
    this._trapList.push(trap)
  }

  /** Shoots a bullet from the caster at the target. */
  addBullet(target: Unit | undefined, bulletId: number, track = true): Bullet | undefined {
    return this.addBullet1(target, this._owner.getBindPos(BindType.bp_lead), bulletId, track)
  }

  addBullet1(target: Unit | undefined, start: Readonly<V2>, bulletId: number, track = true): Bullet | undefined {
    return target && this.#launch(Bullet.alloc(this, bulletId, start, target, track))
  }

  addBulletToPos(destination: Readonly<V2>, start: Readonly<V2>, bulletId: number): Bullet {
    return this.#launch(Bullet.allocToPos(this, bulletId, start, destination))
  }

  addTask(effectId: number, point: Readonly<V2>, runner: SkillRunner, target?: Unit): SkillEffectTask | undefined {
    return this._skillHandle.addTask(effectId, point, runner, target)
  }

  onBulletAction(bullet: Bullet): void {
    this._skillHandle.onBulletAction(bullet)
  }

  // ---- internals

  #launch(bullet: Bullet): Bullet {
    this.pushRun()
    this._bulletList.push(bullet)
    return bullet
  }

  /** Applies the target's boss defence and runs its reactions to normal attacks. Returns the remaining damage. */
  #hurt(target: Unit, amount: number): number {
    const cast = this._owner
    let left = amount
    if (cast.config.type === UnityType.Boss) {
      left = roundInt(left * round(1 - target.data.getAttrib(AttribDefine.boss_def)))
    }
    if (this.isNormalAct) target.skillctr.react(EffectTriggerType.HIT, cast.position, cast)
    return left
  }

  /** Lets the caster's `sharedamage` buffs deal the damage instead. Returns false if there are none. */
  #shareDamage(target: Unit, amount: number, kind: HealthType): boolean {
    const buffs = this._owner.buffCtr.getBuffByType(BuffGroupType.SHARE_DAMAGE)
    const hasBuffs = buffs.length > 0
    for (const buff of buffs) buff.onShareDamageAction(amount, target, kind)
    freeBuffList(buffs)
    return hasBuffs
  }

  #buffRow(buffId: number): BuffRow {
    const row = this.battleMain.tables.Buff.getDataByKey(buffId)
    if (!row) throw new Error(`技能：${this._useSkill.config.id} BuffID：${buffId} 没找到!!`)
    return row
  }

  #isRefused(target: Unit, row: BuffRow): boolean {
    const { buffCtr, statectr } = target
    const ignoring = buffCtr.getFirstBuff(BuffGroupType.IGNORE_BUFFIDS)
    if (ignoring?.config.param5.includes(row.id)) return true
    if (row.mutex === 2 && buffCtr.getBuff(row.id)) return true
    return (statectr.notControlled > 0 || statectr.invincible > 0) && CONTROL_ACTIONS.includes(row.action)
  }

  /** Returns the duration of a buff after the target's resistance or bonus, in seconds. */
  #buffTime(target: Unit, { action }: BuffRow, time: number): number {
    if (time === ENDLESS) return time
    const { data } = target
    if (action === "dizz" || action === "ban_act") {
      const resist = data.getAttrib(AttribDefine.CONTROL_RES)
      return resist > 0 ? round(time - round(time * resist)) : time
    }
    if (action === "shield") {
      const extra = data.getAttrib(AttribDefine.shield_time_extra)
      return extra > 0 ? round(time + extra) : time
    }
    return time
  }

  #logDizz(target: Unit): void {
    const { battleMain, _owner: cast } = this
    const skillId = this._useSkill.config.id
    battleMain.addLogCount(cast.unitId, target.config.id, HealthType.Dizz, 0, target.teamId, skillId)
  }

  /** Records the skill use for team boss fights that run outside the game client. */
  #recordAttack(): void {
    if (GlobalDefine.CLIENT_TYPE || this.battleMain.data.chapterType !== ChapterType.Team20) return
    const { unitId, data } = this._owner
    const skillId = this._useSkill.config.id
    if (skillId !== data.unitType.att_skill) this.battleMain.curRecord?.addAttack(unitId, skillId)
  }
}

function newBuff(row: BuffRow): Buff {
  const alloc = buffMap.get(row.action)
  if (!alloc) throw new Error(`Buff ${row.id} has an unknown action: ${row.action}`)
  return alloc(row)
}

function canBeHurt(target: Unit, amount: number): boolean {
  const { notGetDamage, invincible } = target.statectr
  return notGetDamage <= 0 && invincible <= 0 && amount !== 0 && !Number.isNaN(amount)
}

/** Lets the target's `delaydamage` buffs take the damage. Returns false if there are none. */
function delayDamage(target: Unit, amount: number): boolean {
  if (target.data.getBuffState(SpBuffState.DelayDamage) <= 0) return false
  const buffs = target.buffCtr.getBuffByType(BuffGroupType.DELAY_DEMAGE)
  for (const buff of buffs) buff.onDamage(amount)
  freeBuffList(buffs)
  return true
}

/** Copies the caster's look and current attributes, without its skills. */
function imageOf({ data }: Unit): UnitData {
  const image = new UnitData(data.tables)
  image.config = data.config
  image.modelConfig = data.modelConfig
  if (data.skin) image.skin = data.skin
  image.roleId = data.roleId
  data.attribs.forEach(attrib => {
    image.attribs.add(new MetaAttrib(attrib.config, attrib))
  })
  return image
}
