import type { Texts } from "../../../build/generated/texts"
import { format } from "../../base/format"

/** Returns a text in the player's language, with `values` in the place of its placeholders. */
export function textWith(text: Texts, ...values: unknown[]): string {
  return format(GetLanguage(text), ...values)
}
