import type { Texts } from "../../../build/generated/texts"
import { format } from "../../base/format"

/** Shows a short message that disappears by itself. `values` replace the placeholders of the text. */
export function tip(text: Texts, ...values: unknown[]): void {
  ISN("MessageView").showFlyTip(format(GetLanguage(text), ...values))
}
