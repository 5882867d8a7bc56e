import { BaseConfig } from "../../config/BaseConfig"
import { declarations, type TableName, type Tables } from "../../config/Tables"
import { toCells } from "../../config/toCell"
import { AttribDefine } from "../attr/AttribDefine"

type Plain = Readonly<Record<string, unknown>>

/** Rows by table, written plain. */
export type TestRows = Partial<Record<TableName, readonly Plain[]>>

/** What rows of tests needn't repeat. */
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

/** Attributes that are read as they are stored; the others stand in ten-thousandths. */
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

const ATTRIBUTES: readonly Plain[] = Object.entries(AttribDefine)
  .filter(([key, id]) => typeof id === "number" && key !== "min" && key !== "max")
  .map(([key, id]) => ({ id, key: key.toLowerCase(), module: 1, num_type: PLAIN.includes(id as number) ? 1 : 2 }))

/** Tables with nothing in them but the rows given and the battle attributes. */
export function testTables(rows: TestRows): Tables {
  const all: TestRows = { Attribute: ATTRIBUTES, ...rows }
  const tables: Partial<Record<string, object>> = {}
  for (const name of Object.keys(declarations) as TableName[]) {
    const declaration = declarations[name]
    const table = new BaseConfig(name, declaration)
    const plain = all[name]?.map(row => toCells(declaration.columns, { ...DEFAULTS[name], ...row })) ?? []
    table.loadData([[], ...plain])
    tables[name] = table
  }
  return tables as object as Tables
}
