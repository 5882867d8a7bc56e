/*
 * Reads each JSON file of the battle folder as one table, named after the file, and adds the fixed
 * rows for a duel.
 */
import { readdirSync, readFileSync } from "node:fs"
import { basename, join } from "node:path"
import type { TestRows } from "./testTables"

const folder = join(import.meta.dirname, "../../../content/battle")

/** Returns the sample game's battle tables and the few rows of other tables that a duel needs. */
export function sampleRows(): TestRows {
  const rows: Record<string, TestRows[keyof TestRows]> = {}
  for (const file of readdirSync(folder)) {
    if (!file.endsWith(".json")) continue
    rows[basename(file, ".json")] = JSON.parse(readFileSync(join(folder, file), "utf8"))
  }
  // DUEL_ROWS comes last, so a table in it replaces a file of the same name as a whole; their rows
  // aren't merged.
  return { ...rows, ...DUEL_ROWS }
}

/**
 * Each id gives a pet, its level row and its unit: pet 2 has unit 102, 16000 hp and, unlike the
 * others, a range of 300.
 */
const PETS = [1, 2, 3, 4, 5]

const DUEL_ROWS: TestRows = {
  Jobs: [
    { id: 1, model: 1, fashion: [] },
    { id: 2, model: 2, fashion: [] },
  ],
  Pet: PETS.map(id => ({ id, unitId: 100 + id })),
  Petlevel: PETS.map(id => ({
    id,
    level: 1,
    hp: 12000 + 2000 * id,
    def: 60,
    att_speed: 10000,
    att_range: id === 2 ? 300 : 60,
    detection_range: 1200,
    speed: 200,
    target_num: 1,
    partner_dam: 6000,
    crit_rate: 1000,
    crit_dam: 15000,
    crit_def: 10000,
    power_recovery: 10000,
    skill_dam_extra: 10000,
  })),
  Level: [{ level: 50, pvp_injury_reduce: 20000 }],
  Chapter_type: [{ id: 5, pve: 0, time_type: 0 }],
  Map: [{ id: 1, points: [[1, 600, 0]] }],
  Pvp_chapter: [{ id: 50001, map: 1, time: 40 }],
}
