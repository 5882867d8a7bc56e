import { Clip } from "../engine/components/Clip"
import { input, type Touch, TouchEvent } from "../engine/input"
import type { Node } from "../engine/Node"
import { findInScene } from "../engine/scene"

/** In seconds. */
const DURATION = 0.5

/** Shows snips of paper where a touch ends. */
export class TouchEffect {
  static #node: Node | null = null

  /** Loads the effect. Until then, touches show nothing. */
  static load(): void {
    resourceMgr.loadWithRetries("prefab/ui-effect/Qx_tx_dianji", "prefab", ({ item }) => {
      if (!item) return
      const node = nodeInstantiate.instantiate(item.asset)
      node.active = false
      findInScene("UIRoot/ReconnectView")!.addChild(node)
      TouchEffect.#node = node
    })
  }

  #timer = 0

  constructor() {
    input.on(TouchEvent.End, this.#show, this)
  }

  #show(touch: Touch): void {
    const node = TouchEffect.#node
    if (!node?.parent) return
    // The layer may be mirrored.
    const { x, y } = touch.in(node.parent)
    node.setPosition(x, y)
    node.active = true
    node.get(Clip)?.play()
    normalTimer.stop(this.#timer)
    this.#timer = normalTimer.start(DURATION, 1, () => {
      node.active = false
    })
  }
}
