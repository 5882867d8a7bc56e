import type { BootText } from "../base/BootText"
import texts from "./Init_language.json"

/** The languages that players can choose, with their native names. */
export const languages = [
  { lagunagekey: "en", LanauageDesc: "English" },
  { lagunagekey: "tr", LanauageDesc: "Türkçe" },
  { lagunagekey: "es", LanauageDesc: "Español" },
  { lagunagekey: "pt", LanauageDesc: "Português" },
  { lagunagekey: "de", LanauageDesc: "Deutsch" },
  { lagunagekey: "fr", LanauageDesc: "Français" },
  { lagunagekey: "ru", LanauageDesc: "Русский" },
  { lagunagekey: "zh", LanauageDesc: "简体中文" },
  { lagunagekey: "it", LanauageDesc: "Italiano" },
] as const

// The first row has the names of the columns.
const columns = texts[0]!
const english = columns.indexOf("en_text")

/** Returns a text of the boot screen, in English if the language lacks it. The tables aren't needed. */
export function bootText(number: BootText, language: string): string {
  const row = texts[number]
  if (!row) return `Empty ${number}`
  return String(row[columns.indexOf(`${language}_text`)] || row[english])
}

/** Returns the supported language for a language tag such as "pt-BR", or "en". */
export function languageOf(tag: string): string {
  const codes = ["fr", "tr", "de", "en", "ru", "es", "pt", "it"]
  if (tag === "zh" || codes.includes(tag)) return tag
  const code = codes.find(code => tag.includes(`${code}-`))
  return code ?? (/zh-CN|Hans/.test(tag) ? "zh" : "en")
}
