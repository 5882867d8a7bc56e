import type { Row } from "../../../../config/Tables"
import type { Choices } from "../PayDefine"
import { ChoicePicker } from "./ChoicePicker"

/** Chooses for a bundle of a list. Its prefab is a `ChoiceWindow`. */
export class BundleChoiceView extends ChoicePicker {
  declare openArgs: [slots: Row<"Custom_mall">["custom_reward"], bundle: number, saved?: Choices, place?: number]

  override get bundle(): number {
    return this.openArgs[1]
  }

  override get firstPlace(): number {
    return this.openArgs[3] ?? 1
  }
}
