import type { Buff } from "../buff/Buff"
import { UnityType } from "../enums"
import { SkillRunner } from "../skill/SkillRunner"
import type { Unit } from "../unit/Unit"
import { type TestAttribs, TestFight, type TestUnit } from "./TestFight"
import type { TestRows } from "./testTables"

/** `hatred_type` of units that never attack or are attacked by themselves. */
const NO_THREAT = 0

const ROWS: TestRows = {
  UnitModel: [{ id: 1, bp_lead: [0, 40] }],
  UnitType: [{ id: 1 }, { id: 2 }, { id: 3, suspend_time: [80, 1], vertigo_time: 1 }, { id: 5 }, { id: 6 }],
  Unit: [
    { id: 1, type: UnityType.Player, model: 1, hatred_type: NO_THREAT },
    { id: 2, type: UnityType.Partner, model: 1, hatred_type: NO_THREAT },
    { id: 3, type: UnityType.Monster, model: 1, hatred_type: NO_THREAT },
    { id: 5, type: UnityType.Boss, model: 1, hatred_type: NO_THREAT },
    { id: 6, type: UnityType.CallUnit, model: 1, hatred_type: NO_THREAT },
  ],
  Skill: [{ id: 1, action: "normal" }, { id: 2 }],
}

/** A fight whose units don't attack by themselves. `rows` are added to the default rows. */
export class QuietFight extends TestFight {
  constructor(rows: TestRows = {}, units: readonly (Partial<TestUnit> & TestAttribs)[] = [{}, {}]) {
    const all: Record<string, TestRows[keyof TestRows]> = { ...ROWS, ...rows }
    for (const name of Object.keys(ROWS) as (keyof TestRows)[]) all[name] = [...(rows[name] ?? []), ...ROWS[name]!]
    // By default unit A is alone on its side, and the others stand to its right.
    const named = units.map((unit, i) => ({
      name: "ABCDEF"[i]!,
      team: (i === 0 ? 0 : 1) as 0 | 1,
      row: i === 0 ? 1 : 3,
      x: i * 50,
      ...unit,
    }))
    super(named, all)
    this.run(1)
  }

  get a(): Unit {
    return this.unit("A")
  }

  get b(): Unit {
    return this.unit("B")
  }

  /** Creates a skill runner for the unit without starting it. */
  use(unit: Unit, skillId = 2): SkillRunner {
    const runner = new SkillRunner()
    runner.init(unit, this.unitMgr.newSkill(skillId, 0)!, true)
    return runner
  }

  /** Gives the unit a buff from A. `time` in seconds, −1 for no limit. */
  give(to: Unit, buffId: number, time = -1, strength = 1): Buff | undefined {
    return this.use(this.a).addBuff(to, buffId, time, strength)
  }

  /** Runs the frames and returns the hp that the unit lost. */
  lost(unit: Unit, frames = 1): number {
    const before = unit.data.currenHp
    this.run(frames)
    return before - unit.data.currenHp
  }
}
