import { existsSync, readFileSync, statSync } from "node:fs"
import { basename, join } from "node:path"
import type { Shape, TableDeclaration } from "../src/config/columns"
import { type Cells, writePack, writeRows } from "../src/config/pack"
import { chapterPart, declarations, type TableName, tableNames } from "../src/config/Tables"
import { toCells } from "../src/config/toCell"
import {
  contentFiles,
  Faults,
  type Place,
  readJson,
  readTableFiles,
  type SourceRow,
  type TableSource,
} from "./build/contentSource"
import { faultOfText, isOwnText, type Text, Texts } from "./build/contentTexts"
import { Translations } from "./build/translations"
import { filesIn, writeChanged } from "./files"

/** Tables that the login needs, and the texts of all screens. The others are loaded while the login screen is open. */
const UNTIL_LOGIN = /^(Language\w*|ErrorInfo|Globalzone|Level|Nation_flag|Sound|Trans_language)$/
const FIRST_PACK = "bundle-firstload-res/config/datas.bin"
const LATER_PACK = "bundle-firstload-res/config/laterDatas.bin"
/** The program's own texts are separate from the tables, because operators replace those. */
const OWN_TEXTS = "bundle-firstload-res/config/ownTexts.bin"

/** Texts of the screens. The build of the prefabs registers them before the tables are written. */
const screenTexts = new Texts("fromText")

/** Registers an English text of a screen, and returns its id. The German translation is in content/screenText. */
export function uiTextId(english: string): number {
  return screenTexts.idOf(english)
}

/** Returns the German translations of the screens' texts. `buildContent` reports errors in their files. */
export function germanTexts(): ReadonlyMap<string, string> {
  const german = new Map<string, string>()
  const content = new Content()
  for (const file of contentFiles("content").screenTexts) content.readScreenTexts(file, german)
  return german
}

/**
 * Merges the rows of the sample game and writes the tables in two formats: packs, and a JSON file per table. Throws an
 * error for wrong types, duplicate keys and references to missing rows. Returns a message for each text of a screen
 * without a German translation, which is shown in English, and for each error in `content/translations`.
 */
export async function buildContent(outDir: string, folder = "content"): Promise<readonly string[]> {
  // Outside the folder, because everything in it is published.
  const stampFile = `${outDir}.tables.txt`
  const stamp = stampOf(folder)
  if (existsSync(join(outDir, LATER_PACK)) && existsSync(stampFile) && readFileSync(stampFile, "utf8") === stamp)
    return []

  const { content, german } = await readContent(folder)
  content.check()
  const translations = new Map(
    contentFiles(folder).translations.map(file => [basename(file, ".csv"), new Translations(file)]),
  )

  const rows = content.sortedRows()
  for (const [name, texts] of [
    ...content.texts.tables("Language", translations),
    ...content.uiTexts.tables("Language_ui", translations, german),
  ])
    rows.set(name as TableName, texts)
  writeTables(outDir, rows)
  const numbered = content.ownTexts.tables("ownTexts", translations)
  const own = [...screenTexts.tables("ownTexts", translations, german)].map(
    ([name, texts]) => [name, [...numbered.get(name)!, ...texts].map(({ id, text }) => [id, text])] as const,
  )
  writeChanged(join(outDir, OWN_TEXTS), writePack(own.map(([name, cells]) => [name, writeRows(cells)])))
  const untranslated = [...screenTexts.english, ...content.uiTexts.english].filter(text => !german.has(text))
  const faults = [
    ...untranslated.map(
      text => `${placeOf(text)}: the German translation of "${text}" is missing in content/screenText`,
    ),
    ...[...translations.values()].flatMap(({ faults }) => faults),
  ]
  // With an empty stamp, the next build writes the tables and reports the translations again.
  writeChanged(stampFile, faults.length ? "" : stamp)
  return faults
}

/** Reads all rows and texts. `german` has the translations of the screens' texts. */
export async function readContent(folder: string): Promise<{ content: Content; german: Map<string, string> }> {
  const content = new Content()
  const files = contentFiles(folder)
  const german = new Map<string, string>()
  for (const file of files.texts) content.readTexts(file)
  for (const file of files.screenTexts) content.readScreenTexts(file, german)
  for (const source of await readTableFiles(files.tables, content.faults)) content.readRows(source)
  return { content, german }
}

/** Returns file and line of a text in the prefabs. */
function placeOf(text: string): string {
  for (const file of filesIn("src", /\.tsx$/)) {
    const [before, after] = readFileSync(file, "utf8").split(text, 2)
    if (after !== undefined) return `${file}:${before!.split("\n").length}`
  }
  return "src"
}

/** Returns a string that changes whenever the tables can change. */
function stampOf(folder: string): string {
  const files = [
    ...filesIn(folder, /\w/),
    ...filesIn("src/config", /\.ts$/),
    ...filesIn("tools", /(content\w*|translations)\.ts$/),
  ]
  const states = files.map(file => {
    const { mtimeMs, size } = statSync(file)
    return `${file} ${mtimeMs} ${size}`
  })
  return [...states, ...screenTexts.known].join("\n")
}

interface Found {
  readonly row: SourceRow
  readonly place: Place
}

/** The columns of `Buff` that hold the ids of the buffs that a buff gives, by its `action`. */
const givenBuffs: Readonly<Record<string, readonly string[]>> = {
  addbuff_to_target: ["param2"],
  addbuff_trigger: ["param5"],
  delaydamage: ["param1"],
  double_trigger: ["param5"],
  hpchange_trigger: ["param3"],
  random_buff: ["param5"],
  state_triger: ["param5"],
  statetrigger: ["param5"],
  total_damage_trigger: ["param5"],
  triger_by_uType: ["param1", "param3"],
}

/** The tables to which `param1` of `Buff` refers, by the buff's `action`. A called unit 0 is a copy of the caster. */
const buffTargets: Readonly<Record<string, TableName>> = { call_unit: "Unit", trap: "Trap" }

/** Returns the ids in a cell: an id or a list of ids. In the sets of `random_buff`, a coefficient follows each id. */
function idsIn(cell: unknown, action: unknown): unknown[] {
  const parts = [cell].flat()
  return action === "random_buff" ? parts.flatMap(set => [set].flat().filter((_, i) => i % 2 === 0)) : parts
}

/** Reads rows, replaces their texts with ids, and collects errors. */
export class Content {
  readonly texts = new Texts("counted")
  readonly uiTexts = new Texts("fromText")
  /** Texts that belong to the program, not to the tables. */
  readonly ownTexts = new Texts("counted")
  readonly faults = new Faults()
  readonly #rows = new Map<TableName, Found[]>()
  /** By table: the main keys of its rows, and the values of their unique columns. */
  readonly #keys = new Map<string, Set<unknown>>()
  readonly #references: { table: string; key: unknown; place: Place }[] = []

  readTexts(file: string): void {
    for (const [id, text] of Object.entries(readJson(file, this.faults) as Record<string, Text>)) {
      const texts = isOwnText(Number(id)) ? this.ownTexts : this.texts
      const fault = texts.has(Number(id)) ? "is used twice" : faultOfText(text)
      if (fault) this.faults.add({ file, column: id }, fault)
      texts.set(Number(id), text)
    }
  }

  /** Reads German translations of the screens' texts, and texts of `Language_ui`. */
  readScreenTexts(file: string, german: Map<string, string>): void {
    for (const [key, text] of Object.entries(readJson(file, this.faults) as Record<string, Text>)) {
      const words = typeof text === "string" ? text : JSON.stringify(text)
      const place = { file, column: key }
      const other = german.get(key) ?? words
      if (other !== words) this.faults.add(place, `is already translated as "${other}" in another file`)
      german.set(key, words)
      const isNumbered = /^\d+$/.test(key)
      const fault = faultOfText(isNumbered ? text : { en: key, de: text })
      if (fault) this.faults.add(place, fault)
      else if (isNumbered) this.uiTexts.set(Number(key), text)
    }
  }

  readRows({ table, file, rows }: TableSource): void {
    const declaration: TableDeclaration | undefined = declarations[table as TableName]
    if (!declaration) {
      this.faults.add({ file }, "is not named after a table")
      return
    }
    const found = this.#rows.get(table as TableName) ?? []
    this.#rows.set(table as TableName, found)
    rows.forEach((source, i) => {
      const place = { file, row: i }
      const row: Record<string, unknown> = {}
      for (const [column, value] of Object.entries(source)) {
        if (table === "Goods" && column === "key") continue
        const shape = declaration.columns[column]
        if (!shape) this.faults.add({ ...place, column }, `is not a column of ${table}`)
        else row[column] = this.#read(shape, value, { ...place, column })
      }
      this.#identify(table, declaration, row, place)
      found.push({ row, place })
    })
  }

  #identify(table: string, { mainKey, unique }: TableDeclaration, row: SourceRow, place: Place): void {
    if (row[mainKey] === undefined) this.faults.add(place, `has no ${mainKey}`)
    const keys = this.#keys.get(table) ?? new Set()
    this.#keys.set(table, keys)
    const identity = unique.map(column => `${column} ${row[column] ?? 0}`).join(", ")
    if (keys.has(identity)) this.faults.add(place, `${identity} is used twice`)
    keys.add(identity).add(row[mainKey])
  }

  /** Checks a value. Returns it with ids in place of texts. */
  #read(shape: Shape, value: unknown, place: Place): unknown {
    const fault = (reason: string) => this.faults.add(place, `${JSON.stringify(value)} ${reason}`)
    switch (shape.kind) {
      case "number":
        if (!Number.isFinite(value)) fault("is not a number")
        else if (shape.least !== undefined && (value as number) < shape.least) fault(`is less than ${shape.least}`)
        return value
      case "string":
        if (typeof value !== "string") fault("is not a string")
        return value
      case "text":
      case "textId": {
        if (typeof value === "number") {
          if (value !== -1) this.#references.push({ table: "Language", key: value, place })
          return value
        }
        const reason = faultOfText(value)
        if (reason) fault(reason)
        const texts = shape.kind === "textId" && shape.table === "Language_ui" ? this.uiTexts : this.texts
        return reason ? 0 : texts.idOf(value as Text)
      }
      case "masked":
        if ((value as number) !== ((value as number) | 0)) fault("is not a 32-bit integer")
        if (shape.table) this.#references.push({ table: shape.table, key: value, place })
        return value
      case "big":
        if (!Number.isSafeInteger(value) || (value as number) < 0) fault("is not a non-negative integer")
        return value
      case "ref":
        if (shape.only && value !== shape.only) fault(`is not ${shape.table} ${shape.only}, which the client expects`)
        if (shape.isNeeded && !value) fault(`is not a row of ${shape.table}`)
        this.#references.push({ table: shape.table, key: value, place })
        return value
      case "list": {
        if (!Array.isArray(value)) {
          fault("is not a list")
          return []
        }
        if (!shape.kinds || !value.length) return value.map(part => this.#read(shape.of, part, place))
        const values = shape.kinds[value[0]]
        if (values) return this.#read({ kind: "tuple", of: [shape.of, ...values] }, value, place)
        fault(`is not of a known kind: ${Object.keys(shape.kinds).join(", ")}`)
        return []
      }
      case "tuple":
        if (Array.isArray(value) && (value.length === shape.of.length || !value.length))
          return value.map((part, i) => this.#read(shape.of[i]!, part, place))
        fault(`is not a list of length ${shape.of.length}`)
        return []
      case "mixed":
        return value
    }
  }

  check(): void {
    // The world and the experience bar need every hero level. Other tables may leave levels out.
    for (const { row, place } of this.#rows.get("Level") ?? [])
      this.#references.push({ table: "Level", key: (row.level as number) - 1, place: { ...place, column: "level" } })
    for (const { row, place } of this.#rows.get("Buff") ?? []) {
      const table = buffTargets[row.action as string]
      if (table) this.#references.push({ table, key: row.param1, place: { ...place, column: "param1" } })
      if (table === "Trap" && !row.param1) this.faults.add({ ...place, column: "param1" }, "a trap needs a row of Trap")
    }
    this.#checkGivenBuffs()
    for (const { table, key, place } of this.#references) {
      const known = table === "Language" ? this.texts.has(key as number) : this.#keys.get(table)?.has(key)
      if (key && !known) this.faults.add(place, `there is no ${table} ${JSON.stringify(key)}`)
    }
    const parts = new Map<unknown, number>()
    for (const { row, place } of this.#rows.get("Chapter") ?? []) {
      const part = chapterPart(row.id as number)
      if ((parts.get(row.index) ?? part) !== part)
        this.faults.add(place, "rows of the same stage are in two parts of the table")
      parts.set(row.index, part)
    }
    this.faults.throwIfAny()
  }

  /** A fight stops with an error when a buff gives one that doesn't exist. Here, 0 doesn't mean none. */
  #checkGivenBuffs(): void {
    for (const { row, place } of this.#rows.get("Buff") ?? [])
      for (const column of givenBuffs[row.action as string] ?? [])
        for (const id of idsIn(row[column] ?? (column === "param5" ? [] : 0), row.action))
          if (!this.#keys.get("Buff")!.has(id))
            this.faults.add({ ...place, column }, `there is no Buff ${JSON.stringify(id)}`)
  }

  /** Returns the rows sorted by main key. Rows with the same key keep their order. */
  sortedRows(): Map<TableName, SourceRow[]> {
    const sorted = new Map<TableName, SourceRow[]>()
    for (const [name, found] of this.#rows) {
      const key = declarations[name].mainKey
      const rows = found.map(({ row }) => row)
      sorted.set(
        name,
        rows.sort((a, b) => Number(a[key]) - Number(b[key]) || 0),
      )
    }
    return sorted
  }
}

function writeTables(outDir: string, rows: ReadonlyMap<TableName, readonly SourceRow[]>): void {
  const entries: [string, Uint8Array<ArrayBuffer>][] = []
  for (const name of tableNames) {
    const { columns } = declarations[name]
    const plain = rows.get(name) ?? []
    const cells = plain.map(row => toCells(columns, row))
    writeChanged(
      join(outDir, `bundle-config-json/datas/${name}.json`),
      `[\n${[Object.keys(columns), ...cells].map(row => JSON.stringify(row)).join(",\n")}\n]\n`,
    )
    if (name === "Chapter" || name === "MainUnit") continue
    entries.push([name, writeRows(cells)])
  }
  for (const [name, part] of partsOf(rows.get("Chapter") ?? [], rows.get("MainUnit") ?? []))
    entries.push([name, writeRows(part)])
  const isFirst = ([name]: (typeof entries)[number]) => UNTIL_LOGIN.test(name)
  writeChanged(join(outDir, FIRST_PACK), writePack(entries.filter(isFirst)))
  writeChanged(join(outDir, LATER_PACK), writePack(entries.filter(entry => !isFirst(entry))))
}

/** Splits the chapters into parts by their ids, each with the units that appear in its fights. */
function partsOf(chapters: readonly SourceRow[], units: readonly SourceRow[]): Map<string, Cells[]> {
  const byPart = new Map<number, SourceRow[]>()
  for (const row of chapters) {
    const part = chapterPart(row.id as number)
    byPart.set(part, [...(byPart.get(part) ?? []), row])
  }
  const entries = new Map<string, Cells[]>()
  for (const [part, rows] of byPart) {
    const waves = rows.flatMap(row => [1, 2, 3, 4, 5].flatMap(n => (row[`monster_refresh${n}`] ?? []) as number[][]))
    const needed = new Set(waves.map(([unit]) => unit))
    const fighters = units.filter(({ id }) => needed.has(id as number))
    entries.set(
      `Chapter${part}`,
      rows.map(row => toCells(declarations.Chapter.columns, row)),
    )
    entries.set(
      `MainUnit${part}`,
      fighters.map(row => toCells(declarations.MainUnit.columns, row)),
    )
  }
  return entries
}
