import { MathUtil } from "../../../core/util/MathUtil"
import { Sprite } from "../../../engine/components/Sprite"
import { platform } from "../../../engine/platform"
import type { UIEffectAsset } from "../../../ui/model/UIEffectAsset"
import { EasingMethod } from "../../../ui/tween/EasingMethod"
import { BaseView } from "../../../ui/view/BaseView"

const BOXES = 5
/** Time until the boxes fly to the button without a tap, in milliseconds. */
const MAX_WAIT = 5000
const EFFECT = "prefab/ui-effect/Qx_tx_diaoluo_shendeng"
/** Position of the defeated boss. */
const bossPosition = { x: 236, y: 157 }
/** The rightmost x at which a box is whole on all screens. */
const RIGHTMOST = 310

/** Treasure boxes that a boss has dropped. After some seconds or a tap they fly to the main screen's box button. */
export class LampGetView extends BaseView {
  #isTapped = false

  override onInit(): void {
    // The field isn't mirrored.
    if (!uiMirror) return
    const bubble = this.need("leftTip", Sprite)
    bubble.node.x *= -1
    bubble.mirrored = true
    this.need("rays").x *= -1
  }

  override leave(): void {
    this.#isTapped = true
    this.#showHints(false)
  }

  override onAfterOpen(): void {
    audioMgr.playSound("common_reward")
    this.#isTapped = false
    this.#showHints(true)
    this.startCoroutine(this.#drop())
  }

  *#drop() {
    const button = uiMgr.getOpenView("MainView")!.need("subRoots/boxRoot/btnBox")
    const target = this.node.toLocal(button.toWorld({ x: 0, y: 0 }))
    const boxes: UIEffectAsset[] = []
    const end = platform.now() + MAX_WAIT
    for (const place of this.#places()) {
      boxes.push(this.getUIEffect(this.addUIEffect(EFFECT, this.node, 10, place))!)
      yield coroutine.wait(MathUtil.random(0.01, 0.1))
    }
    while (platform.now() < end && !this.#isTapped) yield coroutine.wait(0.1)
    this.#showHints(false)
    for (const box of boxes) this.#fly(box, target)
    yield coroutine.wait(2)
    this.close()
  }

  /** Returns places side by side, the farthest first, so that nearer boxes cover farther ones. */
  #places(): readonly { x: number; y: number }[] {
    const leftmost = bossPosition.x - 100
    const width = (RIGHTMOST - leftmost) / BOXES
    return Array.from({ length: BOXES }, (_, i) => {
      const x = leftmost + width * (i + MathUtil.random(0, 1))
      return { x: uiMirror ? -x : x, y: bossPosition.y + MathUtil.random(-50, 50) }
    }).sort((a, b) => b.y - a.y)
  }

  #fly(box: UIEffectAsset, target: Readonly<{ x: number; y: number }>): void {
    const { x, y } = box.position
    const move = (_: unknown, progress: number) => {
      box.position = { x: x + (target.x - x) * progress, y: y + (target.y - y) * progress }
    }
    this.addTween(0, 1, 0.95, move)
      .easing(EasingMethod.BACK_IN)
      .delay(MathUtil.random(0, 0.2))
      .call(() => box.free())
      .start()
  }

  #showHints(shown: boolean): void {
    for (const name of ["imgMask", "rays", "tip", "leftTip"]) this.need(name).active = shown
  }
}
