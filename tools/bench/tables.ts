import { performance } from "node:perf_hooks"
import { unzlibSync, zlibSync } from "fflate"
import { type Cells, readPack, writePack, writeRows } from "../../src/config/pack"
import { declarations, readTables } from "../../src/config/Tables"
import { toCells } from "../../src/config/toCell"
import type { Figure } from "./Figure"

/** As many rows as the largest table of a grown game has. */
const ROWS = 20_000
const ROUNDS = 15

/** First reads beside what can't be saved, inflating and parsing the same bytes; look-ups; what start-up pays. */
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
    { name: "tables: first read beside inflating and parsing", value: first / floor, unit: "times", limit: 1.5 },
    { name: `tables: first read of ${ROWS} units`, value: first, unit: "ms" },
    { name: "tables: start-up, nothing read", value: start, unit: "ms" },
    { name: `tables: ${ROWS} look-ups by key`, value: lookUps, unit: "ms" },
  ]
}

/** The shortest time of each. They take turns, so that a busy machine is fair to all. */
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
