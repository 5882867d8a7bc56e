import { MathUtil } from "../../../core/util/MathUtil"
import { platform } from "../../../engine/platform"
import type { UIEffectAsset } from "../../../ui/model/UIEffectAsset"
import { EasingMethod } from "../../../ui/tween/EasingMethod"
import { BaseView } from "../../../ui/view/BaseView"

const DROPS = 5
/** Time until the boxes fly away by themselves, in milliseconds. */
const LIES = 5000
const EFFECT = "prefab/ui-effect/Qx_tx_diaoluo_shendeng"
/** Position of the defeated boss. */
const from = { x: 236, y: 157 }

/** Treasure boxes that a boss has dropped. After some seconds or a tap they fly to the main screen's box button. */
export class LampGetView extends BaseView {
  #isTapped = false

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
    const drops: UIEffectAsset[] = []
    const end = platform.now() + LIES
    for (let i = 0; i < DROPS; i++) {
      const place = { x: from.x + MathUtil.random(-100, 100), y: from.y + MathUtil.random(-50, 50) }
      drops.push(this.getUIEffect(this.addUIEffect(EFFECT, this.node, 10, place))!)
      yield coroutine.wait(MathUtil.random(0.01, 0.1))
    }
    while (platform.now() < end && !this.#isTapped) yield coroutine.wait(0.1)
    this.#showHints(false)
    for (const drop of drops) this.#fly(drop, target)
    yield coroutine.wait(2)
    this.close()
  }

  #fly(drop: UIEffectAsset, target: Readonly<{ x: number; y: number }>): void {
    const { x, y } = drop.position
    const move = (_: unknown, at: number) => {
      drop.position = { x: x + (target.x - x) * at, y: y + (target.y - y) * at }
    }
    this.addTween(0, 1, 0.95, move)
      .easing(EasingMethod.BACK_IN)
      .delay(MathUtil.random(0, 0.2))
      .call(() => drop.free())
      .start()
  }

  #showHints(shown: boolean): void {
    for (const name of ["imgMask", "tip", "leftTip"]) this.need(name).active = shown
  }
}
