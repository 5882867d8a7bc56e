/*
 * Generates a fight from a seed: it draws buffs, builds one active and one passive skill around
 * them, adds these to the sample tables, and then draws the units of both sides. All choices come
 * from one generator in a fixed order, so the same seed gives the same fight. `drawn` takes no
 * part in the draws, which lets a test compare both ways of running it.
 */
import type { BuffRow, SkillRow, UnitRow } from "../rows"
import { FixRandom } from "../runner/FixRandom"
import { sampleRows } from "./sampleRows"
import { TestFight, type TestUnit } from "./TestFight"
import type { TestRows } from "./testTables"

/**
 * Read once on import and shared by all fights. randomFight therefore builds new arrays from these
 * rows instead of adding to them, or the generated rows of one seed would turn up in the next.
 */
const rows = sampleRows()
const fighters = rows.Unit as readonly UnitRow[]
const skills = (rows.Skill as readonly SkillRow[]).filter(({ id }) => id > 1000)
/** Without summons: an area effect that gives this buff to every unit would create hundreds. The skills do summon. */
const buffs = (rows.Buff as readonly BuffRow[]).filter(({ action }) => action !== "call_unit")

/** Ids of two generated skills, which combine buffs that no skill of the game combines. */
const ACTIVE = 9001
/**
 * The ids are reused across tables: 9001 is a skill, its level row and its effect, and 9002 a
 * skill and its level row.
 */
const PASSIVE = 9002

/** Creates a small fight whose units, skills and buffs depend on the seed. */
export function randomFight(seed: number, drawn: boolean): TestFight {
  // The order of the draws matters. One more draw in the middle shifts all later values, and a
  // seed noted for a failure would then stand for another fight.
  const random = new FixRandom(seed)
  // The upper bound of randomInt is exclusive, so each index is valid. The list must not be empty.
  const pick = <T>(list: readonly T[]): T => list[random.randomInt(0, list.length)]!
  // Returns 0 to `max` entries, possibly with repeats: several([ACTIVE], 1) gives [] or [9001].
  const several = <T>(list: readonly T[], max: number): T[] =>
    Array.from({ length: random.randomInt(0, max + 1) }, () => pick(list))

  // The same buff can be drawn more than once. The index in this list, not the buff id, links an
  // entry of buffGroup to its entry in buffRate.
  const given = [pick(buffs), pick(buffs), pick(buffs)]
  const carried = several(
    buffs.filter(({ type }) => type === 1),
    3,
  )
  const own: TestRows = {
    ...rows,
    Skill: [
      ...rows.Skill!,
      {
        id: ACTIVE,
        autoDis: 400,
        initialPower: 80,
        maxPower: 100,
        powerRecovery: 20,
        targetType: [pick([1, 3, 4, 32]), random.randomInt(1, 5), random.randomInt(0, 10)],
        skillEffect1: [ACTIVE],
        rangeType: [1, 100],
        skillEffect2: several([ACTIVE], 1),
        bullet: pick([0, 0, 1, 2]),
        releaseTime: pick([0, 0, 1]),
        releaseInterval: 0.4,
      },
      { id: PASSIVE, type: 3, action: "passive", buffGroup: carried.map(({ id }) => id) },
    ],
    Skill_level: [
      ...rows.Skill_level!,
      { id: ACTIVE, level: 1, skillCoefficient: [12000, 5000, 800] },
      { id: PASSIVE, level: 1, skillCoefficient: [random.randomInt(100, 12000)] },
    ],
    Skilleffcet: [
      ...rows.Skilleffcet!,
      {
        id: ACTIVE,
        targetType: pick([[], [4, 3, 1], [-1, 4, 5]]),
        targetRange: pick([0, 150]),
        buffGroup: given.map(({ id }, i) => [i, id, 0, random.randomInt(0, 6)]),
        buffRate: given.map((_, i) => [i, pick([1, 0.5])]),
        skillPar: [1, 2, 3],
        execute: pick([[], [], [0.5, 2]]),
        effectDelay: pick([0, 0, 250]),
        trapId: several([1, 2, 3], 1),
      },
    ],
  }

  const units: TestUnit[] = []
  for (const team of [0, 1] as const) {
    // The count is drawn once, from 1 to 3, and then runs down: with 3, side 0 gets A3, A2 and A1.
    for (let i = random.randomInt(1, 4); i > 0; i--) {
      const ranged = random.randomInt(0, 2) === 1
      const row = pick(fighters)
      // Only bosses play an animation for a skill, which these skills need.
      const usable = skills.filter(({ action }) => action !== "boss_effect" || row.ai === "boss")
      // Side 0 starts at x from 0 to 199 and side 1 from 500 to 699, so opponents are at least 301
      // apart.
      units.push({
        name: `${"AB"[team]}${i}`,
        team,
        row: row.id,
        roleId: team + 1,
        x: team * 500 + random.randomInt(0, 200),
        y: random.randomInt(-60, 60),
        skills: [...several(usable, 2).map(({ id }) => id), ...several([ACTIVE, PASSIVE], 2)],
        hp: random.randomInt(500, 4000),
        def: random.randomInt(0, 60),
        att_range: ranged ? 300 : 60,
        att_speed: random.randomInt(5000, 30000),
        miss: random.randomInt(0, 2000),
        crit_rate: random.randomInt(0, 5000),
        skill_crit_rate: random.randomInt(0, 5000),
        skill_crit_dam: 5000,
        double_hit: random.randomInt(0, 4000),
        double_hit_dam: 8000,
        counter: random.randomInt(0, 4000),
        counter_dam: 8000,
        suspend: random.randomInt(0, 2000),
        vertigo: random.randomInt(0, 2000),
        vertigo_times: 10000,
        target_num: random.randomInt(1, 3),
        hp_recovery: random.randomInt(0, 100),
        skill_hpsteal: random.randomInt(0, 2000),
        hpsteal_rate: random.randomInt(0, 2000),
        hpsteal_amount: 200,
      })
    }
  }
  // The time limit ends fights in which neither side can win, for example when healing outweighs
  // the damage.
  return new TestFight(units, own, { seed, time: 60, drawn })
}
