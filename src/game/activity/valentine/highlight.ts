import { StringUtil } from "../../../core/util/StringUtil"

/** Returns markup for a `RichText` that shows a name or a number in yellow with a dark outline. */
export const highlight = (text: string | number) =>
  `<outline color=#42294b width=2><color=#ffe44d>${StringUtil.asRichText(String(text))}</color></outline>`
