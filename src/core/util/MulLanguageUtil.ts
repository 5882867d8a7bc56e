import type { Texts } from "../../../build/generated/texts"
import { printLogErr } from "../../base/log"
import { writeNumbersIn } from "../../base/numbers"

declare global {
  /** A text of the current language. */
  var GetLanguage: (id: Texts) => string
  /** A text of the screens themselves: buttons, titles. */
  var GetLanguage_UI: (id: Texts) => string
  /** What the text columns of every table read as. */
  var GetStrFromConfig: (id: number) => string
}

interface TextRow {
  readonly text: string
}

interface TextTable {
  getDataByKey(id: number): TextRow | null | undefined
}

/** "zh" is the language the tables were first written in; its tables bear no code. */
const CODES = ["en", "de", "pt", "fr", "ru", "es", "tr", "ar", "it"]

let current = "en"
let suffix = "_en"

/** The program's own texts, named as the tables are: `ownTexts_en`. They are asked for what the tables lack. */
export const ownTexts: Record<string, TextTable> = {}

/** The language the player reads. */
export const MulLanguageUtil = {
  GetGurLanuage(): string {
    return current
  },

  /** A code without texts reads as English. */
  SetCurLanguage(code: string): void {
    current = code
    writeNumbersIn(code)
    suffix = code === "zh" ? "" : `_${CODES.includes(code) ? code : "en"}`
  },

  /** The current language's own name for itself. */
  GetCurLanuageDesc(): string {
    return (current && configTrans_language.getDataByKey(current)?.name) || "English"
  },

  GetconfigLanguage_Text(id: number): TextRow | undefined {
    return rowOf("configLanguage", id)
  },

  GetconfigLanguage_ui_Text(id: number): TextRow | undefined {
    return rowOf("configLanguage_ui", id)
  },
}

function rowOf(table: "configLanguage" | "configLanguage_ui", id: number): TextRow | undefined {
  if (!current) return undefined
  const tables = globalThis as unknown as Record<string, TextTable>
  return rowIn(tables, table, id) ?? rowIn(ownTexts, "ownTexts", id)
}

/** What a language lacks is read in English. */
function rowIn(tables: Readonly<Record<string, TextTable>>, name: string, id: number): TextRow | undefined {
  return tables[name + suffix]?.getDataByKey(id) ?? tables[`${name}_en`]?.getDataByKey(id) ?? undefined
}

/** Whether the tables are there, without reading one. */
function isReady(table: string): boolean {
  if (table in globalThis) return true
  printLogErr("还没初始化")
  return false
}

export function publishTexts(): void {
  _G("GetLanguage", id => {
    if (!isReady("configLanguage")) return ""
    return rowOf("configLanguage", id)?.text ?? `Empty ${id}`
  })
  _G("GetLanguage_UI", id => {
    if (!isReady("configLanguage_ui")) return ""
    return rowOf("configLanguage_ui", id)?.text ?? `EmptyUI ${id}`
  })
  _G("GetStrFromConfig", id => {
    if (!isReady("configLanguage") || id === -1) return ""
    return rowOf("configLanguage", id)?.text ?? `Empty:${id}`
  })
}
