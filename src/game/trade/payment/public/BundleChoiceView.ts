import type { Row } from "../../../../config/Tables"
import type { Choices } from "../PayDefine"
import { ChoicePicker } from "./ChoicePicker"

/** Opened by the slots of a bundle in a list of bundles. */
export class BundleChoiceView extends ChoicePicker {
  declare openArgs: [slots: Row<"Custom_mall">["custom_reward"], bundle: number, saved?: Choices, slot?: number]

  override get bundle(): number {
    return this.openArgs[1]
  }

  override get firstSlot(): number {
    return this.openArgs[3] ?? 1
  }
}
