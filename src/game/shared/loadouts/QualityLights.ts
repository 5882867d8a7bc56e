/*
 * Keeps at most one light effect for each node: show first removes the one it added there before,
 * then adds the effect that configColor names for the quality. A quality without an effect just
 * clears the node.
 */
import type { Node } from "../../../engine/Node"
import type { BaseView } from "../../../ui/view/BaseView"

/** The light effects on pieces of high quality. */
export class QualityLights {
  readonly #effects = new Map<Node, number>()

  constructor(private readonly view: BaseView) {}

  show(place: Node, quality = 0): void {
    this.view.removeUIEffect(this.#effects.get(place) ?? 0)
    this.#effects.delete(place)
    const effect = configColor.getDataByKey(quality)?.effect_path
    if (effect) this.#effects.set(place, this.view.addUIEffect(`prefab/ui-effect/${effect}`, place, -1))
  }
}
