import type { Texts } from "../../../build/generated/texts"
import { printLogErr } from "../../base/log"
import { writeNumbersIn } from "../../base/numbers"

declare global {
  /** Returns a text in the current language. */
  var GetLanguage: (id: Texts) => string
  /** Returns a text of the user interface, such as a button's label, in the current language. */
  var GetLanguage_UI: (id: Texts) => string
  /** Returns the text for a cell of a text column. -1 is an empty text. */
  var GetStrFromConfig: (id: number) => string
}

interface TextRow {
  readonly text: string
}

interface TextTable {
  getDataByKey(id: number): TextRow | null | undefined
}

/** Languages whose tables end with their code. The tables of "zh" have no code in their names. */
const CODES = ["en", "de", "pt", "fr", "ru", "es", "tr", "ar", "it"]

let current = "en"
let suffix = "_en"

/** Text tables that are part of the program, such as `ownTexts_en`. They provide texts that the game's tables lack. */
export const ownTexts: Record<string, TextTable> = {}

/** The current language and its texts. */
export const MulLanguageUtil = {
  GetGurLanuage(): string {
    return current
  },

  /** Languages without texts use the English ones. */
  SetCurLanguage(code: string): void {
    current = code
    writeNumbersIn(code)
    suffix = code === "zh" ? "" : `_${CODES.includes(code) ? code : "en"}`
  },

  /** Returns the native name of the current language. */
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

/** Falls back to the English text. */
function rowIn(tables: Readonly<Record<string, TextTable>>, name: string, id: number): TextRow | undefined {
  return tables[name + suffix]?.getDataByKey(id) ?? tables[`${name}_en`]?.getDataByKey(id) ?? undefined
}

/** Whether the tables are published. Reading the variable would unpack the table. */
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
