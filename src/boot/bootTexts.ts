import texts from "./Init_language.json"

/** The languages to choose from, each by its own name. */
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

const columns = texts[0]!
const english = columns.indexOf("en_text")

/** The few texts needed before the tables are there, by number from 1; the first row names the columns. */
export function bootText(number: number, language: string): string {
  const row = texts[number]
  if (!row) return `Empty ${number}`
  const column = columns.indexOf(`${language}_text`)
  return String(row[column < 0 ? english : column])
}

/** Which of our languages suits a device's tag, such as "pt-BR". */
export function languageOf(tag: string): string {
  const codes = ["fr", "tr", "de", "en", "ru", "es", "pt", "it"]
  if (tag === "zh" || codes.includes(tag)) return tag
  const code = codes.find(code => tag.includes(`${code}-`))
  return code ?? (/zh-CN|Hans/.test(tag) ? "zh" : "en")
}
