import { readFileSync } from "node:fs"
import { basename, resolve } from "node:path"
import { filesIn } from "../files"
import { runSources } from "./runSources"

export type SourceRow = Readonly<Record<string, unknown>>

/** A position in the content, for error messages. */
export interface Place {
  readonly file: string
  /** Index of the row in its file. Undefined in files that contain a single object. */
  readonly row?: number
  readonly column?: string
  /** Character index of a syntax error. */
  readonly position?: number
}

export interface TableSource {
  readonly table: string
  readonly file: string
  readonly rows: readonly SourceRow[]
}

/** Collects errors, so that one build reports all of them. */
export class Faults {
  readonly #lines: string[] = []

  add(place: Place, reason: string): void {
    const { file, row, column } = place
    const line = file.endsWith(".json") ? lineOf(readFileSync(file, "utf8"), place) : 0
    const where = line ? `${file}:${line}` : row === undefined ? file : `${file} row ${row + 1}`
    this.#lines.push(`${where} ${column ? `${column}: ` : ""}${reason}`)
  }

  throwIfAny(): void {
    const shown = this.#lines.slice(0, 50)
    if (this.#lines.length > shown.length) shown.push(`… and ${this.#lines.length - shown.length} more`)
    if (shown.length) throw new Error(`broken content:\n${shown.join("\n")}`)
  }
}

/** Returns the rows of each file, which is named after its table. TypeScript files generate their rows. */
export async function readTableFiles(files: readonly string[], faults: Faults): Promise<TableSource[]> {
  const modules = await run(files.filter(file => file.endsWith(".ts")))
  return files.map(file => {
    const table = basename(file).replace(/\.\w+$/, "")
    const rows = file.endsWith(".json") ? readJson(file, faults) : modules.get(file)
    if (Array.isArray(rows)) return { table, file, rows }
    faults.add({ file }, "is not a list of rows")
    return { table, file, rows: [] }
  })
}

/** Runs the files. Returns their default exports. */
async function run(files: readonly string[]): Promise<Map<string, unknown>> {
  const lines = files.map(file => `require(${JSON.stringify(resolve(file))}).default`)
  const { exports } = await runSources<unknown[]>(`module.exports = [${lines.join(",\n")}]`)
  return new Map(files.map((file, i) => [file, exports[i]]))
}

export function readJson(file: string, faults: Faults): unknown {
  try {
    return JSON.parse(readFileSync(file, "utf8"))
  } catch (error) {
    const position = /position (\d+)/.exec(String(error))?.[1]
    faults.add({ file, position: position ? Number(position) : undefined }, String(error))
    return []
  }
}

export function contentFiles(
  folder: string,
): Record<"tables" | "texts" | "screenTexts" | "translations", readonly string[]> {
  const files = filesIn(folder, /\.(json|ts)$/)
  const inFolder = (name: string) => files.filter(file => file.startsWith(`${folder}/${name}/`))
  const [texts, screenTexts] = [inFolder("text"), inFolder("screenText")]
  // Names of tables start with a capital letter, names of helper modules with a small one.
  const tables = files.filter(file => /\/[A-Z]\w*\.\w+$/.test(file) && ![...texts, ...screenTexts].includes(file))
  // The pattern leaves out the lock files of spreadsheets, such as "~$fr.csv".
  return { tables, texts, screenTexts, translations: filesIn(folder, /^translations\/\w[^/]*\.csv$/) }
}

/** Returns the line on which a row or one of its columns begins, or 0 for the file as a whole. */
export function lineOf(text: string, { row, column, position }: Omit<Place, "file">): number {
  if (position !== undefined) return lineAt(text, position)
  if (row === undefined && !column) return 0
  const inRow = row === undefined ? 1 : 2
  let depth = 0
  let rows = -1
  let at = 0
  for (let i = 0; i < text.length; i++) {
    const letter = text[i]
    if (letter === '"') {
      const end = endOfString(text, i)
      const isHere = depth === inRow && (row === undefined || rows === row)
      if (isHere && column && text.slice(i + 1, end) === column) return lineAt(text, i)
      i = end
    } else if (letter === "{" || letter === "[") {
      if (++depth === 2 && ++rows === row) at = i
    } else if (letter === "}" || letter === "]") {
      if (--depth === 1 && rows === row) break
    }
  }
  return lineAt(text, at)
}

function endOfString(text: string, start: number): number {
  let i = start + 1
  while (i < text.length && text[i] !== '"') i += text[i] === "\\" ? 2 : 1
  return i
}

function lineAt(text: string, position: number): number {
  return text.slice(0, position).split("\n").length
}
