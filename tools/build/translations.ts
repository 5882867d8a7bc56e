import { existsSync, readFileSync } from "node:fs"
import { basename } from "node:path"
import { writeChanged } from "../files"
import { faultOfTranslation, furtherLanguages, languageName, type TranslatedText } from "./contentTexts"

/**
 * The translations of one language: a table for spreadsheets, `content/translations/<code>.csv`, with the columns
 * English, German and the language itself. A text is found by its first two columns, because some English texts have
 * several meanings. If only one row has the English text, it is also found after a correction of the German one.
 */
export class Translations {
  /** Errors in the table, with file and row. */
  readonly faults: string[] = []
  /** Whether the file is missing or has the expected format. Otherwise it must not be overwritten. */
  readonly isReadable: boolean
  readonly #code: string
  readonly #texts = new Map<string, string>()
  /** The keys of rows, by their English text. "": several rows have it. */
  readonly #keys = new Map<string, string>()
  /** Spreadsheets save with the separator that they also expect, which depends on the computer's language. */
  #separator = ","

  constructor(private readonly file: string) {
    this.#code = basename(file, ".csv")
    const fault = existsSync(file) ? this.#read() : undefined
    if (fault) this.faults.push(`${file} ${fault}`)
    this.isReadable = !fault
  }

  /** Returns a translation with the spaces of the English text at both ends, which are invisible in a spreadsheet. */
  find(text: TranslatedText): string | undefined {
    const translation = this.#texts.get(keyOf(text)) ?? this.#texts.get(this.#onlyKeyOf(text))
    return translation && text.en.replace(text.en.trim(), () => translation)
  }

  /**
   * Writes a row for each text. Translations of texts that have changed are kept at the end. Returns the numbers of
   * rows of each kind.
   */
  write(texts: readonly TranslatedText[]): { all: number; missing: number; outdated: number } {
    const keys = new Set(texts.map(keyOf))
    for (const text of texts) {
      const earlier = this.#onlyKeyOf(text)
      const translation = this.#texts.get(earlier)
      if (!translation || keys.has(earlier)) continue
      this.#texts.set(keyOf(text), translation)
      this.#texts.delete(earlier)
    }
    const outdated = [...this.#texts.keys()].filter(key => !keys.has(key))
    const rows = [...keys, ...outdated].map(key => [...JSON.parse(key), this.#texts.get(key) ?? ""])
    const lines = [this.#header, ...rows].map(row => row.map(quoted).join(this.#separator))
    // With a byte order mark, spreadsheets recognise UTF-8.
    writeChanged(this.file, `\ufeff${lines.join("\n")}\n`)
    const missing = [...keys].filter(key => !this.#texts.has(key)).length
    return { all: keys.size, missing, outdated: outdated.length }
  }

  get #header(): string[] {
    return ["English", "German", languageName(this.#code)]
  }

  /** Returns the key of the only row with the English text, or "". */
  #onlyKeyOf({ en }: TranslatedText): string {
    return this.#keys.get(en.trim()) ?? ""
  }

  /** Returns the reason why the whole file can't be used, or undefined if it can. */
  #read(): string | undefined {
    if (!furtherLanguages.includes(this.#code)) return `is not named after a language: ${furtherLanguages.join(", ")}`
    // Removes the byte order mark.
    const csv = new TextDecoder().decode(readFileSync(this.file))
    if (csv.includes("\ufffd")) return "is not saved as UTF-8"
    const separator = /^"?English"?([,;\t])/.exec(csv)?.[1]
    if (!separator) return `has another first row than ${this.#header.join(", ")}`
    this.#separator = separator
    for (const [i, [en = "", de = "", text = ""]] of cellsOf(csv, separator).entries()) {
      if (!i) continue
      this.#keys.set(en.trim(), this.#keys.has(en.trim()) ? "" : keyOf({ en, de }))
      if (!text.trim()) continue
      this.#texts.set(keyOf({ en, de }), text.trim())
      const fault = faultOfTranslation(en, text, this.#code)
      if (fault) this.faults.push(`${this.file} row ${i + 1}: "${text.trim()}" ${fault}`)
    }
    return undefined
  }
}

function keyOf({ en, de }: TranslatedText): string {
  return JSON.stringify([en.trim(), de.trim()])
}

function quoted(cell: string): string {
  return /[",;\t\n]/.test(cell) ? `"${cell.replaceAll('"', '""')}"` : cell
}

/** Splits a table into rows of cells. Cells in quotation marks can contain separators and line breaks. */
function cellsOf(csv: string, separator: string): string[][] {
  const rows: string[][] = [[]]
  const cells = new RegExp(`(?:"([^"]*(?:""[^"]*)*)"|([^${separator}\\r\\n]*))(${separator}|\\r\\n?|\\n|$)`, "g")
  for (const [, inQuotes, plain, end] of csv.matchAll(cells)) {
    rows.at(-1)!.push(inQuotes?.replaceAll('""', '"').replaceAll("\r\n", "\n") ?? plain!)
    if (end !== separator) rows.push([])
  }
  return rows
}
