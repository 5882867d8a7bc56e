import type { Texts } from "../../../build/generated/texts"
import { format } from "../../base/format"

/** Tells the player something in passing: a text of the tables, with what its places are filled with. */
export function tip(text: Texts, ...values: unknown[]): void {
  ISN("MessageView").showFlyTip(format(GetLanguage(text), ...values))
}
