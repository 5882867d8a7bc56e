import { FixMath } from "../../base/FixMath"
import { ObjectPool } from "../../base/ObjectPool"
import { V2 } from "../../base/V2"
import { BattleFlag } from "../enums"
import type { BulletRow } from "../rows"
import type { BattleEffect } from "../runner/RenderMgr"
import { isDrawn, showEffect } from "../runner/showEffect"
import type { SkillRunner } from "../skill/SkillRunner"
import type { Unit } from "../unit/Unit"

const { round } = FixMath

/** `type` of bullets that fly in an arc instead of a straight line. */
const BEZIER = 2

/** Distance from the destination at which a bullet hits. The target's radius is added. */
const HIT_DISTANCE = 20

/** Length from which an arc has its full height. Shorter arcs are proportionally lower. */
const FULL_HEIGHT_LENGTH = 500

/** Height of bullets above the ground. */
const FLIGHT_HEIGHT = 45

/** Id of the shadow's effect. */
const SHADOW_EFFECT = 1
/** Distance of the shadow below the bullet. */
const SHADOW_OFFSET = 50

const movement = new V2()
const curvePoint = new V2()

/** Tells the skill handler what to do when the bullet arrives. Untagged bullets do nothing. */
export type BulletTag = "" | "normal" | "counter" | "trigger_bullet" | "skillEffect1" | "skillEffect2"

/** A projectile that flies to a unit or to a fixed point. */
export class Bullet {
  static readonly #pool = new ObjectPool(Bullet, 100)

  static alloc(runner: SkillRunner, bulletId: number, start: Readonly<V2>, target: Unit, track = true): Bullet {
    const bullet = Bullet.#take(runner, bulletId, start)
    bullet._target = target
    bullet._targtPoint.set(bullet.#targetPoint())
    bullet.#reset()
    bullet._track = track
    return bullet
  }

  static allocToPos(runner: SkillRunner, bulletId: number, start: Readonly<V2>, destination: Readonly<V2>): Bullet {
    const bullet = Bullet.#take(runner, bulletId, start)
    bullet._targtPoint.set(destination)
    bullet.#reset()
    return bullet
  }

  static #take(runner: SkillRunner, bulletId: number, start: Readonly<V2>): Bullet {
    const config = runner.battleMain.tables.Bullet.getDataByKey(bulletId)
    if (!config) throw new Error(`弹道配置不存在！！${bulletId}`)
    const bullet = Bullet.#pool.alloc()
    bullet._runner = runner
    bullet._config = config
    bullet._curPoint.set(start)
    return bullet
  }

  private _runner!: SkillRunner
  private _config!: BulletRow
  private _target?: Unit
  private _stop = false
  readonly _curPoint = new V2()
  private readonly _startPoint = new V2()
  private readonly _targtPoint = new V2()
  private readonly _handlePos = new V2()
  /** Position on the arc, 0 to 1. */
  private _time = 0
  private _effect?: BattleEffect
  private _shadow?: BattleEffect
  private readonly _shadowPoint = new V2()
  /** Whether the bullet follows its target. */
  private _track = false
  tag: BulletTag = ""
  /** A parameter of the tag, such as a damage coefficient. */
  value = 0

  setTag(tag: BulletTag, value = 0): void {
    this.tag = tag
    this.value = value
  }

  get isStop(): boolean {
    return this._stop
  }

  get target(): Unit | undefined {
    return this._target
  }

  get destination(): Readonly<V2> {
    return this._targtPoint
  }

  onUpdate(dt: number): void {
    if (this._stop) return
    const target = this._target
    if (target?.isDestroy) {
      this._stop = true
      return
    }
    this.#show()
    let reach = HIT_DISTANCE
    if (this._track && target) {
      this._targtPoint.set(this.#targetPoint())
      reach = round(HIT_DISTANCE + target.data.modelConfig.radius)
    }
    const hasArrived = this._config.type === BEZIER ? this.#fly(dt, reach) : this.#flyStraight(dt, reach)
    if (!hasArrived) return
    this._runner.onBulletAction(this)
    this._stop = true
    this.#showImpact()
  }

  destroy(): void {
    Bullet.#pool.free(this)
  }

  cacheReset(): void {
    this._stop = true
    this._effect?.free()
    this._shadow?.free()
    this._effect = undefined
    this._shadow = undefined
    this._target = undefined
    this.tag = ""
    this.value = 0
  }

  // ---- flight

  #reset(): void {
    const { _startPoint: start, _targtPoint: end, _config: config } = this
    this._track = false
    this._stop = false
    if (config.type === BEZIER) {
      start.set(this._curPoint)
      this._time = 0
      const rise = Math.min(config.hegiht, round(config.hegiht * round(V2.distance(start, end) / FULL_HEIGHT_LENGTH)))
      this._handlePos.set((start.x + end.x) / 2, round((start.y + end.y) / 2 + rise))
    }
    this.#show()
  }

  #targetPoint(): V2 {
    return this._target!.getBindPos(this._config.end_bind)
  }

  /** Moves in a straight line. Returns whether the bullet has arrived. */
  #flyStraight(dt: number, reach: number): boolean {
    const { _curPoint: point, _targtPoint: end } = this
    const left = V2.distance(end, point) - reach
    movement.set(end).subtract(point).normalize()
    movement.multiplyScalar(Math.min(round(this._config.speed * dt), left))
    this.#moveTo(point.x + movement.x, point.y + movement.y)
    return round(V2.distance(end, point) - reach) <= 0.1
  }

  /** Moves along the arc: a binary search finds the point one step ahead. Returns whether the bullet has arrived. */
  #fly(dt: number, reach: number): boolean {
    const { _curPoint: point, _targtPoint: end } = this
    const step = round(this._config.speed * dt)
    const stepSqr = round(step * step)
    let low = this._time
    let high = 1
    while (round(high - low) > 0.01) {
      const middle = round((low + high) / 2)
      const { x, y } = this.#curve(middle)
      const distanceSqr = (x - point.x) ** 2 + (y - point.y) ** 2
      if (distanceSqr > stepSqr) high = middle
      else low = middle
    }
    this._time = round(round(low + high) / 2)
    const hasArrived = this._time >= 0.9999 || round(V2.distance(end, point) - reach) <= 0.1
    const { x, y } = this.#curve(this._time)
    this.#moveTo(x, y)
    return hasArrived
  }

  #curve(t: number): V2 {
    const { _startPoint: a, _handlePos: b, _targtPoint: c } = this
    const u = round(1 - t)
    return curvePoint.set(u * u * a.x + 2 * t * u * b.x + t * t * c.x, u * u * a.y + 2 * t * u * b.y + t * t * c.y)
  }

  #moveTo(x: number, y: number): void {
    const { _curPoint: point } = this
    this._effect?.lookAt(x - point.x, y - point.y)
    point.set(x, y)
    this._shadowPoint.set(x, y - SHADOW_OFFSET)
  }

  // ---- visual effects

  #show(): void {
    if (this._effect) return
    const { battleMain } = this._runner
    if (!isDrawn(battleMain)) return
    this._effect = showEffect(battleMain, this._config.effect, this._curPoint, -1)
    if (this._effect) this._effect.height = FLIGHT_HEIGHT
    if (this._shadow || battleMain.battleFlag & BattleFlag.SIMP_MODEL) return
    this._shadowPoint.set(this._curPoint)
    this._shadow = showEffect(battleMain, SHADOW_EFFECT, this._shadowPoint, -1, 1, battleMain.renderMgr.shadowLayer)
  }

  #showImpact(): void {
    const { battleMain } = this._runner
    if (battleMain.battleFlag & BattleFlag.SIMP_MODEL) return
    const impact = showEffect(battleMain, this._config.destroy_effect, this._curPoint.clone())
    if (impact) impact.height = FLIGHT_HEIGHT
  }
}
