import type { Point } from "../../../../base/V2"
import type { Node } from "../../../../engine/Node"
import { UIEffectAsset } from "../../../../ui/model/UIEffectAsset"
import type { BaseView } from "../../../../ui/view/BaseView"
import { need } from "../../../../ui/view/need"

/** Marks the chosen opponent, with a button that attacks. */
export class SceneSelect {
  readonly #model: UIEffectAsset

  constructor(view: BaseView, layer: Node, onBattle: () => void) {
    this.#model = UIEffectAsset.alloc("ui/module/crosswar/scene/SelectInfo", layer, -1)
    this.#model.whenReady(({ node }) => view.onClick(need(node!, "buttons/btnBattle"), onBattle))
  }

  set position(to: Readonly<Point>) {
    this.#model.position = to
  }

  destroy(): void {
    this.#model.free()
  }
}
