import { FixMath } from "../../base/FixMath"
import { V2 } from "../../base/V2"
import type { Node } from "../../engine/Node"
import type { AssetChange } from "../pool/BaseAsset"
import { SpineAsset } from "./SpineAsset"

const Angle = 512
const Depth = 1024

/** A burst, glow or banner on a screen, or anything else that comes from a prefab and goes by itself. */
export class UIEffectAsset extends SpineAsset {
  /** Among the effects of its view. */
  id = 0
  /** Seconds that it still lives; −1 until it is freed. */
  #life = -1
  #depth = -1
  #angle = 0
  #onReady: ((effect: UIEffectAsset) => void) | null = null

  static alloc(
    url: string,
    parent: Node,
    life: number,
    onReady?: (effect: UIEffectAsset) => void,
    maxNum = 1,
  ): UIEffectAsset {
    const effect = uiEffectPool.alloc(url, maxNum, 5000)
    effect.#life = life
    effect.parent = parent
    effect.loadSync()
    if (onReady) effect.whenReady(onReady)
    return effect
  }

  static free(effect: UIEffectAsset): void {
    effect.free()
  }

  /** Tells once it has its node: at once when it was used before. */
  whenReady(onReady: (effect: UIEffectAsset) => void): void {
    if (this.node) onReady(this)
    else this.#onReady = onReady
  }

  /** Its place among its siblings; −1 is the last. */
  get depth(): number {
    return this.#depth
  }

  set depth(value: number) {
    this.#depth = value
    this.change(Depth)
  }

  /** Turns it into a direction. */
  lookAt(x: number, y: number): void {
    if (!x && !y) return
    const angle = (new V2(x, y).signAngle(new V2(1, 0)) * 180) / Math.PI
    if (FixMath.round(angle) === this.#angle) return
    this.#angle = angle
    this.change(Angle)
  }

  override onUpdate(dt: number): void {
    super.onUpdate(dt)
    if (this.#life === -1) return
    if (this.#life <= 0) this.free()
    else this.#life = Math.max(this.#life - dt, 0)
  }

  override cacheReset(): void {
    super.cacheReset()
    this.#depth = -1
    this.#angle = 0
    this.#onReady = null
  }

  protected override onLoadComplete(node: Node): void {
    super.onLoadComplete(node)
    const onReady = this.#onReady
    this.#onReady = null
    onReady?.(this)
  }

  protected override onApply(node: Node, changes: AssetChange): void {
    if (changes & Depth) node.siblingIndex = this.#depth
    if (changes & Angle) node.angle = -this.#angle
  }
}
