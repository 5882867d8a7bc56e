import type { Node } from "../../../engine/Node"
import { AnimationType, SpineSkeleton } from "../../../engine/skeleton/SpineSkeleton"
import type { BaseView } from "../../../ui/view/BaseView"

/** Somebody or something that stands on a screen and reacts, named by its prefab in a folder. */
export class Figure {
  #name = ""
  #effect = 0
  /** What it does for ever, also once it has come. */
  #looped = "idle"

  constructor(
    private readonly view: BaseView,
    private readonly place: Node,
    private readonly folder = "prefab/model",
  ) {}

  /** Without a name nobody stands there. */
  show(name: string, scale = 1): void {
    if (name === this.#name && this.view.getUIEffect(this.#effect)) {
      this.view.setUIEffect(this.#effect, { x: 0, y: 0 }, scale)
      return
    }
    this.view.removeUIEffect(this.#effect)
    this.#name = name
    this.#looped = "idle"
    if (!name) return
    this.#effect = this.view.addUIEffect(`${this.folder}/${name}`, this.place, -1, { x: 0, y: 0 }, scale, () => {
      const skeleton = this.#skeleton
      if (!skeleton) return
      skeleton.animationType = AnimationType.UI
      skeleton.setAnimation(0, this.#looped, true)
    })
  }

  /** Once, then it stands as before. */
  play(animation: string): void {
    this.#skeleton?.setAnimation(0, animation, false)
    this.#skeleton?.addAnimation(0, this.#looped, true)
  }

  /** From now on. */
  loop(animation: string): void {
    this.#looped = animation
    this.#skeleton?.setAnimation(0, animation, true)
  }

  get #skeleton(): SpineSkeleton | null {
    const node = this.view.getUIEffect(this.#effect)?.node
    return node?.get(SpineSkeleton) ?? node?.find("model")?.get(SpineSkeleton) ?? null
  }
}
