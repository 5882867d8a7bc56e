import type { Node } from "../../engine/Node"
import type { AssetChange } from "../pool/BaseAsset"
import { SpineAsset } from "./SpineAsset"

const Depth = 1024

/** What a view adds by itself, a character or an effect: it has its place among its siblings, and may end in time. */
export abstract class ViewAsset extends SpineAsset {
  /** Among those of its kind in its view. */
  id = 0
  /** Seconds that it still lives; −1 until it is freed. */
  protected life = -1
  #depth = -1

  /** Its place among its siblings; −1 is the last. */
  get depth(): number {
    return this.#depth
  }

  set depth(value: number) {
    this.#depth = value
    this.change(Depth)
  }

  override onUpdate(dt: number): void {
    super.onUpdate(dt)
    if (this.life === -1) return
    if (this.life <= 0) this.free()
    else this.life = Math.max(this.life - dt, 0)
  }

  override cacheReset(): void {
    super.cacheReset()
    this.life = -1
    this.#depth = -1
  }

  protected override onApply(node: Node, changes: AssetChange): void {
    if (changes & Depth) node.siblingIndex = this.#depth
  }
}
