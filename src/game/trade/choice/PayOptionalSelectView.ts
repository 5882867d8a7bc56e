import { ChoicePicker } from "../payment/public/ChoicePicker"

/** Opened by event rewards whose `get_way` names a bundle. */
export class PayOptionalSelectView extends ChoicePicker {
  declare openArgs: [bundle: number, slot?: number]

  override get bundle(): number {
    return this.openArgs[0]
  }

  override get firstSlot(): number {
    return this.openArgs[1] ?? 1
  }
}
