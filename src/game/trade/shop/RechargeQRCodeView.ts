/*
 * Shows a payment code loaded from a URL and closes when the recharge succeeds. `#load` starts the
 * request, and `#onLoaded` either shows the picture or hands over to `#fail`, which starts the
 * payment again. The time of the last request is kept in `PayDataCache`, so a view that is opened
 * again still sees it.
 */
import { Texts } from "../../../../build/generated/texts"
import { Sprite } from "../../../engine/components/Sprite"
import { platform } from "../../../engine/platform"
import type { LoadResult } from "../../../ui/res/ResourceMgr"
import { tip } from "../../../ui/text/tip"
import { BasePopupView } from "../../../ui/view/BasePopupView"
import { PayEventDefine } from "../payment/PayDefine"

/** The minimum time between two requests for a code, in seconds. */
const PAUSE = 3
const MAX_FAILURES = 3

/** A QR code for paying on another device. */
export class RechargeQRCodeView extends BasePopupView {
  declare openArgs: [url: string, bundle: number]
  #failures = 0
  /** The URL of the loaded picture; "" for none. */
  #shown = ""

  override registerUpdateHandler(): void {
    this.addEvent(PayEventDefine.PAY_RECHARGE_SUCCESS, () => this.close())
  }

  override onAfterOpen(): void {
    super.onAfterOpen()
    this.#failures = 0
    this.#showCode(false)
    // A request 10 seconds ago loads immediately; one 1 second ago makes this wait 2 seconds more.
    if (now() - ISN("PayDataCache").requestQRCodeTime > PAUSE) this.#load()
    else this.after(2, () => this.#load())
  }

  override onBeforeClose(): void {
    super.onBeforeClose()
    this.need("code/imgCode", Sprite).frame = null
    // A loaded picture is released by the URL it was loaded with. Otherwise the pending request is
    // cancelled, which needs the same function that `#load` passed; that is why `#onLoaded` is a
    // field and not a new closure per call.
    if (this.#shown) resourceMgr.releaseResRef(this.#shown)
    else resourceMgr.cancelLoadRes(this.openArgs[0], this.#onLoaded)
    this.#shown = ""
  }

  #load(): void {
    ISN("PayDataCache").requestQRCodeTime = now()
    this.#showCode(false)
    resourceMgr.loadRemote(this.openArgs[0], this.#onLoaded)
  }

  readonly #onLoaded = (result?: LoadResult<"spriteFrame">) => {
    const picture = result?.item?.asset
    if (!picture) {
      this.#fail()
      return
    }
    this.#shown = this.openArgs[0]
    const code = this.need("code/imgCode", Sprite)
    code.frame = picture
    code.mirrored = uiMirror
    this.#showCode(true)
  }

  /** Starts the payment again to get another code. After too many failures, closes the view. */
  #fail(): void {
    // The count is checked before it is raised: failures 1 to 4 see 0 to 3 and pay again, the
    // fifth sees 4 and closes.
    if (this.#failures > MAX_FAILURES) {
      tip(Texts.PaymentCodeMissing)
      this.close()
      return
    }
    this.#failures++
    this.after(1, () => ISN("PayDataCache").Pay(this.openArgs[1], true))
  }

  #showCode(isLoaded: boolean): void {
    this.need("code/imgCode").active = isLoaded
    this.need("code/txtWait").active = !isLoaded
  }
}

function now(): number {
  return platform.now() / 1000
}
