import { StringUtil } from "../../core/util/StringUtil"
import { coloured } from "./colours"

/** Returns markup that emphasizes a name or a number, for a `RichText`. Markup in the text has no effect. */
export const highlight = (text: string | number) => `<b>${coloured(StringUtil.asRichText(String(text)), 0xab630e)}</b>`
