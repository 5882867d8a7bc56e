import { LNIL } from "../../base/LNIL"
import { CONFIG_KEY } from "../../config/CONFIG_KEY"
import type { Tables } from "../../config/Tables"
import { AttribDefine } from "../attr/AttribDefine"

type Cells = Readonly<Record<string, unknown>>

/** Rows by table; what a row leaves out reads as in `DEFAULTS`. */
export type TestRows = Partial<Record<keyof Tables, readonly Cells[]>>

const DEFAULTS: Readonly<Record<string, Cells>> = {
  Unit: { hatred_type: 63, ai: "common", skills: LNIL, passiveSkills: LNIL, dead_skills: LNIL, dead_effect: 0 },
  UnitModel: {
    radius: 20,
    hitTime: 10,
    chuxian_time: 0,
    deadTime: 0.5,
    mountPos: 0,
    skill1: [
      [20, 8],
      [30, 40],
    ],
  },
  UnitType: { bar: "", target: 0, counter: 0, vertigo_time: 0, suspend_time: LNIL, att_skill: 1 },
  Skill: {
    type: 1,
    chapter_type: LNIL,
    autoDis: 0,
    initialPower: 0,
    maxPower: 0,
    powerRecovery: 0,
    buffGroup: LNIL,
    addSkill: LNIL,
    releaseTime: 0,
    releaseInterval: 0,
    targetType: LNIL,
    targetRange: 0,
    skillEffect1: LNIL,
    rangeType: LNIL,
    skillEffect2: LNIL,
    skillPar: LNIL,
    action: "effect",
    bullet: 0,
    anim: "",
    immediate_time: 0,
  },
  Skilleffcet: {
    trapId: LNIL,
    targetType: LNIL,
    targetRange: 0,
    bullet: 0,
    execute: LNIL,
    buffGroup: LNIL,
    buffRate: LNIL,
    buffGroup2: LNIL,
    skillEffect: LNIL,
    skillEffect_rate: LNIL,
    effctId: 0,
    shake: 0,
    skillPar: LNIL,
    effectDelay: 0,
    soundid: 0,
  },
  Buff: {
    type: 1,
    group: 0,
    effect: 0,
    mutex: 0,
    add_max: 0,
    bind: 1,
    param1: 0,
    param2: 0,
    param3: 0,
    param4: 0,
    param5: LNIL,
  },
  Bullet: { type: 1, effect: 0, destroy_effect: 0, start_bind: 1, end_bind: 1, speed: 600, hegiht: 0 },
  Trap: {
    type: 0,
    duration: 0,
    triggerRange: 0,
    triggerTarget: 4,
    target: [4, 1, 1],
    buffId: LNIL,
    execute: LNIL,
    range: 0,
    effectId: 0,
    teffectId: 0,
  },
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

const ATTRIBUTES: readonly Cells[] = Object.entries(AttribDefine)
  .filter(([key, id]) => typeof id === "number" && key !== "min" && key !== "max")
  .map(([key, id]) => ({ id, key: key.toLowerCase(), module: 1, num_type: PLAIN.includes(id as number) ? 1 : 2 }))

/** A table of hand-made rows, read as they are written. */
class TestTable {
  readonly #rows: readonly Cells[]

  constructor(name: string, rows: readonly Cells[] = []) {
    this.#rows = rows.map(row => ({ ...DEFAULTS[name], ...row }))
  }

  getDatas(): readonly Cells[] {
    return this.#rows
  }

  getDataByKey(key: unknown): Cells | undefined {
    return this.#rows.find(({ id, level }) => (id ?? level) === key)
  }

  getDataByKeys(...pairs: unknown[]): Cells | undefined {
    return this.getDataByList(...pairs)[0]
  }

  getDataByList(...pairs: unknown[]): readonly Cells[] {
    return this.#rows.filter(row => pairs.every((value, i) => i % 2 === 0 || row[pairs[i - 1] as string] === value))
  }
}

/** Coefficients are written plain and stored masked. */
function mask(rows: readonly Cells[] = [], column: string): readonly Cells[] {
  return rows.map(row => ({ ...row, [column]: ((row[column] ?? []) as number[]).map(value => value ^ CONFIG_KEY) }))
}

/** The tables of a fight with nothing in them but the rows given and the battle attributes. */
export function testTables(rows: TestRows): Tables {
  const all: TestRows = {
    Attribute: ATTRIBUTES,
    ...rows,
    Skill: mask(rows.Skill, "skillPar"),
    Skill_level: mask(rows.Skill_level, "skillCoefficient"),
  }
  const tables: object = new Proxy<Record<string, TestTable>>(
    {},
    {
      get(made, name: string) {
        made[name] ??= new TestTable(name, all[name as keyof Tables])
        return made[name]
      },
    },
  )
  return tables as Tables
}
