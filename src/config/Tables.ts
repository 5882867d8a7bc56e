import { printLogErr } from "../base/log"
import { BaseConfig } from "./BaseConfig"
import type { Columns, Reads, TableDeclaration } from "./columns"
import { lazy } from "./lazy"
import { SplitConfig } from "./SplitConfig"
import * as declared from "./tables/index"

type Declared = typeof declared
export type TableName = keyof Declared

type RowOf<C extends Columns> = { readonly [Name in keyof C]: Reads<C[Name]> }

/** The type of a table's rows: `Row<"Skill">`. */
export type Row<Name extends TableName> = Declared[Name] extends TableDeclaration<infer C> ? RowOf<C> : never

/** All tables by name. */
export type Tables = {
  readonly [Name in TableName]: Declared[Name] extends TableDeclaration<infer C, infer K>
    ? BaseConfig<RowOf<C>, K>
    : never
}

export const declarations: Readonly<Record<TableName, TableDeclaration>> = declared
export const tableNames = Object.keys(declared) as readonly TableName[]

const CHAPTERS_IN_PART = 500

/** Returns the number of the part that holds the rows of a main chapter. */
export function chapterPart(chapterId: number): number {
  return Math.floor((chapterId - 1) / CHAPTERS_IN_PART) + 1
}

type Entries = ReadonlyMap<string, Uint8Array<ArrayBuffer>>

/**
 * Returns the tables of packed files. Entries may be added later. Each table is decoded when it is first read. Reading
 * a missing table logs an error and returns undefined.
 */
export function readTables(entries: Entries): Tables {
  const chapters = new SplitConfig(
    "Chapter",
    declared.Chapter,
    () => partsOf("Chapter", entries),
    id => [chapterPart(id)],
  )
  // A chapter's units are stored in the part with the same number, so parts of known chapters are searched first.
  const units = new SplitConfig(
    "MainUnit",
    declared.MainUnit,
    () => partsOf("MainUnit", entries),
    () => chapters.readParts,
  )
  const tables = {}
  for (const name of tableNames) lazy(tables, name, () => readTable(name, entries))
  return Object.defineProperties(tables, { Chapter: { value: chapters }, MainUnit: { value: units } }) as Tables
}

function readTable(name: TableName, entries: Entries): BaseConfig | undefined {
  const data = entries.get(name)
  if (!data) {
    printLogErr(`找不到配置表:config${name}`)
    return undefined
  }
  const table = new BaseConfig(name, declarations[name])
  table.loadBufferData(data)
  Object.freeze(table)
  return table
}

function partsOf(name: string, entries: Entries): Map<number, Uint8Array<ArrayBuffer>> {
  const parts = new Map<number, Uint8Array<ArrayBuffer>>()
  for (const [entry, data] of entries)
    if (entry.startsWith(name) && /^\d+$/.test(entry.slice(name.length)))
      parts.set(Number(entry.slice(name.length)), data)
  return parts
}
