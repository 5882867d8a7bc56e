import type { Node } from "../../../engine/Node"
import { AnimationType, SpineSkeleton } from "../../../engine/skeleton/SpineSkeleton"
import type { BaseView } from "../../../ui/view/BaseView"

/** Somebody who stands on a screen and reacts, named by a model's prefab. */
export class Figure {
  #name = ""
  #effect = 0

  constructor(
    private readonly view: BaseView,
    private readonly place: Node,
  ) {}

  /** Without a name nobody stands there. */
  show(name: string, scale = 1): void {
    if (name === this.#name && this.view.getUIEffect(this.#effect)) {
      this.view.setUIEffect(this.#effect, { x: 0, y: 0 }, scale)
      return
    }
    this.view.removeUIEffect(this.#effect)
    this.#name = name
    if (!name) return
    this.#effect = this.view.addUIEffect(`prefab/model/${name}`, this.place, -1, { x: 0, y: 0 }, scale, () => {
      const skeleton = this.#skeleton
      if (skeleton) skeleton.animationType = AnimationType.UI
    })
  }

  /** Once, then it stands as before. */
  play(animation: string): void {
    this.#skeleton?.setAnimation(0, animation, false)
    this.#skeleton?.addAnimation(0, "idle", true)
  }

  get #skeleton(): SpineSkeleton | null {
    return this.view.getUIEffect(this.#effect)?.node?.find("model")?.get(SpineSkeleton) ?? null
  }
}
