/*
 * Defines the tables and units of one fixed fight and creates it anew on each call. The events
 * follow from the rows, the units and the seed together, so changing a value in any of them can
 * change the log that the snapshot tests compare.
 */
import { UnityType } from "../enums"
import { TestFight, type TestUnit } from "./TestFight"
import type { TestRows } from "./testTables"

/**
 * The rows refer to each other by id. Skill 100 names effect 400, whose buffGroup names buffs 501
 * and 502, and skill 200 names buff 301. Entries of buffGroup and buffRate share their first
 * number: buff 502 has key 2 and so the rate 0.5.
 */
const ROWS: TestRows = {
  UnitModel: [{ id: 1, bp_lead: [0, 40] }],
  UnitType: [{ id: 1 }, { id: 2 }, { id: 3 }],
  Unit: [
    { id: 1, model: 1, type: UnityType.Player, ai: "player" },
    { id: 2, model: 1, type: UnityType.Partner, bullet: 1 },
    { id: 3, model: 1, type: UnityType.Monster },
    { id: 4, model: 1, type: UnityType.Monster },
  ],
  Bullet: [{ id: 1, type: 1, speed: 600, end_bind: 1 }],
  Skill: [
    { id: 1, action: "normal" },
    {
      id: 100,
      autoDis: 300,
      initialPower: 50,
      maxPower: 100,
      powerRecovery: 20,
      targetType: [4, 1, 1],
      skillEffect1: [400],
    },
    { id: 200, type: 3, action: "passive", buffGroup: [301] },
  ],
  Skill_level: [
    { id: 100, level: 1, skillCoefficient: [15000, 10000] },
    { id: 200, level: 1, skillCoefficient: [10000] },
  ],
  Skilleffcet: [
    {
      id: 400,
      effectDelay: 100,
      targetType: [4, 2, 1],
      targetRange: 120,
      buffGroup: [
        [1, 501, 0, 0],
        [2, 502, 0, 1],
      ],
      buffRate: [
        [1, 1],
        [2, 0.5],
      ],
      skillPar: [1, 2],
    },
  ],
  Buff: [
    { id: 301, action: "attrib", param1: 1001, param2: 2, param3: 0.2 },
    { id: 501, type: 0, action: "skill_value", param1: 0, param2: 4 },
    { id: 502, action: "dizz" },
  ],
}

/**
 * Q and M start 480 apart in x, beyond Q's attack range of 400. N starts 700 from P, but its own
 * detection_range is 100 instead of the plain 2000.
 */
const UNITS: readonly TestUnit[] = [
  {
    name: "P",
    row: 1,
    team: 0,
    x: 0,
    att: 200,
    def: 50,
    hp: 2000,
    crit_rate: 3000,
    crit_dam: 18000,
    miss: 1000,
    skill_crit_rate: 5000,
    skill_crit_dam: 5000,
    skills: [100, 200],
  },
  { name: "Q", row: 2, team: 0, x: -80, y: -60, att: 120, def: 20, hp: 800, att_range: 400, crit_rate: 1000 },
  { name: "M", row: 3, team: 1, x: 400, y: 30, att: 150, def: 40, hp: 1000, speed: 150, miss: 500 },
  {
    name: "N",
    row: 4,
    team: 1,
    x: 700,
    y: 60,
    att: 180,
    def: 60,
    hp: 500,
    detection_range: 100,
    speed: 150,
    miss: 1000,
  },
]

/**
 * Creates a fight of a hero with a pet against two monsters, with melee and bullets, critical hits, a skill that stuns
 * and a passive skill. `goldenFight.txt` is its log.
 */
export function goldenFight(): TestFight {
  // The seed is given here although 39 is also the default of TestFight, so a new default there
  // wouldn't change this log.
  return new TestFight(UNITS, ROWS, { seed: 39 })
}
