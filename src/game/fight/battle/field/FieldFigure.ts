import type { Node } from "../../../../engine/Node"
import { AnimationType, type SpineSkeleton } from "../../../../engine/skeleton/SpineSkeleton"
import { UIUnitModelObj } from "../../../../ui/model/UIUnitModelObj"
import { AssetPool } from "../../../../ui/pool/AssetPool"

let figures: AssetPool<FieldFigure> | null = null

/** The figure of a unit in a fight. It runs in the fight's time and is moved by `DrawnUnit`. */
export class FieldFigure extends UIUnitModelObj {
  override readonly isUI = false
  protected override readonly fullScale = 1
  #loops = true
  #speed = 1

  static of(modelId: number, parent: Node): FieldFigure {
    figures ??= new AssetPool(FieldFigure)
    return UIUnitModelObj.allocModel(modelId, parent, -1, figures)
  }

  /** Plays an animation from its beginning. */
  act(name: string, loops: boolean, speed: number): void {
    this.#loops = loops
    this.#speed = speed
    this.aniName = name
    this.replay()
  }

  override cacheReset(): void {
    super.cacheReset()
    const { skeleton } = this
    if (!skeleton) return
    skeleton.color = 0xffffff
    skeleton.white = false
    skeleton.timeScale = 1
    skeleton.loop = true
  }

  /** Empty, because `DrawnUnit` calls `onUpdate`. */
  protected override startUpdates(): void {}

  protected override onLoadComplete(node: Node): void {
    super.onLoadComplete(node)
    if (this.skeleton) this.skeleton.animationType = AnimationType.BATTLE
  }

  protected override play(skeleton: SpineSkeleton, name: string): void {
    skeleton.loop = this.#loops
    skeleton.timeScale = this.#speed
    super.play(skeleton, name)
  }
}
