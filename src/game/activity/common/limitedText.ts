/*
 * Joins label and number without a separator, so the translation must contain the colon and space.
 */
import { Texts } from "../../../../build/generated/texts"

/** "Limited: 3" */
export function limitedText(left: number): string {
  return `${GetLanguage(Texts.Limited)}${left}`
}
