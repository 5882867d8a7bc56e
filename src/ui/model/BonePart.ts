import type { Node } from "../../engine/Node"
import type { SpineSkeleton } from "../../engine/skeleton/SpineSkeleton"
import { SpineAsset } from "./SpineAsset"

/** A part with its own skeleton that is attached to a bone of the body. */
export abstract class BonePart extends SpineAsset {
  #body: SpineSkeleton | null = null
  #bonePath = ""
  #isAttached = false

  /** Attaches the part to a bone as soon as both skeletons have loaded. */
  protected follow(body: SpineSkeleton, bonePath: string, parent: Node, animation: string): void {
    this.#body = body
    this.#bonePath = bonePath
    this.parent = parent
    this.scale = 1
    this.position = { x: 0, y: 0 }
    this.aniName = animation
    this.loadSync()
  }

  override onUpdate(dt: number): void {
    super.onUpdate(dt)
    const { node } = this
    if (this.#isAttached || !node || !this.#body?.isReady) return
    this.#isAttached = true
    this.#body.addSocket(this.#bonePath, node)
  }

  override onAfterCacheFree(): void {
    if (this.#isAttached && this.node) this.#body!.removeSocket(this.node)
    this.#isAttached = false
    this.#body = null
    super.onAfterCacheFree()
  }
}
