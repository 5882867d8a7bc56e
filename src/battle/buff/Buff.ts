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

/** A buff's `currenTime`: it stays until somebody ends it. */
export const ENDLESS = -1

/**
 * Something that a skill puts on a unit, its carrier; the unit whose skill it was is the giver. Kinds that take effect
 * by themselves do so at the begin, with time and at the end. The others answer when the fight asks for their group.
 */
export abstract class Buff {
  /** The pool that it goes back to. */
  pool!: ObjectPool<Buff>
  private _owner?: Unit
  /** Where a buff without a carrier acts. */
  readonly position = new V2()
  private _runner?: SkillRunner
  config!: BuffRow
  id = 0
  /** The group under which the fight finds the buff. */
  buffType = 0
  /** Seconds left. */
  currenTime = 0
  private _run = false
  private _isDestroy = false
  effect?: BattleEffect
  private readonly _effectPoint = new V2()
  /** The strength that the skill gives it. */
  skillPar = 0
  /** Counted on the carrier while the buff lasts, so that nobody looks for such buffs in vain. */
  protected readonly counter?: SpBuffState

  /** The carrier. Hooks are called only while there is one, but for buffs that act on a place. */
  get owner(): Unit {
    return this._owner!
  }

  set owner(unit: Unit) {
    this._owner = unit
  }

  /** The use that gave the buff. */
  get runner(): SkillRunner {
    return this._runner!
  }

  set runner(runner: SkillRunner) {
    this._runner = runner
  }

  /** The giver. */
  get cast(): Unit {
    return this._runner!.cast
  }

  /** Where the buff acts: the carrier's own vector, when it has one. */
  protected get place(): V2 {
    return this._owner?.position ?? this.position
  }

  get isRunning(): boolean {
    return this._run
  }

  get isDestroy(): boolean {
    return this._isDestroy
  }

  // ---- the course of a buff

  start(): void {
    this._run = true
    this._isDestroy = false
    this.loadEffect()
    if (this.counter !== undefined) this._owner?.data.AddBuffState(this.counter, 1)
    this.onBegin()
  }

  /** False when the buff is over. */
  execBuff(dt: number): boolean {
    const time = this.currenTime
    if (!this._run || time === 0) return false
    if (time !== ENDLESS) this.currenTime = Math.max(round(time - dt), 0)
    this.onUpdate(dt)
    return true
  }

  /** The buff leaves at its carrier's next update. */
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

  // ---- what kinds do

  protected onBegin(): void {}

  protected onUpdate(_dt: number): void {}

  /** Undoes what the begin did. */
  protected onDestroy(): void {}

  updateAttrib(): void {}

  /** Damage on top of a hit on, or by, the unit. */
  calDamage(_damage: number, _unit: Unit): number {
    return 0
  }

  /** Damage on top of the carrier's normal attack of that number. */
  calValue(_count: number): number {
    return 0
  }

  /** How much of a hit the buff takes. */
  onShieldAction(_damage: number): number {
    return 0
  }

  onShareDamageAction(_damage: number, _target: Unit, _kind: HealthType): void {}

  /** The amount of a hit that is taken for later; for kinds that watch them, the hit points left. */
  onDamage(_amount: number): void {}

  onTotalDamage(_attackerId: number): void {}

  onStateTrigger(_event: StateTrigerType, _unit?: Unit): void {}

  onAddBuffTrigger(_target: Unit, _buffId: number, _time: number): void {}

  checkTarget(_value: number): void {}

  // ---- what is seen of it

  /** Shows the row's effect: on a lasting buff until its end, else once. */
  protected loadEffect(): void {
    if (this.effect || !this.config.effect || !isDrawn(this.runner.battleMain)) return
    const isLasting = this.config.type !== 0
    this._effectPoint.set(this.#bindPoint())
    const point = isLasting ? this._effectPoint : this._effectPoint.clone()
    const effect = showEffect(this.runner.battleMain, this.config.effect, point, isLasting ? -1 : 0, 1)
    if (effect) effect.carrier = this._owner
    if (isLasting) this.effect = effect
  }

  /** Keeps the effect at its place on the carrier. */
  followCarrier(): void {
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
