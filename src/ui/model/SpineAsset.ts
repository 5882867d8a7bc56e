import type { Node } from "../../engine/Node"
import { AnimationType, SpineSkeleton } from "../../engine/skeleton/SpineSkeleton"
import { BaseAsset } from "../pool/BaseAsset"

/** A pooled character, part or effect with a skeleton that plays the animation `aniName`. */
export abstract class SpineAsset extends BaseAsset {
  /** Runs once when the object is freed. */
  onFreed: (() => void) | null = null
  protected skeleton: SpineSkeleton | null = null
  #aniName = ""
  /** Whether `aniName` has yet to be passed to the skeleton. */
  #isAnimationPending = false
  /** The prefab's own default animation. */
  #prefabAnimation = ""

  get aniName(): string {
    return this.#aniName
  }

  set aniName(name: string) {
    if (name === this.#aniName) return
    this.#aniName = name
    this.replay()
  }

  override onUpdate(dt: number): void {
    super.onUpdate(dt)
    this.playPending()
  }

  override onAfterCacheFree(): void {
    super.onAfterCacheFree()
    const { onFreed } = this
    this.onFreed = null
    onFreed?.()
  }

  override cacheReset(): void {
    super.cacheReset()
    if (this.skeleton) this.skeleton.defaultAnimation = this.#prefabAnimation
    this.#aniName = ""
    this.#isAnimationPending = false
  }

  protected override onLoadComplete(node: Node): void {
    this.skeleton = skeletonIn(node)
    if (!this.skeleton) return
    this.skeleton.animationType = AnimationType.UI
    this.#prefabAnimation = this.skeleton.defaultAnimation
  }

  protected replay(): void {
    this.#isAnimationPending = true
  }

  /** Plays a pending animation if the skeleton has loaded. */
  protected playPending(): void {
    if (!this.#isAnimationPending || !this.skeleton?.isReady) return
    this.#isAnimationPending = false
    if (this.#aniName) this.play(this.skeleton, this.#aniName)
  }

  protected play(skeleton: SpineSkeleton, name: string): void {
    // The skeleton plays its default animation when its node is shown again.
    skeleton.defaultAnimation = name
    skeleton.setAnimation(0, name)
  }
}

/** Returns the first skeleton on or below a node. */
export function skeletonIn(node: Node): SpineSkeleton | null {
  const own = node.get(SpineSkeleton)
  if (own) return own
  for (const child of node.children) {
    const below = skeletonIn(child)
    if (below) return below
  }
  return null
}
