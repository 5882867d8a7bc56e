import { FixMath } from "../../base/FixMath"
import { V2 } from "../../base/V2"
import type { Node } from "../../engine/Node"
import type { AssetChange } from "../pool/BaseAsset"
import { ViewAsset } from "./ViewAsset"

const Angle = 512

/** An effect on a screen, or any other instance of a prefab with a limited lifetime. */
export class UIEffectAsset extends ViewAsset {
  #angle = 0
  #onReady: ((node: Node) => void) | null = null

  static alloc(
    url: string,
    parent: Node,
    life: number,
    onReady?: (effect: UIEffectAsset, node: Node) => void,
    maxNum = 1,
  ): UIEffectAsset {
    const effect = uiEffectPool.alloc(url, maxNum, 5000)
    effect.life = life
    effect.parent = parent
    effect.position = { x: 0, y: 0 }
    effect.loadSync()
    if (onReady) effect.whenReady(node => onReady(effect, node))
    return effect
  }

  static free(effect: UIEffectAsset): void {
    effect.free()
  }

  /** Calls `onReady` when the node exists. For a reused effect that is at once. */
  whenReady(onReady: (node: Node) => void): void {
    if (this.node) onReady(this.node)
    else this.#onReady = onReady
  }

  /** Rotates the effect towards a direction. */
  lookAt(x: number, y: number): void {
    if (!x && !y) return
    const angle = (new V2(x, y).signAngle(new V2(1, 0)) * 180) / Math.PI
    if (FixMath.round(angle) === this.#angle) return
    this.#angle = angle
    this.change(Angle)
  }

  override cacheReset(): void {
    super.cacheReset()
    this.#angle = 0
    this.#onReady = null
  }

  protected override onLoadComplete(node: Node): void {
    super.onLoadComplete(node)
    const onReady = this.#onReady
    this.#onReady = null
    onReady?.(node)
  }

  protected override onApply(node: Node, changes: AssetChange): void {
    super.onApply(node, changes)
    if (changes & Angle) node.angle = -this.#angle
  }
}
