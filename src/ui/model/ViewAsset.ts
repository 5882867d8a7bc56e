import type { Node } from "../../engine/Node"
import type { AssetChange } from "../pool/BaseAsset"
import { SpineAsset } from "./SpineAsset"

const Depth = 1024

/** A character or effect that a view adds, with a sibling index and an optional lifetime. */
export abstract class ViewAsset extends SpineAsset {
  /** Id within the view, counted separately for characters and effects. */
  id = 0
  /** Remaining lifetime in seconds; −1 is unlimited. */
  protected life = -1
  #depth = -1

  /** The node's sibling index; −1 is the last. */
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
