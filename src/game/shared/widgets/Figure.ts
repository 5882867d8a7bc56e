import type { Node } from "../../../engine/Node"
import { SpineSkeleton } from "../../../engine/skeleton/SpineSkeleton"
import type { BaseView } from "../../../ui/view/BaseView"

/** Somebody or something that stands on a screen and reacts, named by its prefab in a folder. */
export class Figure {
  #name = ""
  #effect = 0
  /** What it does for ever. */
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
    this.#effect = this.view.addUIEffect(`${this.folder}/${name}`, this.place, -1, { x: 0, y: 0 }, scale)
  }

  /** Once, then it goes on as before. */
  play(animation: string): void {
    const node = this.view.getUIEffect(this.#effect)?.node
    const skeleton = node?.get(SpineSkeleton) ?? node?.find("model")?.get(SpineSkeleton)
    skeleton?.setAnimation(0, animation, false)
    skeleton?.addAnimation(0, this.#looped, true)
  }

  /** From now on, also when it has yet to come. */
  loop(animation: string): void {
    this.#looped = animation
    const effect = this.view.getUIEffect(this.#effect)
    if (effect) effect.aniName = animation
  }
}
