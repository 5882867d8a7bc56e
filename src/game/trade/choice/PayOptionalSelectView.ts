import { ChoicePicker } from "./ChoicePicker"

/** Opened by rewards that name a bundle. */
export class PayOptionalSelectView extends ChoicePicker {
  declare openArgs: [bundle: number, place?: number]

  protected override get bundle(): number {
    return this.openArgs[0]
  }

  protected override get firstPlace(): number {
    return this.openArgs[1] ?? 1
  }
}
