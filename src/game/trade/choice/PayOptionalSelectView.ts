import { ChoicePicker } from "../payment/public/ChoicePicker"

/** Opened by rewards that name a bundle. */
export class PayOptionalSelectView extends ChoicePicker {
  declare openArgs: [bundle: number, place?: number]

  override get bundle(): number {
    return this.openArgs[0]
  }

  override get firstPlace(): number {
    return this.openArgs[1] ?? 1
  }
}
