/*
 * Sends a gift code to the server and turns the reply into a tip. The constructor adds the
 * listener, so an instance has to exist before a reply can be shown.
 */
import type { Messages } from "../../../../build/generated/messages"
import { Texts } from "../../../../build/generated/texts"
import { tip } from "../../../ui/text/tip"

declare global {
  interface Singletons {
    RedeemCodeControl: RedeemCodeControl
  }
}

/** Redeems gift codes. */
export class RedeemCodeControl {
  constructor() {
    netManager.addEventListener("goods.goods_gift_code_s2c", this.onGiftCodeResult, this)
  }

  reqGiftCode(gift_code: string): void {
    netManager.send("goods.goods_gift_code_c2s", { gift_code })
  }

  /**
   * A code of 0 means success; any other value shows the refusal.
   */
  onGiftCodeResult({ code }: Messages["goods.goods_gift_code_s2c"]): void {
    tip(code ? Texts.CodeRefused : Texts.CodeRight)
  }
}
