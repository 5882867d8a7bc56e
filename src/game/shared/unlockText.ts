import { Texts } from "../../../build/generated/texts"
import { textWith } from "../../core/util/textWith"
import { coloured, NEUTRAL } from "./colours"

/** Returns the unmet conditions of an unlock as rich text: "Barn at level 2 » Unlock". Returns "" if there are none. */
export function unlockText(unmet: readonly (readonly [name: string, level: number])[]): string {
  if (!unmet.length) return ""
  // The text so far is an argument of the next condition, so that languages can order the parts.
  const text = unmet.reduce(
    (before, [name, level], i) => textWith(Texts.GoodsAtLevel, i ? `${before},` : before, name, level),
    "",
  )
  return `<b>${coloured(`${text.trim()} » ${GetLanguage(Texts.Unlock)}`, NEUTRAL)}</b>`
}
