import { Texts } from "../../../../build/generated/texts"
import { Sprite } from "../../../engine/components/Sprite"
import { platform } from "../../../engine/platform"
import type { LoadResult } from "../../../ui/res/ResourceMgr"
import { tip } from "../../../ui/text/tip"
import { BasePopupView } from "../../../ui/view/BasePopupView"
import { PayEventDefine } from "../payment/PayDefine"

/** Seconds between two requests for a code. */
const PAUSE = 3
const MOST_FAILURES = 3

/** A code with which the player pays on another device. */
export class RechargeQRCodeView extends BasePopupView {
  declare openArgs: [address: string, bundle: number]
  #failures = 0
  /** The address whose picture is held; "" for none. */
  #shown = ""

  override registerUpdateHandler(): void {
    this.addEvent(PayEventDefine.PAY_RECHARGE_SUCCESS, () => this.close())
  }

  override onAfterOpen(): void {
    super.onAfterOpen()
    this.#failures = 0
    this.#showCode(false)
    if (now() - ISN("PayDataCache").requestQRCodeTime > PAUSE) this.#load()
    else this.addTimer(2, 1, () => this.#load())
  }

  override onBeforeClose(): void {
    this.need("code/imgCode", Sprite).frame = null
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
    this.need("code/imgCode", Sprite).frame = picture
    this.#showCode(true)
  }

  /** The payment is begun anew, which brings another code. */
  #fail(): void {
    if (this.#failures > MOST_FAILURES) {
      tip(Texts.PaymentCodeMissing)
      this.close()
      return
    }
    this.#failures++
    this.addTimer(1, 1, () => ISN("PayDataCache").Pay(this.openArgs[1], true))
  }

  #showCode(isThere: boolean): void {
    this.need("code/imgCode").active = isThere
    this.need("code/txtWait").active = !isThere
  }
}

function now(): number {
  return platform.now() / 1000
}
