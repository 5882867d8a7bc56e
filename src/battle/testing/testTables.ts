import { getOrAdd } from "../../base/getOrAdd"
import { BaseConfig } from "../../config/BaseConfig"
import { AttribDefine } from "../../config/contract/attributes"
import { declarations, type TableName, type Tables, tableNames } from "../../config/Tables"
import { toCells } from "../../config/toCell"

type Plain = Readonly<Record<string, unknown>>

/** Rows by table, as plain objects. */
export type TestRows = Partial<Record<TableName, readonly Plain[]>>

/** Default columns of the rows. */
const DEFAULTS: Partial<Record<TableName, Plain>> = {
  Unit: { hatred_type: 63, ai: "common" },
  UnitModel: {
    radius: 20,
    hitTime: 10,
    deadTime: 0.5,
    skill1: [
      [20, 8],
      [30, 40],
    ],
  },
  UnitType: { att_skill: 1 },
  Skill: { type: 1, action: "effect" },
  Buff: { type: 1, bind: 1 },
  Bullet: { type: 1, start_bind: 1, end_bind: 1, speed: 600 },
}

/** Attributes that are stored as they are. The others are stored in ten-thousandths. */
const PLAIN: readonly AttribDefine[] = [
  AttribDefine.att,
  AttribDefine.hp,
  AttribDefine.speed,
  AttribDefine.detection_range,
  AttribDefine.att_range,
  AttribDefine.def,
  AttribDefine.target_num,
  AttribDefine.shield_time_extra,
]

export const ATTRIBUTES: readonly Plain[] = Object.entries(AttribDefine)
  .filter(([key, id]) => typeof id === "number" && key !== "min" && key !== "max")
  .map(([key, id]) => ({ id, key: key.toLowerCase(), module: 1, num_type: PLAIN.includes(id as number) ? 1 : 2 }))

const NO_ROWS: readonly Plain[] = []

/** Tables by their list of rows, so that rows shared by many fights are parsed once. */
const parsed = new WeakMap<readonly Plain[], Map<TableName, object>>()

function tableOf(name: TableName, rows: readonly Plain[]): object {
  const tables = getOrAdd(parsed, rows, () => new Map())
  let table = tables.get(name)
  if (!table) {
    const declaration = declarations[name]
    const config = new BaseConfig(name, declaration)
    config.loadData([[], ...rows.map(row => toCells(declaration.columns, { ...DEFAULTS[name], ...row }))])
    table = config
    tables.set(name, table)
  }
  return table
}

/** Creates tables that only contain the given rows and the battle attributes. */
export function testTables(rows: TestRows): Tables {
  const all: TestRows = { Attribute: ATTRIBUTES, ...rows }
  const tables: object = Object.fromEntries(tableNames.map(name => [name, tableOf(name, all[name] ?? NO_ROWS)]))
  return tables as Tables
}
