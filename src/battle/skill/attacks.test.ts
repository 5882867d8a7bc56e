/*
 * Checks which hits, misses and counters come out of a normal attack, and how some buffs and
 * passive skills change hits, attributes or the choice of a skill. `attack` sets up three units,
 * lets A strike B with fixed random numbers and hands back the chance rolls and the trimmed event
 * lines. The later tests build their own fights, because they need other tables or several steps.
 */
import { expect, test } from "vitest"
import { AttribDefine } from "../../config/contract/attributes"
import { BuffGroupType } from "../enums"
import { QuietFight } from "../testing/QuietFight"
import type { TestAttribs } from "../testing/TestFight"
import { TargetUnit } from "./TargetUnit"

/** A attacks B once, with 0 for every random number. Returns the fight, its chance rolls and its events. */
function attack(a: TestAttribs, b: TestAttribs = {}, row = 9, buffs: Readonly<Record<string, unknown>>[] = []) {
  // Unit row 9 has no bullet and row 10 has one, which makes the attack melee or ranged. C stands
  // near B so that an attack with several targets can reach it.
  const fight = new QuietFight(
    {
      Unit: [
        { id: 9, type: 1, model: 1, hatred_type: 0 },
        { id: 10, type: 1, model: 1, hatred_type: 0, bullet: 1 },
      ],
      Skill: [{ id: 4, action: "counter" }],
      UnitType: [
        { id: 1, suspend_time: [80, 0.5], vertigo_time: 1 },
        { id: 3, counter: 4 },
      ],
      Bullet: [{ id: 1 }],
      Buff: [{ id: 1, action: "dizz" }, ...buffs],
    },
    [{ row, att_speed: 500, ...a }, { x: 40, ...b }, { x: 60 }],
  )
  // The buffs are given before `from` is read, so events that this causes are not returned.
  for (const { id } of buffs) fight.give(fight.a, id as number)
  const rolls: string[] = []
  fight.printLogFlag = true
  fight.printLogDebug = text => {
    if (text.includes("rand:")) rolls.push(text.split(" ")[0]!)
  }
  // With 0 drawn, a chance of 1 is enough to succeed, as `miss: 1` shows below.
  fight.random.randomInt = min => min ?? 0
  const from = fight.events.length
  fight.a.wantTarget = TargetUnit.toUnit(fight.b)
  fight.run(60)
  // Keeps the second to fourth words of a line, such as B, Hurt and 100, and drops the first.
  const events = fight.events.slice(from).map(line => line.split(" ").slice(1, 4).join(" ").replace(",", ""))
  return { fight, rolls, events: events.filter(line => !line.includes("uses")) }
}

// `double_hit_dam` and `counter_dam` count in ten-thousandths: 5000 turns 100 into 50, and 2000
// turns it into 20.
test.each<[string, TestAttribs, TestAttribs, string[]]>([
  ["hits", {}, {}, ["B Hurt 100"]],
  ["misses", {}, { miss: 1000 }, ["B Miss 0"]],
  [
    "hits twice at most",
    { double_hit: 9999, double_hit_dam: 5000 },
    {},
    ["A Double_Act 0", "B Hurt 100", "B Hurt_Double 50"],
  ],
  ["can be doubled after a miss", { double_hit: 9999 }, { miss: 1 }, ["A Double_Act 0", "B Miss 0", "B Miss 0"]],
  ["hits several targets", { target_num: 3 }, {}, ["B Hurt 100", "C Hurt 100"]],
  ["is countered", {}, { counter: 9999, counter_dam: 2000 }, ["B Hurt 100", "B Counter_Act 0", "A Hurt 20"]],
])("a normal attack %s", (_, a, b, expected) => {
  // Both lists are sorted, so the order of the events is not checked.
  expect(attack(a, b).events.sort()).toEqual(expected.sort())
})

test("rolls the chances of a hit in a fixed order, the second attack and the counter last", () => {
  const chances = { hpsteal_rate: 1, suspend: 1, vertigo: 5000, double_hit: 1 }
  const { rolls } = attack(chances, { counter: 1 })
  // A roll without a label shows up as `rand:`, since that is then the first word of its log line.
  expect(rolls).toEqual(["反击", "rand:", "击晕", "击飞", "击晕", "连击", "rand:", "rand:"])
})

test("double_hit_num and trigger_bullet buffs add hits to melee and ranged attacks", () => {
  const twin = { id: 20, action: "double_hit_num", group: BuffGroupType.NORMAL_BULLET_NUM, param1: 3, param2: 0.1 }
  const sparks = {
    id: 21,
    action: "trigger_bullet",
    group: BuffGroupType.TRIGGER_BULLET,
    param1: 1,
    param2: 2,
    param3: 100,
  }
  for (const row of [9, 10]) expect(attack({}, {}, row, [twin, sparks]).events).toEqual(Array(4).fill("B Hurt 100"))
})

test("the extra hits of a trigger_bullet buff deal no damage after the buff has ended", () => {
  const sparks = { action: "trigger_bullet", group: BuffGroupType.TRIGGER_BULLET, param1: 3, param2: 3, param3: 500 }
  const fight = new QuietFight({ Buff: [{ id: 20, ...sparks }] }, [{ att_speed: 500 }, { x: 40, hp: 10000 }])
  fight.give(fight.a, 20, 1)
  fight.a.wantTarget = TargetUnit.toUnit(fight.b)
  // `lost` moves the fight on, so this empty loop ends at the first damage.
  while (fight.lost(fight.b) === 0);
  expect(fight.lost(fight.b, 20)).toBe(100)
  // The next buff of this kind reuses the pooled object.
  while (fight.a.buffCtr.getBuff(20)) fight.run(1)
  // An extra hit that took the reused object for A's old buff would still hurt B here.
  fight.give(fight.b, 20, -1, 50)
  expect(fight.lost(fight.b, 60)).toBe(0)
})

test.each([
  [2, [11000, 10500]],
  [3, [11000, 11000, 11000]],
])("with two coefficients, %i passive buffs get one each or all the first", (count, expected) => {
  // Each attribute id also serves as the id of its buff. A bonus of 1000 stays whole with
  // coefficient 10000 and becomes 500 with 5000.
  const ids = [AttribDefine.att, AttribDefine.hp, AttribDefine.def].slice(0, count)
  const fight = new QuietFight(
    {
      Skill: [{ id: 20, type: 3, action: "passive", buffGroup: ids }],
      Skill_level: [{ id: 20, level: 1, skillCoefficient: [10000, 5000] }],
      Buff: ids.map(id => ({ id, action: "attrib", param1: id, param3: 1000 })),
    },
    [{ skills: [20], att: 10000, hp: 10000, def: 10000 }, {}],
  )
  expect(ids.map(id => fight.a.data.getAttrib(id))).toEqual(expected)
})

test("passive_randomskill never picks the first active skill", () => {
  const active = [21, 22, 23].map(id => ({ id, maxPower: 100 }))
  const fight = new QuietFight(
    {
      Skill: [...active, { id: 20, type: 3, action: "passive_randomskill", releaseTime: 1, releaseInterval: 1 }],
      Skill_level: [20, 21, 22, 23].map(id => ({ id, level: 1 })),
    },
    [{ skills: [20, 21, 22, 23] }, {}],
  )
  const from = fight.events.length
  fight.run(300)
  // An event that is not a skill use would become undefined here and fail the comparison of the
  // sets.
  const used = fight.events.slice(from).map(line => line.match(/uses skill (\d+)/)?.[1])
  expect(used.length).toBe(8)
  expect(new Set(used)).toEqual(new Set(["22", "23"]))
})
