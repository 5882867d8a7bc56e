import { StringUtil } from "../../../core/util/StringUtil"

/** Returns markup for a `RichText` that emphasizes a name or a number. */
export const highlight = (text: string | number) =>
  `<b><color=#ab630e>${StringUtil.asRichText(String(text))}</color></b>`
