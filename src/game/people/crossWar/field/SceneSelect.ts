import type { Point } from "../../../../base/V2"
import type { Node } from "../../../../engine/Node"
import { UIEffectAsset } from "../../../../ui/model/UIEffectAsset"
import type { BaseView } from "../../../../ui/view/BaseView"
import { need } from "../../../../ui/view/need"

/** From the ring's edge to the middle of the button. */
const BELOW = 58

/** Marks the chosen opponent by a ring of the same size, with a button that attacks. */
export class SceneSelect {
  readonly #model: UIEffectAsset

  constructor(view: BaseView, layer: Node, size: number, onBattle: () => void) {
    this.#model = UIEffectAsset.alloc("ui/module/crosswar/scene/SelectInfo", layer, -1)
    this.#model.whenReady(({ node }) => {
      const ring = need(node!, "ring")
      ring.setScale(size)
      need(node!, "buttons").y = -size * (ring.height / 2) - BELOW
      view.onClick(need(node!, "buttons/btnBattle"), onBattle)
    })
  }

  set position(to: Readonly<Point>) {
    this.#model.position = to
  }

  destroy(): void {
    this.#model.free()
  }
}
