import type { Texts } from "../../../build/generated/texts"
import { textWith } from "../../core/util/textWith"

/** Shows a short message that disappears by itself. `values` replace the placeholders of the text. */
export function tip(text: Texts, ...values: unknown[]): void {
  ISN("MessageView").showFlyTip(textWith(text, ...values))
}
