import { performance } from "node:perf_hooks"
import { unzlibSync, zlibSync } from "fflate"
import { type Cells, readPack, writePack, writeRows } from "../../src/config/pack"
import { declarations, readTables } from "../../src/config/Tables"
import { toCells } from "../../src/config/toCell"
import type { Figure } from "./Figure"

/** Number of rows, as in the largest table of a real game. */
const ROWS = 20_000
const ROUNDS = 15

/** Measures the start-up, the first read of a table compared with only decompressing and parsing it, and look-ups. */
export function benchTables(): Figure[] {
  const { columns } = declarations.Unit
  const names = Object.keys(columns)
  const rows = Array.from({ length: ROWS }, (_, id): Cells => {
    const values = Object.fromEntries(names.slice(10, 62).map((name, i) => [name, (id * (i + 7)) % 30000]))
    return toCells(columns, { ...values, id, model: id % 500, ai: "common", skills: [1401, 1402] })
  })
  const pack = writePack([["Unit", writeRows(rows)]])
  const plain = zlibSync(new TextEncoder().encode(JSON.stringify(rows)))

  const [floor, first, start] = fastest(
    () => JSON.parse(new TextDecoder().decode(unzlibSync(plain))),
    () => readTables(readPack(pack)).Unit,
    () => readTables(readPack(pack)),
  )

  const { Unit } = readTables(readPack(pack))
  let found = 0
  const [lookUps] = fastest(() => {
    for (let id = 0; id < ROWS; id++) found += Unit.getDataByKey(id)!.model
  })
  if (!found) throw new Error("the look-ups found nothing")
  return [
    { name: "tables: first read, against decompressing and parsing", value: first / floor, unit: "times", limit: 1.5 },
    { name: `tables: first read of ${ROWS} units`, value: first, unit: "ms" },
    { name: "tables: start-up, nothing read", value: start, unit: "ms" },
    { name: `tables: ${ROWS} look-ups by key`, value: lookUps, unit: "ms" },
  ]
}

/** Returns the shortest time of each function. They run alternately, so that other processes affect all equally. */
function fastest<const Runs extends readonly (() => unknown)[]>(...runs: Runs): { [I in keyof Runs]: number } {
  const best = runs.map(() => Number.POSITIVE_INFINITY)
  for (let round = 0; round < ROUNDS; round++)
    runs.forEach((run, i) => {
      const began = performance.now()
      run()
      best[i] = Math.min(best[i]!, performance.now() - began)
    })
  return best as { [I in keyof Runs]: number }
}
