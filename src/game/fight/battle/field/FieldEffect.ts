/*
 * Plays pooled skeleton effects that follow a point of the fight. `of` prepares an instance and
 * its lifetime, and the position setter keeps the point. Each update then glides towards that
 * point, converts it to the drawn position and counts the lifetime down. `cacheReset` clears the
 * state of one use before the next.
 */
import { V2 } from "../../../../base/V2"
import type { EffectRow } from "../../../../battle/rows"
import type { BattleEffect } from "../../../../battle/runner/RenderMgr"
import type { Unit } from "../../../../battle/unit/Unit"
import type { Node } from "../../../../engine/Node"
import { AnimationType } from "../../../../engine/skeleton/SpineSkeleton"
import { SpineAsset } from "../../../../ui/model/SpineAsset"
import { AssetPool } from "../../../../ui/pool/AssetPool"
import type { DrawnUnit } from "./DrawnUnit"
import { Glide } from "./Glide"

let effects: AssetPool<FieldEffect> | null = null

/** An effect in a fight, such as an explosion or a bullet. It runs in the fight's time. */
export class FieldEffect extends SpineAsset implements BattleEffect {
  override readonly isUI = false
  /** Remaining seconds. −1: until `free` is called. */
  #life = -1
  #point: V2 | null = null
  readonly #glide = new Glide()
  readonly #seen = new V2()
  /** Difference between the carrier's drawn position and the one in the rules. Kept after the carrier is removed. */
  readonly #lift = new V2()
  #angle = 0
  height = 0
  carrier?: Unit

  static of(row: EffectRow, parent: Node, life: number): FieldEffect {
    effects ??= new AssetPool(FieldEffect)
    const effect = effects.alloc(row.path, row.max_num, row.max_time * 1000 || undefined)
    effect.#life = life
    effect.parent = parent
    effect.scale = row.scale || 1
    effect.loadSync()
    return effect
  }

  override get position(): V2 {
    return super.position
  }

  /** Sets a point that the effect follows. */
  override set position(point: V2) {
    // Keeps the vector itself, so later changes to it move the effect.
    this.#point = point
    this.#follow(0)
  }

  lookAt(x: number, y: number): void {
    // `spread` scales y as drawn: with 0.5, the direction (1, 1) gives about 27° instead of 45°. A
    // zero direction keeps the previous angle.
    if (x || y) this.#angle = (Math.atan2(y * battleMain.renderMgr.spread, x) * 180) / Math.PI
  }

  override onUpdate(dt: number): void {
    this.#follow(dt)
    super.onUpdate(dt)
    const { node } = this
    if (node) node.angle = this.#angle
    // Without this check, −1 would count as expired and free the effect at its first update.
    if (this.#life === -1) return
    this.#life -= dt
    if (this.#life <= 0) this.free()
  }

  override cacheReset(): void {
    super.cacheReset()
    this.#point = null
    // Otherwise the next use could glide in from the old place.
    this.#glide.reset()
    this.#angle = 0
    this.height = 0
    this.#lift.set(0)
    this.carrier = undefined
  }

  #follow(dt: number): void {
    if (!this.#point) return
    const { x, y } = this.#glide.step(this.#point, dt)
    const model = this.carrier?.modelObj as DrawnUnit | undefined
    if (model) this.#lift.set(model.lift)
    // The lift already contains the step from rules to screen: with a lift of −40, y 130 is drawn
    // at 90. `height` matters only without a carrier.
    if (this.carrier) this.#seen.set(x, y).add(this.#lift)
    else this.#seen.set(x, battleMain.renderMgr.seenOn(y, this.height))
    // Assigning `this.position` instead would replace `#point` and call `#follow` without end.
    super.position = this.#seen
  }

  protected override startUpdates(): void {
    battleMain.renderMgr.addRender(this)
  }

  protected override onLoadComplete(node: Node): void {
    super.onLoadComplete(node)
    if (this.skeleton) this.skeleton.animationType = AnimationType.BATTLE
  }
}
