import { Texts } from "../../../../build/generated/texts"
import { tip } from "../../../ui/text/tip"
import type { Choices } from "../payment/PayDefine"
import { ChoicePicker } from "../payment/public/ChoicePicker"

/**
 * Lets the player choose a bundle's contents. Event rewards whose `get_way` names a bundle open this view. It closes
 * without waiting for the server.
 */
export class PayOptionalSelectView extends ChoicePicker {
  declare openArgs: [bundle: number, slot?: number]
  protected override readonly marksContents = true

  override get bundle(): number {
    return this.openArgs[0]
  }

  override get firstSlot(): number {
    return this.openArgs[1] ?? 1
  }

  protected override save(choices: Choices): void {
    if (!choices.length) {
      tip(Texts.ChooseContents)
      return
    }
    super.save(choices)
    this.close()
  }
}
