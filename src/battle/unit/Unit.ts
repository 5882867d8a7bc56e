/*
 * Carries one fighter through a fight, from setup to removal. Wishes for a target, skill or
 * position are kept as requests and compete by priority, while hp changes wait in a queue until
 * the frame's last pass. The passes have to run in their order: the first adds up the time that
 * the last one spends on regeneration. Leaving the fight takes separate steps: `dead` cancels
 * activity and enters the Dead state, `destroy` resets the controllers, and `destroyImmediate`
 * gives back the model.
 */
import { FixMath } from "../../base/FixMath"
import { GlobalDefine } from "../../base/GlobalDefine"
import { WHOLE } from "../../base/shares"
import { V2 } from "../../base/V2"
import { AttribDefine } from "../../config/contract/attributes"
import { aiMap } from "../ai/aiMap"
import type { IAIHandle } from "../ai/IAIHandle"
import type { Buff } from "../buff/Buff"
import { BuffCtr, freeBuffList } from "../buff/BuffCtr"
import {
  type BindType,
  BuffGroupType,
  DmgType,
  EventDefine,
  HealthType,
  SpBuffState,
  StateType,
  UnitConfig,
  UnityType,
} from "../enums"
import type { UnitRow } from "../rows"
import type { BattleMain } from "../runner/BattleMain"
import type { HpBarKind, UnitModel } from "../runner/RenderMgr"
import { type Skill, SkillState } from "../skill/Skill"
import { SkillCtr } from "../skill/SkillCtr"
import { SkillRunner } from "../skill/SkillRunner"
import { TargetPoint } from "../skill/TargetPoint"
import { TargetSkill } from "../skill/TargetSkill"
import { TargetUnit } from "../skill/TargetUnit"
import { StateCtr } from "../state/StateCtr"
import type { UnitDeadState } from "../state/UnitDeadState"
import type { UnitHitThrowState } from "../state/UnitHitThrowState"
import type { UnitIdleState } from "../state/UnitIdleState"
import { AnimatorCtr } from "./AnimatorCtr"
import { HatredCtr } from "./HatredCtr"
import { HpAction } from "./HpAction"
import { MovementCtr } from "./MovementCtr"
import type { UnitData } from "./UnitData"

const { round, roundInt, distanceX } = FixMath

/**
 * x and y relative to the unit's position, written for a unit with direction 1. A missing number
 * counts as 0, and an empty list means no offset.
 */
type Offset = readonly number[]

/** Returned by the bind point getters and overwritten by the next call. */
const bindPoint = new V2()

/**
 * A unit of a fight. Each logic frame runs three passes: `onThink` chooses targets and skills, `onUpdate` advances
 * animation, state, movement, skills and buffs, and `onLastUpdate` applies the hp changes of the frame.
 */
export class Unit {
  /**
   * Must be set before `init`, which passes it on to get the model. In hp changes, 0 stands for no
   * attacker.
   */
  unitId = 0
  /** 0 the player's side, 1 the other. */
  teamId = 0
  /**
   * Can be undefined, and is after `destroyImmediate`. The accessors below then return defaults
   * and ignore assignments.
   */
  modelObj?: UnitModel
  data!: UnitData
  private _aiRoot?: IAIHandle
  /** The unit was summoned. Such units aren't part of the damage log. */
  isCallType = false
  /** The unit that summoned this one. */
  parent?: Unit
  /** The unit is only shown: it deals no damage, and searches don't find it as an enemy. */
  shamUnit = false
  /**
   * `destroy` sets this too, so a destroyed unit also counts as dead even if `dead` was never
   * called.
   */
  private _dead = false
  /**
   * The controllers are created together in the first `init` and reused by later ones.
   */
  statectr!: StateCtr
  animatorctr!: AnimatorCtr
  movectr!: MovementCtr
  skillctr!: SkillCtr
  hatredCtr!: HatredCtr
  buffCtr!: BuffCtr
  radiusSize = 0
  // Copied from the table rows because searches read them very often.
  kind = UnityType.Monster
  /**
   * Bits that the threat lists test: whether this unit builds up threat against others, and
   * whether others may do so against it.
   */
  hatredType = 0
  /** False for kinds of units that searches never find as enemies. */
  isTarget = true
  normalActCount = 0
  /** The use of a skill that the current Skill state has started. */
  currenSkillRunner?: SkillRunner
  /** Added to this unit's threat in the lists of other units. */
  tauntValue = 0
  /**
   * A request waits here until `applyTarget` makes it the current target. Each record belongs to
   * one of the two fields, which has to free it or hand it on.
   */
  private _wantTarget?: TargetUnit
  private _curTarget?: TargetUnit
  private _nexPoint?: TargetPoint
  private _wantSkill?: TargetSkill
  private _curSkill?: TargetSkill
  /** Skills to start in the next think pass, even during another action. */
  private readonly _unlimitSkill: Skill[] = []
  /** The skill that a random-skill effect has chosen for the next think pass. */
  skillToSkill?: Skill
  private _stopAI = 0
  private _destroy = false
  /**
   * Pooled records in order of arrival. The order decides the outcome: at 80 hp, healing of 50
   * before damage of 100 leaves 30, the reverse kills.
   */
  private readonly _healthActions: HpAction[] = []
  private readonly _counterList: Unit[] = []
  /** Offsets of the bind points, by `BindType`. */
  private readonly _bindPos: (Offset | undefined)[] = []
  /** Seconds since the last regeneration. */
  private _curSecond = 0
  /** Hp lost since `skill_counter` buffs last triggered by damage. */
  private _hurtCount = 0
  /** Attacks made since `skill_counter` buffs last triggered by attacks. */
  hurtNumCount = 0
  /** Seconds since the unit joined the fight. */
  aiTime = 0
  private _lastPosition?: V2

  constructor(readonly battleMain: BattleMain) {}

  /**
   * Prepares the unit, also for another use after `destroy`. The data and the model come first,
   * because the controllers read them: the animator looks up the model's row, and the movement
   * copies the position. The state is entered last, when the controllers and the AI are in place.
   */
  init(data: UnitData): void {
    this.data = data
    this._dead = false
    this._destroy = false
    const model = data.modelConfig
    this.modelObj = this.battleMain.renderMgr.allocUnitModel(this.unitId, model)
    this.radiusSize = model.radius
    this.kind = data.config.type
    this.hatredType = data.config.hatred_type
    this.isTarget = data.unitType.target !== 1
    if (this.modelObj) this.modelObj.mount = data.mount
    this.setHpBar(data)
    if (!this.statectr) {
      this.statectr = new StateCtr()
      this.animatorctr = new AnimatorCtr()
      this.movectr = new MovementCtr()
      this.skillctr = new SkillCtr()
      this.hatredCtr = new HatredCtr()
      this.buffCtr = new BuffCtr()
    }
    this.statectr.init(this)
    this.animatorctr.init(this)
    this.movectr.init(this)
    this.skillctr.init(this)
    this.hatredCtr.init(this)
    this.buffCtr.init(this)
    this._aiRoot = this.newUnitAI(data)
    this._aiRoot.cast = this
    // The leading undefined makes the index equal to the `BindType`: 1 lead, 2 bottom, 3 top.
    // Index 0 yields the unit's own position.
    this._bindPos.length = 0
    this._bindPos.push(undefined, model.bp_lead, model.bp_bottom, model.bp_top)
    // A unit in the Born state neither thinks nor looks for enemies in warning range.
    this.statectr.changeStateType(model.chuxian_time > 0 ? StateType.Born : StateType.Idle)
  }

  setHpBar(data: UnitData, showName = false): void {
    const { bar } = data.unitType
    if (bar) this.battleMain.renderMgr.addHpBar(this, bar as HpBarKind, showName)
  }

  newUnitAI(data: UnitData): IAIHandle {
    const { id, ai } = data.config
    const aiClass = aiMap.get(ai)
    // Fails when the unit is set up, rather than in its first think pass.
    if (!aiClass) throw new Error(`Unit ${id} has an unknown AI: ${ai}`)
    return new aiClass()
  }

  // ---- the passes of a logic frame

  onThink(dt: number): void {
    // The clocks of a dead unit stand still, and it takes no decisions.
    if (this._dead) return
    this._curSecond = round(this._curSecond + dt)
    // Done before the threat list and the AI, so that both work from the new position.
    this.applyPostion()
    this.hatredCtr.onUpdate(dt)
    this.aiTime = round(this.aiTime + dt)
    if (this.canThink()) this.think(dt)
    // Needs neither a running AI nor the Idle state, only that the unit isn't controlled. Until
    // then the skills stay in the list.
    if (this._unlimitSkill.length > 0 && this.statectr.beControlled === 0) this.#startUnlimitedSkills()
    if (this.skillToSkill) {
      this.#startSkill(this.skillToSkill, this._curTarget?.unit)
      this.skillToSkill = undefined
    }
  }

  onUpdate(dt: number): void {
    // The animation goes first, so its action marks and its end reach their listeners before the
    // state and the skills advance. A walk that the state starts takes its first step in the same
    // frame. Death isn't checked, because the Dead state needs its updates too.
    this.animatorctr.onUpdate(dt)
    this.statectr.onUpdate(dt)
    this.movectr.onUpdate(dt)
    this.skillctr.onUpdate(dt)
    this.buffCtr.onUpdate(dt)
  }

  onLastUpdate(_dt: number): void {
    // Counter-attacks start before the damage is applied, so a lethal hit doesn't keep them from
    // starting. `dead` then interrupts the skills, though.
    if (this._counterList.length > 0) this.#startCounters()
    this.#applyHpActions()
    // Comes after the hp changes, which update the count of lost hp that it reads.
    if (this.data.currenHp > 0) this.#checkSkillCounters()
    if (GlobalDefine.DUMP_OBJECT) this.dump()
    this.skillctr.loadPassiveSkill()
    this.skillctr.loadPetPassiveSkill()
    // Must follow the regeneration, which tests the same value. Subtracting 1 keeps the remainder:
    // 1.02 becomes 0.02, so no time is lost.
    if (this._curSecond >= 1) this._curSecond = round(this._curSecond - 1)
  }

  canThink(): boolean {
    if (!this._aiRoot || this._stopAI > 0 || this.statectr.beControlled > 0) return false
    const state = this.statectr.currentStateType
    // Any other state, such as Born, Hit, HitThrow or Dead, has to end before the AI decides
    // again.
    return state === StateType.Idle || state === StateType.Move
  }

  think(_dt: number): void {
    this._aiRoot!.handleAction()
  }

  // ---- effects of other units

  /** Queues an hp change, which is applied at the end of the frame. */
  hit(attacker: Unit | undefined, amount: number, kind: HealthType, skillId = 0): void {
    // Each field is assigned, since a pooled record may still hold the values of its last use.
    const action = HpAction.pool.alloc()
    action.attacker_id = attacker?.unitId ?? 0
    action.defence_id = this.unitId
    action.health = amount
    action.healthType = kind
    action.skillId = skillId
    this._healthActions.push(action)
  }

  /** Counter-attacks the unit at the end of the frame. */
  addCounter(unit: Unit): void {
    // A unit that hits several times in a frame is answered once.
    if (!this._counterList.includes(unit)) this._counterList.push(unit)
  }

  /** Knocks the unit up. Returns false if that isn't possible at the moment. */
  throwHit(height: number, duration: number, distance: number): boolean {
    const { statectr } = this
    if (statectr.currentStateType === StateType.HitThrow || this._dead) return false
    if (statectr.invincible > 0 || statectr.notControlled > 0) return false
    // The state is entered first, because the values are set on the state object that this
    // returns.
    const state = statectr.changeStateType(StateType.HitThrow) as UnitHitThrowState
    state.setThrowHit(height, duration, distance)
    return true
  }

  addUnlimitSkill(skill: Skill): void {
    // Duplicates are refused until the list has been worked off; after that the skill can be added
    // again.
    if (!this.skillctr.isLoadPassive || this._unlimitSkill.includes(skill)) return
    this._unlimitSkill.push(skill)
  }

  /** Number of reasons to pause the AI. It runs while this is 0. */
  set stopAI(count: number) {
    // An unmatched decrement leaves 0 instead of -1, so the next increment still pauses the AI.
    this._stopAI = Math.max(count, 0)
    // Runs at each assignment above 0, also when the count falls from 2 to 1, and drops the unit's
    // buffs along with its actions.
    if (this._stopAI > 0) this.#stop()
  }

  get stopAI(): number {
    return this._stopAI
  }

  dead(): void {
    if (this._dead) return
    const { battleMain } = this
    if (battleMain.printLogFlag) battleMain.printLogDebug(`dead, frame ${battleMain.frameCount}, id ${this.unitId}`)
    this.#stop()
    // Set before the event, so that listeners already see a dead unit and a nested call of `dead`
    // returns at once.
    this._dead = true
    battleMain.renderMgr.removeHpBar(this)
    battleMain.emit(EventDefine.UnitDead, this)
    this.changeDeadState()
  }

  changeDeadState(): void {
    const { statectr } = this
    if (statectr.currentStateType === StateType.Dead) return
    const state = statectr.changeStateType(StateType.Dead) as UnitDeadState
    state.setParam()
  }

  destroy(): void {
    if (this._destroy) return
    // Set first, so that a nested call returns at once. No death event is sent from here.
    this._destroy = true
    this._dead = true
    this.#stop()
    this.battleMain.renderMgr.removeHpBar(this)
    this.statectr.reset()
    this.animatorctr.reset()
    this.skillctr.reset()
    this.movectr.reset()
    this.hatredCtr.reset()
    this.buffCtr.reset()
    this.battleMain.unitMgr.destroyUnit(this)
  }

  /** Frees the model. The position is kept for buffs and traps that outlive the unit. */
  destroyImmediate(): void {
    if (!this.modelObj) return
    // A clone, because the vector belongs to the model, which is given back in the next step.
    this._lastPosition = this.modelObj.position.clone()
    this.battleMain.renderMgr.freeUnitModel(this.modelObj)
    this.modelObj = undefined
  }

  // ---- hooks for subclasses

  onHpAction(_net: number, _change: number): void {}

  /**
   * Gets the damage that is left after shields and blocks, or the healing before the maximum cuts
   * it. It isn't called while `CLIENT_TYPE` is set.
   */
  onAddDamage(_action: HpAction, _kind: DmgType, _value: number): void {}

  // ---- targets and skills

  /** Returns the skill or normal attack that the unit can use now. */
  checkTarget(): Skill | undefined {
    const target = this._curTarget
    if (!target) return undefined
    // A chosen skill takes precedence and isn't checked for range here. While it isn't ready, the
    // unit doesn't fall back on its normal attack.
    if (this._curSkill) return this._curSkill.skill.state === SkillState.Ready ? this._curSkill.skill : undefined
    const { attack } = this.data
    const { unit } = target
    if (!attack || !unit) return undefined
    if (unit.isDead) {
      this.curTarget = undefined
      return undefined
    }
    if (attack.state !== SkillState.Ready) return undefined
    // The distance between the edges, not the centres: with centres 130 apart and radii of 20 and
    // 20, the gap is 90. `target.pos` is a copy of the enemy's position that the movement
    // refreshes.
    const gap = round(distanceX(this.position, target.pos) - roundInt(this.radiusSize + unit.radiusSize))
    return gap <= this.attackDistance && this.statectr.banAct === 0 ? attack : undefined
  }

  /** Makes the requested target the current one. With the flag, also drops a target position that the AI chose. */
  applyTarget(flag = false): void {
    if (this._wantTarget) {
      const target = this._wantTarget
      // Emptied directly, because the setter would free the record that is about to become the
      // current target.
      this._wantTarget = undefined
      this.curTarget = target
    }
    const target = this._curTarget
    if (!target) return
    // A unit is dropped as soon as it is dead or destroyed. A mere place is dropped only with the
    // flag, and only if its priority is `TP_AutoFind`; other places stay.
    if (
      target.unit ? target.unit.isDead || target.unit.isDestroy : flag && target.priority === TargetUnit.TP_AutoFind
    ) {
      this.curTarget = undefined
    }
  }

  /** Makes the requested skill the current one. With `clear`, drops it again. */
  applySkill(clear = false): void {
    if (this._wantSkill) {
      const skill = this._wantSkill
      // Bypasses the setter for the same reason as in `applyTarget`.
      this._wantSkill = undefined
      this.curSkill = skill
    }
    // A skill that is no longer ready, for instance because it has been started, is dropped even
    // without `clear`.
    if (this._curSkill && (clear || this._curSkill.skill.state !== SkillState.Ready)) this.curSkill = undefined
  }

  /** Moves the unit to the requested point. The request stays until its owner removes it. */
  applyPostion(): void {
    const point = this._nexPoint
    if (!point) return
    // Otherwise a walk in progress would pull the unit away from the point.
    if (point.priority !== TargetPoint.TP_Move) this.movectr.stopMove()
    this.position = point.nextPos
  }

  idle(): void {
    // Changing to the same animation again would set its frame count back to 0.
    if (!this.animatorctr.hasState(UnitConfig.ANIMATOR_IDLE)) this.animatorctr.changeState(UnitConfig.ANIMATOR_IDLE)
    this.statectr.lockCurrenState = false
  }

  lookAt(position: Readonly<V2> | undefined): void {
    // A position with the same x gives -1.
    if (position) this.direction = round(position.x - this.position.x) > 0 ? 1 : -1
  }

  // ---- properties

  get attackDistance(): number {
    return this.data.getAttrib(AttribDefine.att_range)
  }

  get config(): UnitRow {
    return this.data.config
  }

  get isDead(): boolean {
    return this._dead
  }

  get isDestroy(): boolean {
    return this._destroy
  }

  /** Id of the weapon's look, which decides the normal attack. */
  get weapon(): number | undefined {
    return this.data.skin?.weapon
  }

  /** Returns the model's own vector. Assigning copies the value. */
  get position(): V2 {
    if (this.modelObj) return this.modelObj.position
    this._lastPosition ??= new V2()
    return this._lastPosition
  }

  set position(position: Readonly<V2>) {
    if (this.modelObj) this.modelObj.position = position
  }

  get direction(): number {
    return this.modelObj?.direction ?? 1
  }

  set direction(direction: number) {
    if (this.modelObj) this.modelObj.direction = direction
  }

  get visible(): boolean {
    return this.modelObj?.visible ?? false
  }

  set visible(visible: boolean) {
    if (this.modelObj) this.modelObj.visible = visible
  }

  get depth(): number | undefined {
    return this.modelObj?.depth
  }

  set depth(depth: number | undefined) {
    if (this.modelObj) this.modelObj.depth = depth
  }

  get wantTarget(): TargetUnit | undefined {
    return this._wantTarget
  }

  /**
   * Assigning undefined withdraws the request, whatever its priority, and frees it.
   */
  set wantTarget(target: TargetUnit | undefined) {
    this._wantTarget = moreUrgent(this._wantTarget, target, TargetUnit.free)
  }

  get curTarget(): TargetUnit | undefined {
    return this._curTarget
  }

  set curTarget(target: TargetUnit | undefined) {
    // Without this check, assigning the same target again would free the record that stays in use.
    if (target === this._curTarget) return
    if (this._curTarget) TargetUnit.free(this._curTarget)
    this._curTarget = target
  }

  get wantSkill(): TargetSkill | undefined {
    return this._wantSkill
  }

  set wantSkill(skill: TargetSkill | undefined) {
    this._wantSkill = moreUrgent(this._wantSkill, skill, TargetSkill.free)
  }

  get curSkill(): TargetSkill | undefined {
    return this._curSkill
  }

  set curSkill(skill: TargetSkill | undefined) {
    if (skill === this._curSkill) return
    if (this._curSkill) TargetSkill.free(this._curSkill)
    this._curSkill = skill
  }

  get nextPoint(): TargetPoint | undefined {
    return this._nexPoint
  }

  /**
   * At equal priority the newer point wins.
   */
  set nextPoint(point: TargetPoint | undefined) {
    this._nexPoint = moreUrgent(this._nexPoint, point, TargetPoint.free)
  }

  // ---- bind points

  /** The returned vector is overwritten by the next call. */
  getBindPos(bindType: BindType): V2 {
    return this.#bind(this._bindPos[bindType])
  }

  getBindPosByAction(offset?: Offset): V2 {
    // Only a missing offset falls back on the lead point. An empty one is used as it is and yields
    // the unit's position.
    return this.#bind(offset ?? this._bindPos[1])
  }

  #bind(offset: Offset | undefined): V2 {
    if (!this.modelObj) return bindPoint
    // Works on a copy, so that adding the offset doesn't move the model.
    bindPoint.set(this.modelObj.position)
    if (!offset || offset.length === 0) return bindPoint
    const { direction } = this
    const [x = 0, y = 0] = offset
    const { mount, modelConfig, tables } = this.data
    // `mountPos` counts from 1. With 0 the index is -1, no seat is found, and the offset counts
    // alone.
    const seat = mount > 0 ? tables.Mount.getDataByKey(mount)?.binds[modelConfig.mountPos - 1] : undefined
    if (!seat) return bindPoint.add2f(round(x * direction), y)
    // Both offsets are mirrored with the unit: [30, 50] on a seat at [10, 20] with direction -1
    // gives x - 40 and y + 70.
    return bindPoint.add2f(round(x * direction) + round(seat[0] * direction), round(y + seat[1]))
  }

  /** Logs the unit's hp, position and attributes. */
  dump(): void {
    const { data, battleMain } = this
    const { currenHp } = data
    const { x, y } = this.position
    const attribs: string[] = []
    data.attribs.forEach(attrib => {
      if (attrib.baseValue !== 0) attribs.push(`${attrib.config.id}=${attrib.value}`)
    })
    const percent = round((100 * currenHp) / data.getAttribByInt(AttribDefine.hp))
    battleMain.printLogDebug(
      `unit ${this.unitId} (${this.config.id}) hp ${currenHp} (${percent} %) at ${x}, ${y}: ${attribs.join(" ")}`,
    )
  }

  // ---- implementation

  /** Starts a skill immediately, even during another action. */
  #startSkill(skill: Skill, target: Unit | undefined): void {
    const runner = new SkillRunner()
    runner.init(this, skill, true)
    // The target has to be set before the start. `currenSkillRunner` isn't touched, so the skill
    // of the current state goes on.
    runner.lockTarget = target
    runner.start()
    this.skillctr.addRunner(runner)
  }

  #startUnlimitedSkills(): void {
    const { battleMain, _unlimitSkill: skills } = this
    // The length is read anew each time, so a different skill that is added during a start is
    // still started in this pass.
    for (let i = 0; i < skills.length; i++) {
      const skill = skills[i]!
      this.#startSkill(skill, this._curTarget?.unit)
      if (battleMain.collectRecord === 1 && this.teamId === 0) {
        battleMain.curRecord?.addCommandSKill(this.unitId, skill.config.id)
      }
    }
    skills.length = 0
  }

  #startCounters(): void {
    for (let i = 0; i < this._counterList.length; i++) {
      const unit = this._counterList[i]!
      // Without a counter-attack the list is emptied all the same, and nothing is carried into the
      // next frame.
      const skill = this.data.counterAttack
      if (skill && !unit.isDead && !unit.isDestroy) this.#startSkill(skill, unit)
    }
    this._counterList.length = 0
  }

  /** Cancels all requests, movement, skills and buffs. */
  #stop(): void {
    // Goes through the setters, which free the records. A request can't resist, because undefined
    // wins against any priority.
    this.wantSkill = undefined
    this.curSkill = undefined
    this.wantTarget = undefined
    this.curTarget = undefined
    this.nextPoint = undefined
    this.movectr.stopMove()
    this.skillctr.interrupt()
    this.buffCtr.reset()
    this.currenSkillRunner = undefined
  }

  #applyHpActions(): void {
    // Regenerates, fetches the buffs that take part, applies the queued changes one by one and
    // then reports them with a single event. Death is left to the end, so that the buffs aren't
    // reset while their lists are still in use.
    const { data, battleMain, _healthActions: actions } = this
    if (this._curSecond >= 1) this.#regenerate()
    // In frame 1 the queue is kept, not dropped, and is worked off in frame 2.
    if (actions.length === 0 || battleMain.frameCount === 1) return

    const maxHp = data.getAttribByInt(AttribDefine.hp)
    const before = data.currenHp
    const { buffCtr } = this
    const blocks = buffCtr.getBuffByType(BuffGroupType.BLOCK)
    const shields = data.shieldHp > 0 ? buffCtr.getBuffByType(BuffGroupType.SHIELD) : undefined
    const hpTriggers =
      data.getBuffState(SpBuffState.HpChangeTriger) > 0
        ? buffCtr.getBuffByType(BuffGroupType.HP_CHANGE_TRIGER)
        : undefined
    const totalTriggers =
      data.getBuffState(SpBuffState.TotalDamageTrigger) > 0
        ? buffCtr.getBuffByType(BuffGroupType.TOTAL_DAMAGE_TRIGGER)
        : undefined
    const immunes = buffCtr.getBuffByType(BuffGroupType.IMMUNE_DEATH)
    const conditions = buffCtr.getBuffByType(BuffGroupType.ATTRIB_CONDITION)
    for (const buff of conditions) buff.updateAttrib()

    let net = 0
    let playsHit = false
    for (let i = 0; i < actions.length; i++) {
      const action = actions[i]!
      const kind = action.healthType
      let value = action.health
      if (isDamage(kind)) {
        // Only damage is dropped here; healing still applies. The record has to be freed before
        // the `continue`, which skips the common release below.
        if (battleMain.runningToPart) {
          HpAction.pool.free(action)
          continue
        }
        // Divided before the minimum applies: with an `injuryReduce` of 2, damage of 101 counts as
        // 50 and damage of 0.2 as 1.
        value = Math.max(roundInt(value / battleMain.injuryReduce), 1)
        action.health = value
        // The last damage of the frame decides: skill 1 followed by skill 2 plays no hit
        // animation.
        playsHit = action.skillId === 1 || action.skillId === 3
        // Logs the damage before shields. The absorbed part gets an entry of its own in `#absorb`.
        this.#log(action, value)
        // Checked again for each hit, since an earlier one in the same frame may have used up the
        // shields.
        if (shields && data.shieldHp > 0) value = this.#absorb(shields, action, value)
        if (value > 0) {
          // Only the first block buff acts, and only on what the shields have let through.
          if (blocks.length > 0) value = roundInt(value - blocks[0]!.onShieldAction(value))
          net = roundInt(net + value)
          data.currenHp = roundInt(data.currenHp - value)
          // The buffs see the hp before it is limited, possibly below 0, and do so before
          // `immuneDeath` is read.
          for (const buff of immunes) buff.checkTarget(data.currenHp)
          data.currenHp = Math.max(data.currenHp, data.immuneDeath ? 1 : 0)
          data.totalDamage = roundInt(data.totalDamage + value)
          if (data.currenHp > 0) {
            if (hpTriggers) for (const buff of hpTriggers) buff.onDamage(data.currenHp)
            if (totalTriggers) for (const buff of totalTriggers) buff.onTotalDamage(action.attacker_id)
          }
          if (!GlobalDefine.CLIENT_TYPE) this.onAddDamage(action, DmgType.Red, value)
        }
        if (battleMain.printLogFlag) battleMain.printLogDebug(`hurt ${JSON.stringify(action)} ${value}`)
      } else if (isHeal(kind)) {
        // Critical healing and hp steal aren't reduced. With a `treatDecay` of 0.3, normal healing
        // of 100 gives 30.
        if (kind === HealthType.Treat) value = roundInt(value * battleMain.treatDecay)
        net = roundInt(net - value)
        // The surplus is lost at once and doesn't offset later damage: 900 + 500 - 100 ends at 900
        // if the maximum is 1000.
        data.currenHp = Math.min(roundInt(data.currenHp + value), maxHp)
        this.#log(action, value)
        if (!GlobalDefine.CLIENT_TYPE) this.onAddDamage(action, DmgType.Add, value)
      } else if (kind === HealthType.Miss) {
        this.#log(action, 0)
      }
      // Reports what is left after shields and blocks, so a fully absorbed hit is sent with 0.
      battleMain.emit(EventDefine.FlyNum, this, value, kind)
      HpAction.pool.free(action)
      // The inner loop begins behind the record just freed, so none is freed twice. It leaves the
      // index at the end of the queue, which also ends the outer loop.
      if (data.currenHp <= 0) {
        // Dead units are neither damaged nor healed.
        while (++i < actions.length) HpAction.pool.free(actions[i]!)
      }
    }
    actions.length = 0
    // The buff lists are given back only now, as each change in the loop may need them.
    freeBuffList(blocks)
    freeBuffList(shields)
    freeBuffList(hpTriggers)
    freeBuffList(totalTriggers)
    freeBuffList(immunes)
    freeBuffList(conditions)

    if (data.currenHp <= 0) data.currenHp = !this.isCallType && this.#isRecordedWinner() ? 1 : 0
    const change = roundInt(data.currenHp - before)
    // `change` is negative, so subtracting it raises the count: -80 adds 80. Healing in the same
    // frame lowers what is counted.
    if (change < 0) this._hurtCount = roundInt(this._hurtCount - change)
    battleMain.emit(EventDefine.UnitHpChange, this, change)
    // The signs are opposite, and `net` ignores the limits of the hp: damage of 150 at 100 hp
    // gives a net of 150 and a change of -100.
    this.onHpAction(net, change)
    if (data.currenHp <= 0) this.dead()
    else if (change < 0 && this.statectr.notControlled <= 0) this.#showHit(playsHit)
  }

  #regenerate(): void {
    const { data, battleMain } = this
    const maxHp = data.getAttribByInt(AttribDefine.hp)
    // 5000 hp with a recovery of 0.01 gives 50, and a `treatDecay` of 0.3 reduces that to 15.
    const regen = roundInt(round(maxHp * data.getAttrib(AttribDefine.hp_recovery)) * battleMain.treatDecay)
    if (regen <= 0) return
    data.currenHp = Math.min(round(data.currenHp + regen), maxHp)
    // With changes in the queue no separate event is sent from here.
    if (this._healthActions.length === 0) battleMain.emit(EventDefine.UnitHpChange, this, regen)
  }

  #absorb(shields: readonly Buff[], action: HpAction, value: number): number {
    let left = value
    for (const shield of shields) {
      // `onShieldAction` returns the amount taken. Of 100 damage, shields that take 30 and 50
      // leave 70 and then 20, and 80 is logged as absorbed.
      left = roundInt(left - shield.onShieldAction(left))
      if (this.data.shieldHp <= 0) break
    }
    this.#log(action, roundInt(value - left), HealthType.Absorb)
    return left
  }

  /** Units of the side that won a stored fight don't die in its replay. */
  #isRecordedWinner(): boolean {
    const { recordType, recordWin } = this.battleMain.data
    return recordType > 0 && recordWin === this.data.roleId
  }

  #showHit(playsHit: boolean): void {
    const { statectr } = this
    this.modelObj?.flash()
    // A unit that walks or uses a skill isn't interrupted; it only flashes.
    if (playsHit && statectr.currentStateType === StateType.Idle) {
      // Only after two updates without a target.
      if ((statectr.currentState as UnitIdleState).freeNum >= 2) statectr.changeStateType(StateType.Hit)
    }
    this.battleMain.emit(EventDefine.UnitHit, this)
  }

  #log(action: HpAction, value: number, kind = action.healthType): void {
    const { battleMain } = this
    // Tests whether the receiving unit was summoned. The attacker's id is passed on unchecked.
    if (!battleMain.openLogCount || this.isCallType) return
    battleMain.addLogCount(action.attacker_id, this.config.id, kind, value, this.teamId, action.skillId)
  }

  /** Casts the skills of buffs that trigger after enough damage taken or enough hits made. */
  #checkSkillCounters(): void {
    const { buffCtr, data } = this
    // Spares units without such buffs the fetching and freeing of a list in each frame.
    if (!buffCtr.findBuffByType(BuffGroupType.SKILL_COUNTER)) return
    const buffs = buffCtr.getBuffByType(BuffGroupType.SKILL_COUNTER)
    for (const { config } of buffs) {
      const { param1: mode, param2: threshold, param3: skillId } = config
      let times = 1
      if (mode === 1) {
        // The lost share of the maximum hp, in units of `WHOLE`. If 600 of 1000 hp are lost and
        // the threshold is a quarter of `WHOLE`, `times` is 0.6 / 0.25 = 2.4.
        const share = roundInt(WHOLE * round(this._hurtCount / data.getAttribByInt(AttribDefine.hp)))
        if (share < threshold) continue
        times = round(share / threshold)
        // The whole loss has gone into `times`, so nothing is kept. The count is shared: a later
        // buff of this mode in the list finds 0.
        this._hurtCount = 0
      } else if (mode === 2) {
        if (this.hurtNumCount < threshold) continue
        // Here the surplus stays: 7 attacks with a threshold of 3 trigger one cast now and leave 4
        // for the next check.
        this.hurtNumCount = roundInt(this.hurtNumCount - threshold)
      }
      const skill = this.battleMain.unitMgr.newSkill(skillId, 1)
      if (!skill) continue
      // Set before the start, so that the multiplier is in place when the skill begins.
      skill.counterDamage = times
      skill.triggerEffect = false
      this.#startSkill(skill, undefined)
    }
    freeBuffList(buffs)
  }
}

/** Returns the request that remains: the new one, unless the old has a higher priority. Frees the other. */
function moreUrgent<T extends { priority: number }>(
  old: T | undefined,
  requested: T | undefined,
  free: (record: T) => void,
): T | undefined {
  // Otherwise the record would be freed and returned at the same time.
  if (old === requested) return old
  if (old && requested && old.priority > requested.priority) {
    // The refused request is freed at once, so callers mustn't use a record after assigning it
    // unless they check that it was kept.
    free(requested)
    return old
  }
  if (old) free(old)
  return requested
}

/**
 * Decides which kinds lower the hp. A kind that is in neither this list nor that of `isHeal`
 * changes no hp, and only its number is reported.
 */
function isDamage(kind: HealthType): boolean {
  switch (kind) {
    case HealthType.Hurt:
    case HealthType.Hurt_Crit:
    case HealthType.Hurt_Ret:
    case HealthType.Hurt_Share_Damage:
    case HealthType.Hurt_Share_Damage_Crit:
    case HealthType.Hurt_Double:
    case HealthType.Hurt_Double_Crit:
    case HealthType.Hurt_Bleed:
      return true
    default:
      return false
  }
}

/**
 * These kinds share the limit at the maximum hp, but the fight's `treatDecay` applies to `Treat`
 * alone.
 */
function isHeal(kind: HealthType): boolean {
  switch (kind) {
    case HealthType.Treat:
    case HealthType.Treat_Crit:
    case HealthType.Skill_Hpsteal:
    case HealthType.Act_Hpsteal:
      return true
    default:
      return false
  }
}
