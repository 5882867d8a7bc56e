import { ConfigGlobal } from "../../../config/ConfigGlobal"
import type { Tween } from "../../../ui/tween/Tween"
import { BaseSubView } from "../../../ui/view/BaseSubView"

/** The distance to the left after a tap as a share of the width, and its duration. */
const [AWAY, LEAVE_SECONDS] = [1.1, 0.5]
/** The height of the up and down movement, and its duration. */
const [BOB, BOB_SECONDS] = [8, 3]

/** The balloon on the main screen. It disappears after some time or a tap. */
export class FloatADIconView extends BaseSubView {
  override poolTime = 3000
  #isCaught = false
  #bob?: Tween

  override onInit(): void {
    this.onClick("root", () => this.#catch())
  }

  override onAfterOpen(): void {
    const root = this.need("root")
    this.#isCaught = false
    this.need("root/imgAd").active = ISN("AdModel").hasAds
    root.setPosition(0, 0)
    this.#bob = this.addTween(0, 2 * Math.PI, BOB_SECONDS, (_, at) => {
      root.y = BOB * Math.sin(at)
    })
      .loop(-1)
      .start()
    this.addTimer(ConfigGlobal.float_ads_disappear_times, 1, () => ISN("MainViewModel").floatAD(false))
  }

  #catch(): void {
    if (this.#isCaught) return
    this.#isCaught = true
    const root = this.need("root")
    this.#bob?.stop()
    this.addTween(0, -AWAY * this.node.width, LEAVE_SECONDS, (_, x) => {
      root.x = x
    })
      .call(() => {
        ISN("MainViewModel").floatAD(false)
        uiMgr.openView("FloatADView")
      })
      .start()
  }
}
