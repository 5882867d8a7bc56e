/*
 * Checks table look-ups, row decoding and the packed format by writing plain row objects and
 * reading them back. `stored` turns the objects into cells with the declared columns. `tableOf`
 * loads these cells straight into a `BaseConfig`, while `packOf` sends them through `writePack`,
 * so that `readTables` has to decode them again. Several cases compare with `toBe`, because the
 * identity of rows, lists and tables is part of what they check.
 */
import { afterEach, describe, expect, it, vi } from "vitest"
import { LNIL } from "../base/LNIL"
import { BaseConfig } from "./BaseConfig"
import { type Cells, readPack, writePack, writeRows } from "./pack"
import { setTextSource } from "./rowClass"
import { chapterPart, declarations, readTables, type TableName, type Tables } from "./Tables"
import { toCells } from "./toCell"

type Plain = Readonly<Record<string, unknown>>

const stored = (name: TableName, rows: readonly Plain[]): Cells[] =>
  rows.map(row => toCells(declarations[name].columns, row))

function tableOf<Name extends TableName>(name: Name, ...rows: Plain[]): Tables[Name] {
  const table = new BaseConfig(name, declarations[name])
  // The first row is skipped as a header, so the rows of a test start at index 0 of `getDatas()`.
  table.loadData([["a header"], ...stored(name, rows)])
  return table as object as Tables[Name]
}

/**
 * Digits at the end of an entry's name are removed only to find the declaration: `Chapter2` is
 * written with the columns of `Chapter` but keeps its name in the pack.
 */
const packOf = (entries: Record<string, readonly Plain[]>) =>
  writePack(
    Object.entries(entries).map(([name, rows]) => [
      name,
      writeRows(stored(name.replace(/\d+$/, "") as TableName, rows)),
    ]),
  )

afterEach(() => {
  vi.restoreAllMocks()
})

describe("a table", () => {
  const levels = tableOf(
    "Skill_level",
    { id: 7, level: 1 },
    { id: 5, level: 1, power: 50 },
    { id: 7, level: 2, power: 72 },
  )

  it("finds rows by main key, given as a number or a text", () => {
    expect(levels.getDataByKey("7")).toBe(levels.getDatas()![0])
    expect(levels.getDataListByKey(7)).toEqual([levels.getDatas()![0], levels.getDatas()![2]])
    expect(levels.getDataByKey(6)).toBeUndefined()
    // Integer-like object keys are enumerated in ascending order, so 5 precedes 7 although a row
    // with 7 is stored first.
    expect(Object.keys(levels.getDataListByMainKey()!)).toEqual(["5", "7"])
  })

  it("finds rows by several columns and compares all but the first strictly", () => {
    expect(levels.getDataByKeys("id", 7, "level", 2)?.power).toBe(72)
    expect(levels.getDataByKeys("id", 7, "level", "2" as never)).toBeUndefined()
    // The first pair goes through an index, where "1" matches 1. The pair with the empty name is
    // ignored, and power 50 then rules out the row with id 7.
    expect(levels.getDataByKeys("level", "1", "", undefined, "power", 50)?.id).toBe(5)
    expect(levels.getDataByList("id", 7, "level", 3)).toEqual([])
    // An unknown first key gives undefined, whereas a known one without a match in the further
    // columns gives an empty list.
    expect(levels.getDataByList("id", 8)).toBeUndefined()
    expect(levels.getDataByList("power" as "id", 72)).toBeUndefined()
    expect(levels.getDataByList("id", 7)).toBe(levels.getDataByList("id", "7"))
  })

  it("returns undefined for look-ups while it is empty, and can be loaded only once", () => {
    const empty = tableOf("Skill_level")
    expect([empty.getDatas(), empty.getDataByKey(1), empty.getDataListByMainKey()]).toEqual([[], undefined, undefined])
    // The second load is ignored without an error, so the row `[1]` doesn't appear.
    empty.loadData([[], [1]])
    expect(empty.getDatas()).toEqual([])
  })

  it("is read-only, including its lists and rows", () => {
    expect(() => (levels.getDatas() as unknown[]).pop()).toThrow()
    expect(() => (levels.getDataListByKey(7) as unknown[]).pop()).toThrow()
    const { reward } = tableOf("Coin_chapter", { id: 1, reward: [[1, 5]] }).getDataByKey(1)!
    expect(() => (reward as (typeof reward)[0][]).pop()).toThrow()
  })
})

describe("a row", () => {
  it("decodes masked, large and plain numbers, lists and texts", () => {
    // `restoreAllMocks` doesn't undo this; the text source stays set for the cases below.
    setTextSource(id => `text ${id}`)
    // `hp` doesn't fit into 32 bits, which tests the storage in limbs. `att`, `bullet` and `ai`
    // are left out to show the defaults.
    const unit = tableOf("Unit", { id: 1, def: 12, hp: 7_000_000_123, destoryTime: 5, skills: [3] }).getDataByKey(1)!
    expect([unit.def, unit.hp, unit.destoryTime, unit.att, unit.bullet, unit.ai]).toEqual([
      12,
      7_000_000_123,
      5,
      0,
      0,
      "",
    ])
    expect(unit.skills).toEqual([3])
    expect([unit.dead_skills, unit.dialogue]).toEqual([LNIL, LNIL])
    expect(unit.dead_skills).toBe(unit.dialogue)
    const [named, nameless] = tableOf("Petrace", { id: 1, name: 30 }, { id: 2 }).getDatas()!
    expect([named!.name, nameless!.name]).toEqual(["text 30", ""])
  })
})

describe("the packed file", () => {
  it("returns the packed rows and decodes a table once", () => {
    const pack = packOf({
      Sound: [
        { id: 1, path: "klick – ü" },
        { id: 2, cd: 3 },
      ],
      Petrace: [],
    })
    const tables = readTables(readPack(pack))
    const { Sound } = tables
    expect(Sound.getDatas()!.map(({ id, path, cd }) => [id, path, cd])).toEqual([
      [1, "klick – ü", 0],
      [2, "", 3],
    ])
    expect(tables.Sound).toBe(Sound)
    expect(tables.Petrace.getDatas()).toEqual([])
  })

  it("logs an error on every read of a missing table", () => {
    const error = vi.spyOn(console, "error").mockReturnValue()
    const tables = readTables(readPack(packOf({})))
    // A failed read isn't cached, hence two reads log two errors.
    expect([tables.Goods, tables.Goods]).toEqual([undefined, undefined])
    expect(error.mock.calls.flat()).toEqual(["找不到配置表:configGoods", "找不到配置表:configGoods"])
  })

  it("throws an error if it is damaged or incomplete", () => {
    const pack = packOf({ Sound: [{ id: 1, path: "a" }] })
    expect(() => readPack(pack.slice(0, -1))).toThrow("damaged")
    expect(() => readPack(new Uint8Array(2))).toThrow("damaged")
    // Flips one bit and keeps the length, so only a check of the content can notice it. The pack
    // is changed in place and must be intact for the cases above.
    pack[pack.length - 3]! ^= 4
    expect(() => readPack(pack)).toThrow("damaged")
  })

  it("stores the main chapters and their units in parts", () => {
    const error = vi.spyOn(console, "error").mockReturnValue()
    const { Chapter, MainUnit } = readTables(
      readPack(
        packOf({
          Chapter1: [{ id: 1, index: 1 }],
          Chapter2: [
            { id: 501, index: 9 },
            { id: 502, index: 9 },
          ],
          MainUnit1: [{ id: 10, def: 1 }, { id: 11 }],
          MainUnit2: [{ id: 10, def: 2 }],
        }),
      ),
    )
    expect([1, 500, 501, 1000].map(chapterPart)).toEqual([1, 1, 2, 2])
    expect(Chapter.part(2)).toBe(Chapter.part(2))
    expect(Chapter.part(2).getDataByKey(1)).toBeUndefined()
    // Units are first searched in the decoded parts of the chapters.
    expect(Chapter.getDataByKey(502)?.index).toBe(9)
    // Unit 10 is in both parts. Only part 2 of the chapters is decoded so far, so `MainUnit2` is
    // searched first and `def` is 2.
    expect(MainUnit.getDataByKey(10)?.def).toBe(2)
    // Unit 11 isn't in part 2 and is found by the second search, through all entries.
    expect(MainUnit.getDataByKey(11)?.id).toBe(11)
    expect(Chapter.getDataByList("index", 9)).toHaveLength(2)
    expect(Chapter.getDatas()).toHaveLength(3)
    expect(Chapter.part(7).getDataByKey(3001)).toBeUndefined()
    // The empty table for part 7 was kept by the first call, so this one logs nothing more.
    Chapter.part(7)
    expect(error.mock.calls.flat()).toEqual(["找不到配置表:configChapter7"])
  })
})
