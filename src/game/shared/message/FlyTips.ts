/*
 * Keeps texts in a queue and, with each call of `showNext`, turns the oldest into a clone of
 * `flyTips/flyItem`. `add` touches only the queue, so texts may arrive before there is a layer to
 * show them in. The clone grows, stays briefly, shrinks and then destroys itself, so nothing here
 * keeps track of visible tips.
 */
import { RichText } from "../../../engine/components/RichText"
import type { Node } from "../../../engine/Node"
import { cloneNode } from "../../../engine/Prefab"
import { EasingMethod } from "../../../ui/tween/EasingMethod"
import { need } from "../../../ui/view/need"
import { setFittedText } from "../setFittedText"

/** Number of messages that can wait. Further ones drop the oldest. */
const MAX_WAITING = 10
const MAX_WIDTH = 560
const MARGIN = 32

/** Short messages that disappear by themselves. At most one appears in a frame. */
export class FlyTips {
  readonly #waiting: string[] = []

  add(text: string): void {
    if (this.#waiting.length === MAX_WAITING) this.#waiting.shift()
    this.#waiting.push(text)
  }

  showNext(layer: Node): void {
    if (!this.#waiting.length) return
    const text = this.#waiting.shift()!
    const tip = cloneNode(need(layer, "flyTips/flyItem"))
    need(layer, "flyTips/parent").addChild(tip)
    const label = need(tip, "imgBg/txtContent", RichText)
    setFittedText(label, text, MAX_WIDTH)
    const { width, height } = label.node
    // The margin is the total height added, but is added twice to the width: a label of 200 by 30
    // gives a tip of 264 by 62.
    tip.setSize(width + 2 * MARGIN, height + MARGIN)
    need(tip, "imgBg").setSize(tip.width, tip.height)
    label.node.y = height / 2
    tip.setScale(0.2)
    tip.active = true

    const scale = (_: unknown, value: number) => tip.setScale(value)
    const leave = () =>
      normalTween
        .to(1, 0, 0.15, scale)
        .easing(EasingMethod.QUAD_IN)
        .call(() => tip.destroy(), 0.1)
        .start()
    normalTween.to(0, 1, 0.2, scale).easing(EasingMethod.BACK_OUT).call(leave, 0.5).start()
  }
}
