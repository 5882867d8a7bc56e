import type { Point } from "../../../../base/V2"
import type { Node } from "../../../../engine/Node"
import { UIEffectAsset } from "../../../../ui/model/UIEffectAsset"
import type { BaseView } from "../../../../ui/view/BaseView"
import { need } from "../../../../ui/view/need"

/** The distance from the lower edge of the ring to the middle of the button. */
const BUTTON_DISTANCE = 58

/** The marker of the selected target: a ring, and a button that starts the fight. `size`: the scale of the unit. */
export class SceneSelect {
  readonly #model: UIEffectAsset

  constructor(view: BaseView, layer: Node, size: number, onBattle: () => void) {
    this.#model = UIEffectAsset.alloc("ui/module/crosswar/scene/SelectInfo", layer, -1)
    this.#model.whenReady(node => {
      const ring = need(node, "ring")
      ring.setScale(size)
      need(node, "buttons").y = -size * (ring.height / 2) - BUTTON_DISTANCE
      view.onClick(need(node, "buttons/btnBattle"), onBattle)
    })
  }

  set position(to: Readonly<Point>) {
    this.#model.position = to
  }

  destroy(): void {
    this.#model.free()
  }
}
