import { FixMath } from "../../base/FixMath"
import { ListPool } from "../../base/ListPool"
import { WHOLE } from "../../base/shares"
import { TimerGroup, type TimerObj } from "../../base/TimerGroup"
import { V2 } from "../../base/V2"
import { SkillFact } from "../../config/contract/attributes"
import type { Bullet } from "../bullet/Bullet"
import { BindType, EffectTriggerType, TargetFilter } from "../enums"
import { isDrawn, showEffect } from "../runner/showEffect"
import { stopFight } from "../runner/stopFight"
import type { Unit } from "../unit/Unit"
import { SkillEffectTask } from "./SkillEffectTask"
import type { SkillRunner } from "./SkillRunner"

const { round, roundInt } = FixMath

/**
 * The point that the running stage aims at. All handlers share it: if a reaction starts another skill during the stage,
 * the rest of the stage uses that skill's point. Fight results depend on this.
 */
const aim = new V2()

const chainLists = new ListPool<number>()

/**
 * Base class of the skill handlers, which carry out a skill use. It provides effect tasks, timers and the two stages of
 * an active skill: effects at the target, and effects at points in front of the caster. Channelled skills repeat them.
 */
export abstract class SkillHandleBase {
  private taskList?: SkillEffectTask[]
  private _skillEffectId = 0
  /** Id of the timer that repeats the stages of a channelled skill, 0 if none is running. */
  protected _timerId = 0
  protected timers?: TimerGroup

  constructor(protected readonly runner: SkillRunner) {}

  abstract beginRun(): void

  /** Runs when the use ends or is interrupted. */
  onInterrupt(): void {}

  // ---- effect tasks

  /** Starts an effect at a point. Returns undefined if the effect ran immediately. */
  addTask(effectId: number, point: Readonly<V2>, runner: SkillRunner, target?: Unit): SkillEffectTask | undefined {
    const config = this.runner.battleMain.tables.Skilleffcet.getDataByKey(effectId)
    if (!config) throw new Error(`技能：${runner.useSkill.config.id} 效果ID：${effectId} 没找到!`)
    const { execute, effectDelay, soundid } = config
    const task = SkillEffectTask.pool.alloc()
    task.id = ++this._skillEffectId
    task.config = config
    task.runner = runner
    task.handle = this
    task.target = target
    task.pos.set(point)
    if (execute.length > 0) {
      const skillId = this.runner.useSkill.config.id
      task.totalTime = runner.cast.data.getSkillFactAttrValue(execute[1]!, skillId, SkillFact.time)
      task.duration = execute[0]!
    }
    if (soundid > 0) this.runner.playSound(soundid)
    if (effectDelay > 0) task.delayTime = round(effectDelay / 1000)

    if (task.totalTime === 0 && !effectDelay) {
      task.isStop = true
      this.execHitAction(target, task)
      SkillEffectTask.pool.free(task)
      return undefined
    }
    this.runner.pushRun()
    this.taskList ??= []
    this.taskList.push(task)
    this.#show(task)
    return task
  }

  /** Applies a task to the units that its row searches for or, without a search, to its own target. */
  onExecuteEffectAction(task: SkillEffectTask): void {
    const { targetType, targetRange, skillEffect_rate, id } = task.config
    if (targetType.length === 0) {
      if (task.target) this.execSkillEffect(task.target, task)
      return
    }
    const [filter, count, select] = targetType as readonly [number, number, number]
    const targets = this.runner.getTargets(filter, targetRange, task.pos, count, select)
    const chained = chainLists.alloc()
    for (const [effectId, chance] of skillEffect_rate) {
      if (this.runner.battleMain.random.randomInt(0, WHOLE) <= chance) chained.push(effectId)
    }
    for (let i = 0; i < targets.length; i++) {
      const target = targets[i]!
      this.execSkillEffect(target, task)
      this.#chain(task, chained, id, target)
    }
    chainLists.free(chained)
  }

  execSkillEffect(target: Unit, task: SkillEffectTask): void {
    this.execHitAction(target, task)
  }

  /** Adds the task's traps and buffs, then starts its follow-up effects on the target. */
  execHitAction(target: Unit | undefined, task: SkillEffectTask): void {
    const { trapId, shake, buffGroup2, skillEffect, skillPar, id } = task.config
    const { runner } = this
    const coefficient = coefficientOf(task, skillPar[0])
    for (const trap of trapId) runner.addTrap(trap, task.pos, coefficient)
    if (shake === 1) runner.shake(10, 100, 0.2)
    for (const [buffId, time] of buffGroup2) runner.addBuffByPos(task.pos, buffId, time, coefficient)
    if (!target) return
    this.checkBuff(task, target)
    this.#chain(task, skillEffect, id, target)
  }

  /** Rolls the chance of each buff group and adds the buffs of the groups that succeed. */
  checkBuff(task: SkillEffectTask, target: Unit): void {
    const { buffGroup, buffRate, skillPar } = task.config
    if (buffGroup.length === 0) return
    const { battleMain } = this.runner
    for (let rate = 0; rate < buffRate.length; rate++) {
      const [group, chance] = buffRate[rate]!
      const draw = battleMain.random.randomInt(0, WHOLE)
      if (battleMain.printLogFlag) battleMain.printLogDebug(`随机BUFF: index: ${draw}`)
      if (draw > roundInt(WHOLE * chance)) continue
      for (let i = 0; i < buffGroup.length; i++) {
        const [ownGroup, buffId, , time] = buffGroup[i]!
        if (ownGroup !== group) continue
        const coefficient = coefficientOf(task, skillPar[i])
        task.runner.addBuff(target, buffId, this.runner.getFact(time, SkillFact.time), coefficient)
      }
    }
  }

  // ---- active skills

  /** Runs both stages, and repeats them at an interval if the skill is channelled. */
  protected execBeginAction(): void {
    const { useSkill } = this.runner
    const { releaseTime, releaseInterval } = useSkill.config
    if (releaseTime > 0) {
      useSkill.currenRelease = 0
      this._timerId = this.addTimer(releaseInterval, roundInt(releaseTime / releaseInterval), () => {
        if (releaseInterval <= releaseTime) this.execStages()
      })
    } else {
      this.runner.resetPower()
    }
    this.execStages()
  }

  protected execStages(): void {
    this._skillEffect1()
    this._skillEffect2()
  }

  /** Effects at the target. */
  protected _skillEffect1(): void {
    const { runner } = this
    if (runner.cast.isDead) {
      if (this._timerId) this.timers?.stop(this._timerId)
      this._timerId = 0
      return
    }
    this.#aim()
    const { targetType, targetRange, skillEffect1, bullet } = runner.useSkill.config
    if (targetType.length === 0 || skillEffect1.length === 0) return
    const [filter, count, select] = targetType as readonly [number, number, number]
    const targets = runner.getTargets(filter, targetRange, aim, count, select)
    if (targets.length > 0 && filter < TargetFilter.Enemy) aim.set(targets[0]!.position)
    if (bullet > 0) {
      for (let i = 0; i < targets.length; i++) runner.addBullet(targets[i], bullet)?.setTag("skillEffect1")
    } else {
      for (const effectId of skillEffect1) this.addTask(effectId, aim, runner, runner.lockTarget)
    }
  }

  /** Effects at points in front of the caster. */
  protected _skillEffect2(): void {
    const { runner } = this
    const { rangeType, skillEffect2, bullet } = runner.useSkill.config
    if (skillEffect2.length === 0) return
    const { cast } = runner
    for (let i = 0; i < rangeType.length; i += 2) {
      const { x, y } = cast.position
      aim.set(x + round(round(cast.direction * rangeType[i]!) * rangeType[i + 1]!), y)
      if (bullet > 0) {
        runner.addBulletToPos(aim, cast.getBindPos(BindType.bp_lead), bullet).setTag("skillEffect2")
      } else {
        for (const effectId of skillEffect2) this.addTask(effectId, aim, runner)
      }
    }
  }

  /** Runs the caster's `USE_SKILL` reactions. With `onCaster` their effects target the caster, else no unit. */
  protected reactToUse(onCaster: boolean): void {
    const { cast, useSkill } = this.runner
    const { skillctr } = cast
    const entries = skillctr.skillEffects
    for (let i = 0; i < entries.length; i++) {
      const entry = entries[i]!
      const { triggerType, limit, param5: skillIds } = entry
      // Count the event before the filter: skills that the entry doesn't react to count, too.
      if (triggerType !== EffectTriggerType.USE_SKILL || !skillctr.checkTriggerCount(triggerType, limit)) continue
      if (skillIds.length > 0 && !skillIds.includes(useSkill.config.id)) continue
      skillctr.runSkillEffect(entry, cast.position, onCaster ? cast : undefined)
    }
  }

  // ---- passive skills

  /** Adds the passive skill's buffs, each with its own coefficient, or all with the first if the numbers differ. */
  protected addLastingBuffs(): void {
    const { runner } = this
    const { config, skillDam } = runner.useSkill
    const { buffGroup } = config
    buffGroup.forEach((buffId, i) => {
      const index = buffGroup.length === skillDam.length ? i : 0
      runner.addBuff(runner.cast, buffId, -1, runner.useSkill.getCoefficient(index, 0))
    })
  }

  // ---- bullets

  /** Runs when a bullet of this use arrives. */
  onBulletAction({ tag, target, destination }: Bullet): void {
    const { runner } = this
    const { skillEffect1, skillEffect2 } = runner.useSkill.config
    if (tag === "skillEffect1") {
      for (const effectId of skillEffect1) this.addTask(effectId, target!.position, runner, target)
    } else if (tag === "skillEffect2") {
      for (const effectId of skillEffect2) this.addTask(effectId, destination, runner, target)
    }
  }

  // ---- time

  onUpdate(dt: number): void {
    if (this.timers) {
      const skill = this.runner.useSkill
      if (this._timerId) skill.currenRelease = round(skill.currenRelease + dt)
      this.timers.update(dt, this.#onTimerEnd)
    }
    const tasks = this.taskList
    if (!tasks) return
    for (let i = 0; i < tasks.length; ) {
      const task = tasks[i]!
      if (task.isStop) {
        tasks.splice(i, 1)
        this.runner.popRun()
        SkillEffectTask.pool.free(task)
      } else {
        task.onUpdate(dt)
        i++
      }
    }
  }

  /** Starts a timer that keeps the skill use alive until it ends. A `count` below 0 repeats without end. */
  addTimer(interval: number, count: number, fn: () => void): number {
    this.timers ??= new TimerGroup("skill", stopFight)
    this.runner.pushRun()
    return this.timers.start(interval, count, fn)
  }

  destroy(): void {
    for (const task of this.taskList ?? []) {
      SkillEffectTask.pool.free(task)
      this.runner.popRun()
    }
    this.taskList = undefined
    this.timers?.clear()
    if (this._timerId) this.#endRelease()
  }

  // ---- internals

  readonly #onTimerEnd = (timer: TimerObj): void => {
    this.runner.popRun()
    if (timer.id === this._timerId) this.#endRelease()
  }

  #endRelease(): void {
    this._timerId = 0
    this.runner.useSkill.currenRelease = 0
    this.runner.resetPower()
  }

  /** Shows the task's visual effect. The effect of a periodic task follows the task's point. */
  #show(task: SkillEffectTask): void {
    const { battleMain } = this.runner
    if (!isDrawn(battleMain)) return
    const { config, pos, totalTime, runner } = task
    const effect = showEffect(battleMain, config.effctId, totalTime === 0 ? pos.clone() : pos, totalTime)
    if (!effect) return
    effect.dir = runner.cast.position.x > pos.x ? -1 : 1
    if (totalTime === 0) return
    task.effect = effect
    // The effect may end before the task, and its pooled object may then be reused.
    effect.onFreed = () => {
      task.effect = undefined
    }
  }

  /** Aims at the locked target, else at the nearest enemy in range, else at a random point ahead. */
  #aim(): void {
    const { battleMain, cast, lockTarget, useSkill } = this.runner
    if (lockTarget && !lockTarget.isDead) {
      aim.set(lockTarget.position)
      return
    }
    const { autoDis } = useSkill.config
    const nearest = autoDis > 0 ? this.runner.getTargets(TargetFilter.Enemy, autoDis, cast.position)[0] : undefined
    if (nearest) {
      aim.set(nearest.position)
      return
    }
    const offset = battleMain.random.randomInt(100, 300)
    if (battleMain.printLogFlag) battleMain.printLogDebug(`技能效果1-${autoDis > 0 ? 1 : 2}: offsetX: ${offset}`)
    aim.set(cast.position.x + roundInt(cast.direction * offset), cast.position.y)
  }

  /** Starts follow-up effects. An effect that follows itself is an error in the tables. */
  #chain(task: SkillEffectTask, effectIds: readonly number[], ownId: number, target: Unit): void {
    for (const effectId of effectIds) {
      if (effectId === ownId) throw new Error(`技能效果死循环!!:${ownId}`)
      this.addTask(effectId, task.pos, task.runner, target)
    }
  }
}

/** Returns a coefficient of the task's skill by its number in the effect table, which starts at 1. */
function coefficientOf(task: SkillEffectTask, number = 1): number {
  return task.runner.useSkill.getCoefficient(number - 1)
}
