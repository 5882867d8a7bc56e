/*
 * Turns the position of a slider into a number of shares between the envelope's `min` and `max`,
 * and sends that number with the envelope's id. Each movement of the slider updates `#count`,
 * which the send button then reads.
 */
import type { RedBagInfo } from "../../../../../build/generated/messages"
import { FixMath } from "../../../../base/FixMath"
import { Label } from "../../../../engine/components/Label"
import { Slider } from "../../../../engine/components/Slider"
import { Sprite } from "../../../../engine/components/Sprite"
import { NodeEvent } from "../../../../engine/Node"
import { BaseView } from "../../../../ui/view/BaseView"
import { pictureOf, rowOf } from "./redPackets"

/** Sends one of the player's envelopes, split into the selected number of shares. */
export class RedBagSendView extends BaseView {
  declare openArgs: [envelope: RedBagInfo]
  override poolTime = 3000
  #count = 0

  override onInit(): void {
    this.addComponentCallbackListener(this.need("Slider"), NodeEvent.Slide, () => this.#showCount())
    this.onClick("btnSend", () => {
      ISN("ChatControl").send_red_send_c2s(this.openArgs[0].id, this.#count)
      // Closes without waiting for the server's reply.
      this.close()
    })
  }

  override onAfterOpen(): void {
    const [envelope] = this.openArgs
    const kind = rowOf(envelope)
    // Without a table row there is no text or picture to show.
    if (!kind) {
      this.close()
      return
    }
    this.need("txtName", Label).text = kind.tiny_title
    this.need("txtDesc", Label).text = kind.title
    this.need("txtAmount", Label).text = `X${kind.amount[1]}`
    this.need("txtMin", Label).text = String(envelope.min)
    this.need("txtMax", Label).text = String(envelope.max)
    this.loadIcon(this.need("paper", Sprite), "red_bag", `redpacket_ui_hb2_${pictureOf(kind)}`)
    this.loadIcon(this.need("btnClose", Sprite), "red_bag", `redpacket_ui_close0${kind.quality}`)
    // The view may be reused, so the slider is reset and the count computed again for this
    // envelope.
    this.need("Slider", Slider).progress = 0
    this.#showCount()
  }

  #showCount(): void {
    const [{ min, max }] = this.openArgs
    const { progress } = this.need("Slider", Slider)
    // Rounds down, so `max` is reached only at the very end. With `min` 5 and `max` 20, a progress
    // of 0.5 gives 5 + floor(7.5) = 12.
    this.#count = min + Math.floor((max - min) * FixMath.clamp01(progress))
    this.need("Slider/Handle/txtNum", Label).text = String(this.#count)
  }
}
