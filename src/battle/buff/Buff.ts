import { FixMath } from "../../base/FixMath"
import type { ObjectPool } from "../../base/ObjectPool"
import { V2 } from "../../base/V2"
import type { HealthType, SpBuffState, StateTrigerType } from "../enums"
import type { BuffRow } from "../rows"
import type { BattleEffect } from "../runner/RenderMgr"
import { isDrawn, showEffect } from "../runner/showEffect"
import type { SkillRunner } from "../skill/SkillRunner"
import type { Unit } from "../unit/Unit"

const { round } = FixMath

/** `currenTime` of a buff without a time limit. */
export const ENDLESS = -1

/**
 * An effect that a skill of one unit (`cast`) puts on another or the same unit (`owner`). Subclasses override the hooks
 * below: some run when the buff starts, updates and ends, others when the fight looks up the buffs of a group.
 */
export abstract class Buff {
  /** The pool that the buff returns to. */
  pool!: ObjectPool<Buff>
  private _owner?: Unit
  /** The point at which a buff without an owner takes effect. */
  readonly position = new V2()
  private _runner?: SkillRunner
  config!: BuffRow
  id = 0
  /** The `BuffGroupType` by which the fight looks up the buff. */
  buffType = 0
  /** Seconds left, or `ENDLESS`. */
  currenTime = 0
  private _run = false
  private _isDestroy = false
  effect?: BattleEffect
  private readonly _effectPoint = new V2()
  /** Coefficient from the skill, 1 for 100 %. For `dotdamage` an amount of damage. */
  skillPar = 0
  /** Counter that the owner's data keeps for this kind of buff. At 0 the fight skips the search for such buffs. */
  protected readonly counter?: SpBuffState

  /** The unit that has the buff. Missing only for buffs that take effect at a point. */
  get owner(): Unit {
    return this._owner!
  }

  set owner(unit: Unit) {
    this._owner = unit
  }

  /** The skill use that added the buff. */
  get runner(): SkillRunner {
    return this._runner!
  }

  set runner(runner: SkillRunner) {
    this._runner = runner
  }

  /** The unit whose skill added the buff. */
  get cast(): Unit {
    return this._runner!.cast
  }

  /** The point of effect: the owner's own position vector, or `position` without an owner. */
  protected get center(): V2 {
    return this._owner?.position ?? this.position
  }

  get isRunning(): boolean {
    return this._run
  }

  get isDestroy(): boolean {
    return this._isDestroy
  }

  // ---- life cycle

  start(): void {
    this._run = true
    this._isDestroy = false
    this.loadEffect()
    if (this.counter !== undefined) this._owner?.data.AddBuffState(this.counter, 1)
    this.onBegin()
  }

  /** Advances the buff by `dt` seconds. Returns false if it has ended. */
  execBuff(dt: number): boolean {
    const time = this.currenTime
    if (!this._run || time === 0) return false
    if (time !== ENDLESS) this.currenTime = Math.max(round(time - dt), 0)
    this.#updateEffect()
    this.onUpdate(dt)
    return true
  }

  /** Ends the buff. The owner's next update removes it. */
  stop(): void {
    this._run = false
  }

  destroy(): void {
    if (this._isDestroy) return
    this._isDestroy = true
    this.onDestroy()
    if (this.counter !== undefined) this._owner?.data.AddBuffState(this.counter, -1)
    this.freeEffect()
    this._owner = undefined
    this._runner = undefined
    this.skillPar = 0
    this.pool.free(this)
  }

  // ---- hooks

  protected onBegin(): void {}

  protected onUpdate(_dt: number): void {}

  /** Reverts what `onBegin` changed. */
  protected onDestroy(): void {}

  /** Updates attributes that depend on hit points. Runs before the damage of a frame is applied. */
  updateAttrib(): void {}

  /** Returns extra damage for a hit. `unit` is the other side: the attacker or the target. */
  calDamage(_damage: number, _unit: Unit): number {
    return 0
  }

  /** Returns extra damage for the owner's normal attack. `count` is the number of normal attacks so far. */
  calValue(_count: number): number {
    return 0
  }

  /** Returns how much of the damage the buff absorbs. */
  onShieldAction(_damage: number): number {
    return 0
  }

  /** Distributes the damage of the owner's hit. */
  onShareDamageAction(_damage: number, _target: Unit, _kind: HealthType): void {}

  /** Receives the amount to delay (`delaydamage`), or the owner's remaining hit points (`hpchange_trigger`). */
  onDamage(_amount: number): void {}

  onTotalDamage(_attackerId: number): void {}

  onStateTrigger(_event: StateTrigerType, _unit?: Unit): void {}

  onAddBuffTrigger(_target: Unit, _buffId: number, _time: number): void {}

  /** Receives the owner's hit points (`immune_death`), or a `TargetFilter` (`addbuff_to_target`). */
  checkTarget(_value: number): void {}

  // ---- visual effect

  /** Shows the visual effect of the buff's row: until the buff ends, or once for an immediate buff. */
  protected loadEffect(): void {
    if (this.effect || !this.config.effect || !isDrawn(this.runner.battleMain)) return
    const isLasting = this.config.type !== 0
    this._effectPoint.set(this.#bindPoint())
    const point = isLasting ? this._effectPoint : this._effectPoint.clone()
    const effect = showEffect(this.runner.battleMain, this.config.effect, point, isLasting ? -1 : 0, 1)
    if (effect) effect.carrier = this._owner
    if (isLasting) this.effect = effect
  }

  /** Moves the visual effect to its bind point on the owner. */
  #updateEffect(): void {
    this.loadEffect()
    if (this.effect) this._effectPoint.set(this.#bindPoint())
  }

  protected freeEffect(): void {
    this.effect?.free()
    this.effect = undefined
  }

  #bindPoint(): Readonly<V2> {
    return this._owner ? this._owner.getBindPos(this.config.bind) : this.position
  }
}
