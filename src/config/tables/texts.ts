/** Texts in all languages, read through `GetLanguage` and the text columns of other tables. */

import { num, str, table } from "../columns"

const texts = { id: num, text: str }

/** Texts of the game. The table without a language code is Chinese. */
export const Language = table("id", texts)
export const Language_en = table("id", texts)
export const Language_de = table("id", texts)
export const Language_es = table("id", texts)
export const Language_fr = table("id", texts)
export const Language_it = table("id", texts)
export const Language_pt = table("id", texts)
export const Language_ru = table("id", texts)
export const Language_tr = table("id", texts)
export const Language_ar = table("id", texts)

/** Texts of the user interface. Their ids are independent of `Language`. */
export const Language_ui = table("id", texts)
export const Language_ui_en = table("id", texts)
export const Language_ui_de = table("id", texts)
export const Language_ui_es = table("id", texts)
export const Language_ui_fr = table("id", texts)
export const Language_ui_it = table("id", texts)
export const Language_ui_pt = table("id", texts)
export const Language_ui_ru = table("id", texts)
export const Language_ui_tr = table("id", texts)
export const Language_ui_ar = table("id", texts)

/** One selectable language. */
export const Trans_language = table("type", {
  /** "en", "de", "zh" … */
  type: str,
  /** The name of the language in that language. */
  name: str,
  /** Position in the list of languages. */
  rank: num,
  /** Language tag in the names of announcement files. */
  language_t: str,
})
