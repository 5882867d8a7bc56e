/*
 * Checks the damage, life steal and chance formulas on two units whose attributes each case sets.
 * Attributes such as `att_dam` are given in ten-thousandths, so 12000 means a factor of 1.2, while
 * `att`, `def` and `hp` are plain amounts. `pair` fixes and counts the random draws, which lets
 * the tests hit a threshold exactly and notice a superfluous draw.
 */
import { expect, test } from "vitest"
import { AttackType, UnityType } from "../enums"
import { type TestAttribs, TestFight } from "../testing/TestFight"
import type { Unit } from "../unit/Unit"
import * as HurtUtil from "./HurtUtil"

const ROWS = {
  UnitModel: [{ id: 1 }],
  UnitType: [{ id: UnityType.Player }, { id: UnityType.Partner }],
  Unit: [
    { id: 1, model: 1, type: UnityType.Player },
    { id: 2, model: 1, type: UnityType.Partner },
  ],
  Skill: [{ id: 1, action: "normal" }],
}

/** An attacker and a target in a fight in which every random draw gives `draw`. */
function pair(a: TestAttribs, d: TestAttribs, { draw = 0, row = 1 } = {}): { a: Unit; d: Unit; draws: () => number } {
  const fight = new TestFight(
    [
      { name: "A", team: 0, row, x: 0, ...a },
      { name: "D", team: 1, row: 1, x: 100, ...d },
    ],
    ROWS,
  )
  let draws = 0
  // Ignores the requested bounds, so a case can place the draw right on a threshold.
  fight.random.randomInt = () => {
    draws++
    return draw
  }
  return { a: fight.unit("A"), d: fight.unit("D"), draws: () => draws }
}

// The first case gives (1000 - 200) * 0.9 = 720, doubled by `crit_dam`. With all factors, 800 *
// 1.08 = 864, then * 1.3, * 0.95 and * 0.9, rounded down each time, give 1123, 1066 and 959. Its
// critical hit uses the minimum factor of 1.5: 1438.5 becomes 1438.
test.each<[string, TestAttribs, TestAttribs, number, number]>([
  ["attack minus defence", { att: 1000, crit_dam: 20000 }, { def: 200, att_resist: 1000 }, 720, 1440],
  ["at least 1, critical or not", { att: 100 }, { def: 300 }, 1, 1],
  [
    "all factors",
    { att: 1000, att_dam: 12000, pve_dam: 3000 },
    { def: 200, att_resist: 1000, resist: 500, pve_resist: 1000 },
    959,
    1438,
  ],
])("normal damage: %s", (_, attacker, target, normal, critical) => {
  const { a, d } = pair(attacker, target)
  expect(HurtUtil.normalHurt(a, d, AttackType.Normal)).toBe(normal)
  expect(HurtUtil.normalHurt(a, d, AttackType.Cirt)).toBe(critical)
})

// Both rows reach 1000 * 0.5 * 0.9 = 450, since a pet's factor of 2 and the target's resistance of
// 0.5 cancel out. The extra 0.5 raises the pet's factor to 3, hence 1500 * 0.5 * 0.9 = 675.
test("factors of normal damage apply to the second hit of pets only", () => {
  const attacker = { att: 1000, att_dam: 20000, partner_dam: 20000, double_hit_dam: 5000 }
  const target = { att_resist: 5000, partner_resist: 5000, double_hit_def: 1000 }
  const hits = [1, 2].map(row => {
    const { a, d } = pair(attacker, target, { row })
    return HurtUtil.normalDoubleHurt(a, d, AttackType.Normal)
  })
  expect(hits).toEqual([450, 450])
  const { a, d } = pair({ ...attacker, partner_dam_extra: 5000 }, target, { row: 2 })
  expect(HurtUtil.normalDoubleHurt(a, d, AttackType.Normal)).toBe(675)
})

const { Miss, Normal, Cirt } = AttackType

// With a miss chance of 0.1 the corrected threshold is 794, and normal hits add 0.9 * 0.8 * 10000
// = 7200, up to 7994. Without a miss chance even draw 0 must not miss.
test.each<[TestAttribs, TestAttribs, number, AttackType]>([
  [{ crit_rate: 2000 }, { miss: 1000 }, 794, Miss],
  [{ crit_rate: 2000 }, { miss: 1000 }, 795, Normal],
  [{ crit_rate: 2000 }, { miss: 1000 }, 7994, Normal],
  [{ crit_rate: 2000 }, { miss: 1000 }, 7995, Cirt],
  [{ crit_rate: 3000 }, {}, 0, Normal],
  [{ crit_rate: 3000 }, {}, 7000, Normal],
  [{ crit_rate: 3000 }, {}, 7001, Cirt],
  [{ hit: 1000 }, { miss: 1000 }, 0, Normal],
])("attacker %o, target %o, draw %i", (attacker, target, draw, type) => {
  const { a, d, draws } = pair(attacker, target, { draw })
  expect(HurtUtil.checkHit(a, d)).toBe(type)
  expect(draws()).toBe(1)
})

/** The highest draw with which each roll succeeds. */
const LIMITS: [string, (a: Unit, d: Unit) => boolean, TestAttribs, TestAttribs, number][] = [
  ["checkDizz", HurtUtil.checkDizz, { vertigo: 2000 }, { vertigo_def: 500 }, 1144],
  ["checkDizz", HurtUtil.checkDizz, { vertigo: 5000 }, {}, 3381],
  ["checkDoubleAct", HurtUtil.checkDoubleAct, { double_hit: 3000 }, { ignore_double_hit: 1000 }, 2000],
  ["checkCounterAct", HurtUtil.checkCounterAct, { counter: 3000 }, { ignore_counter: 1000 }, 2000],
  ["checkThrowHit", HurtUtil.checkThrowHit, { suspend: 3000 }, { suspend_def: 1000 }, 2000],
  ["checkCounterThrowHit", HurtUtil.checkCounterThrowHit, { counter_suspend: 3000 }, { suspend_def: 1000 }, 2000],
  ["checkSkillCirt", HurtUtil.checkSkillCirt, { skill_crit_rate: 3000 }, {}, 2999],
  ["checkNormailHpsteal1", HurtUtil.checkNormailHpsteal1, { hpsteal_rate: 3000 }, { hpsteal_res: 1000 }, 2000],
]

// Most limits are the difference of the two chances: 0.3 - 0.1 gives 2000. `checkDizz` also
// applies its correction, and `checkSkillCirt` excludes the threshold itself, hence 2999.
test.each(LIMITS)("%s succeeds up to its threshold", (_, roll, attacker, target, limit) => {
  for (const [draw, passes] of [
    [limit, true],
    [limit + 1, false],
  ] as const) {
    const { a, d } = pair(attacker, target, { draw })
    expect(roll(a, d)).toBe(passes)
  }
  // The draw is 0 here, which would pass a comparison with a threshold of 0, so the roll has to
  // fail before drawing. An extra draw would also shift the random numbers of everything after it.
  const noChance = pair({}, {})
  expect(roll(noChance.a, noChance.d)).toBe(false)
  expect(noChance.draws(), "draws without a chance").toBe(0)
})

test("life steal: normal attacks round the share down to a whole number, skills don't", () => {
  // A share of 0.3 becomes 0 for normal attacks but yields 300 of 1000 damage for skills. The last
  // formula takes 0.1 of the attacker's 2000 hp.
  const { a, d } = pair({ hp: 2000, att_hpsteal: 3000, skill_hpsteal: 3000, hpsteal_amount: 1000 }, {})
  expect(HurtUtil.normailHpsteal(a, d, 1000)).toBe(0)
  expect(HurtUtil.skillHpsteal(a, d, 1000)).toBe(300)
  expect(HurtUtil.normailHpsteal1(a)).toBe(200)
})
