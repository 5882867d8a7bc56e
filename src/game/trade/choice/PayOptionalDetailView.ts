/*
 * Picks contents for a bundle that the opener passes in together with its slots. Without a place,
 * the picker starts at place 1.
 */
import type { Row } from "../../../config/Tables"
import type { Choices } from "../payment/PayDefine"
import { ChoicePicker } from "./ChoicePicker"

/** Opened by lists of bundles. */
export class PayOptionalDetailView extends ChoicePicker {
  declare openArgs: [slots: Row<"Custom_mall">["custom_reward"], bundle: number, saved?: Choices, place?: number]

  protected override get bundle(): number {
    return this.openArgs[1]
  }

  protected override get firstPlace(): number {
    return this.openArgs[3] ?? 1
  }
}
