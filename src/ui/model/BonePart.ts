import type { Node } from "../../engine/Node"
import type { SpineSkeleton } from "../../engine/skeleton/SpineSkeleton"
import { SpineAsset } from "./SpineAsset"

/** A part with a skeleton of its own that goes along with a bone of the body. */
export abstract class BonePart extends SpineAsset {
  #body: SpineSkeleton | null = null
  #bonePath = ""
  #isBound = false

  /** Hangs it on the body as soon as both are there. */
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
    if (this.#isBound || !node || !this.#body?.isReady) return
    this.#isBound = true
    this.#body.addSocket(this.#bonePath, node)
  }

  override onAfterCacheFree(): void {
    if (this.#isBound && this.node) this.#body!.removeSocket(this.node)
    this.#isBound = false
    this.#body = null
    super.onAfterCacheFree()
  }
}
