import type { Node } from "../../engine/Node"
import { AnimationType, SpineSkeleton } from "../../engine/skeleton/SpineSkeleton"
import { BaseAsset } from "../pool/BaseAsset"

/** A pooled figure, part or effect of a screen: its skeleton plays the animation that it is told. */
export abstract class SpineAsset extends BaseAsset {
  /** Told once when it is given back, by whomever. */
  onFreed: (() => void) | null = null
  protected skeleton: SpineSkeleton | null = null
  #aniName = ""
  /** The skeleton has yet to be told. */
  #isDue = false
  /** What the prefab plays by itself. */
  #firstAnimation = ""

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
    this.playDue()
  }

  override onAfterCacheFree(): void {
    super.onAfterCacheFree()
    const { onFreed } = this
    this.onFreed = null
    onFreed?.()
  }

  override cacheReset(): void {
    super.cacheReset()
    if (this.skeleton) this.skeleton.defaultAnimation = this.#firstAnimation
    this.#aniName = ""
    this.#isDue = false
  }

  protected override onLoadComplete(node: Node): void {
    this.skeleton = skeletonIn(node)
    if (!this.skeleton) return
    this.skeleton.animationType = AnimationType.UI
    this.#firstAnimation = this.skeleton.defaultAnimation
  }

  protected replay(): void {
    this.#isDue = true
  }

  /** Plays what was asked for as soon as the skeleton is there. */
  protected playDue(): void {
    if (!this.#isDue || !this.skeleton?.isReady) return
    this.#isDue = false
    if (this.#aniName) this.play(this.skeleton, this.#aniName)
  }

  protected play(skeleton: SpineSkeleton, name: string): void {
    // It goes on with this one when its screen is shown again.
    skeleton.defaultAnimation = name
    skeleton.setAnimation(0, name)
  }
}

/** The first skeleton at or below a node. */
export function skeletonIn(node: Node): SpineSkeleton | null {
  const own = node.get(SpineSkeleton)
  if (own) return own
  for (const child of node.children) {
    const below = skeletonIn(child)
    if (below) return below
  }
  return null
}
