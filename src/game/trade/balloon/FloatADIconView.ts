import { ConfigGlobal } from "../../../config/ConfigGlobal"
import type { Tween } from "../../../ui/tween/Tween"
import { BaseSubView } from "../../../ui/view/BaseSubView"

/** Distance to the left after a tap, as a share of the width. */
const AWAY = 1.1
/** Duration of the movement to the left. */
const LEAVE_SECONDS = 0.5
/** Height of the up and down movement. */
const BOB = 8
const BOB_SECONDS = 3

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
    this.after(ConfigGlobal.float_ads_disappear_times, () => ISN("MainViewModel").floatAD(false))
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
