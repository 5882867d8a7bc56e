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
/** The rightmost x at which a box and its rays are whole on all screens. */
const RIGHTMOST = 290

/** Treasure boxes that a boss has dropped. After some seconds or a tap they fly to the main screen's box button. */
export class LampGetView extends BaseView {
  #isTapped = false

  override onInit(): void {
    // The field isn't mirrored.
    if (!uiMirror) return
    const bubble = this.need("leftTip", Sprite)
    bubble.node.x *= -1
    bubble.mirrored = true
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
    for (let i = 0; i < BOXES; i++) {
      const x = Math.min(bossPosition.x + MathUtil.random(-100, 100), RIGHTMOST)
      const place = { x: uiMirror ? -x : x, y: bossPosition.y + MathUtil.random(-50, 50) }
      boxes.push(this.getUIEffect(this.addUIEffect(EFFECT, this.node, 10, place))!)
      yield coroutine.wait(MathUtil.random(0.01, 0.1))
    }
    while (platform.now() < end && !this.#isTapped) yield coroutine.wait(0.1)
    this.#showHints(false)
    for (const box of boxes) this.#fly(box, target)
    yield coroutine.wait(2)
    this.close()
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
    for (const name of ["imgMask", "tip", "leftTip"]) this.need(name).active = shown
  }
}
