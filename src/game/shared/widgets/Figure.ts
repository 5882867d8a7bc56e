import type { Node } from "../../../engine/Node"
import { SpineSkeleton } from "../../../engine/skeleton/SpineSkeleton"
import type { BaseView } from "../../../ui/view/BaseView"

/** An animated character or object on a screen. Its name is that of its prefab in `folder`. */
export class Figure {
  #name = ""
  #effect = 0
  /** The animation that repeats. */
  #looped = "idle"

  constructor(
    private readonly view: BaseView,
    private readonly place: Node,
    private readonly folder = "prefab/model",
  ) {}

  /** Shows the prefab of this name. An empty name removes the figure. */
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

  get isLoaded(): boolean {
    return !!this.view.getUIEffect(this.#effect)?.node
  }

  /**
   * Plays an animation once, then continues the repeated one, or with `holds` keeps the last pose. Starts when the
   * figure is loaded.
   */
  play(animation: string, holds = false): void {
    this.view.getUIEffect(this.#effect)?.whenReady(node => {
      const skeleton = node.get(SpineSkeleton) ?? node.find("model")?.get(SpineSkeleton)
      skeleton?.setAnimation(0, animation, false)
      if (!holds) skeleton?.addAnimation(0, this.#looped, true)
    })
  }

  /** Repeats an animation from now on, also if the figure is still loading. */
  loop(animation: string): void {
    this.#looped = animation
    const effect = this.view.getUIEffect(this.#effect)
    if (effect) effect.aniName = animation
  }
}
