/**
 * Writes the advance widths of the game's font, with which the client breaks lines. Run it after a change of the font:
 * `npx tsx tools/font.ts`.
 */
import { readFileSync, writeFileSync } from "node:fs"
import { createRequire } from "node:module"
import { dirname, join } from "node:path"
import { inflateSync } from "node:zlib"

const folder = join(dirname(createRequire(import.meta.url).resolve("@fontsource/fredoka/package.json")), "files")
const target = join(import.meta.dirname, "../src/engine/text/fredoka.json")

/** Returns the tables of a WOFF file by name. */
function readTables(path: string): Record<string, DataView> {
  const file = readFileSync(path)
  const tables: Record<string, DataView> = {}
  for (let i = 0; i < file.readUInt16BE(12); i++) {
    const entry = 44 + i * 20
    const [offset, packed, length] = [4, 8, 12].map(at => file.readUInt32BE(entry + at)) as [number, number, number]
    const bytes = file.subarray(offset, offset + packed)
    const table = packed < length ? inflateSync(bytes) : bytes
    tables[file.toString("latin1", entry, entry + 4)] = new DataView(table.buffer, table.byteOffset, table.byteLength)
  }
  return tables
}

/** Yields pairs of character code and glyph index, from the subtable for the Basic Multilingual Plane. */
function* readGlyphs(cmap: DataView): Generator<[number, number]> {
  let start = 0
  for (let i = 0; i < cmap.getUint16(2); i++) {
    const offset = cmap.getUint32(8 + i * 8)
    if (cmap.getUint16(offset) === 4) start = offset
  }
  const count = cmap.getUint16(start + 6) / 2
  for (let i = 0; i < count; i++) {
    const end = cmap.getUint16(start + 14 + i * 2)
    const first = cmap.getUint16(start + 16 + count * 2 + i * 2)
    const delta = cmap.getUint16(start + 16 + count * 4 + i * 2)
    const rangeAt = start + 16 + count * 6 + i * 2
    const range = cmap.getUint16(rangeAt)
    for (let code = first; code <= end && code < 0xffff; code++) {
      const glyph = range ? cmap.getUint16(rangeAt + range + (code - first) * 2) : code
      if (glyph) yield [code, (glyph + delta) & 0xffff]
    }
  }
}

/** Returns ranges of consecutive characters: the first code, then the advances in thousandths of the font size. */
function readAdvances(weight: number): number[][] {
  const advances = new Map<number, number>()
  for (const subset of ["latin-ext", "latin"]) {
    const { cmap, hmtx, hhea, head } = readTables(join(folder, `fredoka-${subset}-${weight}-normal.woff`))
    const lastMetric = hhea!.getUint16(34) - 1
    for (const [code, glyph] of readGlyphs(cmap!))
      advances.set(code, Math.round((hmtx!.getUint16(Math.min(glyph, lastMetric) * 4) * 1000) / head!.getUint16(18)))
  }
  const runs: number[][] = []
  let next = -1
  for (const code of [...advances.keys()].sort((a, b) => a - b)) {
    if (code !== next) runs.push([code])
    runs.at(-1)!.push(advances.get(code)!)
    next = code + 1
  }
  return runs
}

writeFileSync(target, `${JSON.stringify({ plain: readAdvances(500), bold: readAdvances(600) })}\n`)
const { hhea, head } = readTables(join(folder, "fredoka-latin-500-normal.woff"))
console.info(`${target}: ascent ${hhea!.getInt16(4)}, descent ${hhea!.getInt16(6)} of ${head!.getUint16(18)}`)
