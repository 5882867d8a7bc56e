/*
 * Runs skill effects in small fights and checks when they hit, whom they reach, how chances are
 * drawn and what happens on bad table rows or an interruption. `fightWith` lays a test's columns
 * over the basic skill 20 and effect 30, and `hitsOf` turns one use of that skill into a list of
 * hit frames. Where chances matter, a test replaces `randomInt` with a fixed queue of draws, so
 * the order of the rolls decides the result.
 */
import { expect, test } from "vitest"
import { BuffGroupType, EffectTriggerType, TargetFilter } from "../enums"
import { QuietFight } from "../testing/QuietFight"
import { SkillState } from "./Skill"
import { TargetSkill } from "./TargetSkill"

type Row = Readonly<Record<string, unknown>>

const { Enemy } = TargetFilter

/** Deals 100 damage. */
const hit = { id: 10, type: 0, action: "skill_value", param2: 4 }

/** Skill 20 by default: one effect that hits the nearest enemy. */
const SKILL: Row = { id: 20, action: "effect", targetType: [Enemy, 1, 1], skillEffect1: [30] }
/**
 * `buffGroup` puts buff 10 into group 1, and `buffRate` gives that group a chance of 1, which is
 * certain.
 */
const EFFECT: Row = { id: 30, targetType: [Enemy, 1, 1], buffGroup: [[1, 10, 0, 0]], buffRate: [[1, 1]] }

function fightWith(skill: Row, effect: Row, { Buff = [], Skilleffcet = [], Skill = [] }: Record<string, Row[]> = {}) {
  return new QuietFight(
    {
      Skill: [{ ...SKILL, ...skill }, ...Skill],
      Skilleffcet: [{ ...EFFECT, ...effect }, ...Skilleffcet],
      Buff: [hit, ...Buff],
    },
    [{}, { hp: 10000 }, { hp: 10000 }],
  )
}

/** Uses skill 20 and returns the frames at which B loses hit points. */
function hitsOf(fight: QuietFight, frames = 120): number[] {
  const use = fight.use(fight.a, 20)
  use.lockTarget = fight.b
  use.start()
  fight.a.skillctr.addRunner(use)
  const hits: number[] = []
  for (let i = 1; i <= frames; i++) if (fight.lost(fight.b) > 0) hits.push(i)
  return hits
}

// `effectDelay` is in milliseconds and `execute` in seconds: at 30 frames a second, a delay of 500
// moves the hit from frame 1 to 16. A delay of 1 still hits at frame 1, but makes the effect
// search around its point, so B must be within 50 of it.
test.each<[string, Row, Row, number[]]>([
  ["immediately", {}, {}, [1]],
  ["after a delay", {}, { effectDelay: 500 }, [16]],
  ["every second for three seconds", {}, { execute: [1, 3] }, [32, 62, 92]],
  ["at an interval while the skill is channelled", { releaseTime: 3, releaseInterval: 1 }, {}, [1, 32, 62, 92]],
  [
    "nobody at a distant point of the second stage",
    { targetRange: 0, rangeType: [1, 300], skillEffect1: [], skillEffect2: [30] },
    { effectDelay: 1, targetRange: 50 },
    [],
  ],
  [
    "at a near point of the second stage",
    { rangeType: [1, 50], skillEffect1: [], skillEffect2: [30] },
    { effectDelay: 1, targetRange: 50 },
    [1],
  ],
])("an effect hits %s", (_, skill, effect, frames) => {
  const fight = fightWith(skill, effect)
  expect(hitsOf(fight)).toEqual(frames)
})

test("an immediate effect reaches only its own target and ignores the target search", () => {
  const fight = fightWith({}, {})
  const use = fight.use(fight.a, 20)
  use.start()
  use.addTask(30, fight.b.position, use, fight.unit("C"))
  fight.run(1)
  // The point is B's, yet the single hit of 100 goes to C, which was passed as the target.
  expect([fight.b, fight.unit("C")].map(unit => unit.data.currenHp)).toEqual([10000, 9900])
})

test("each buff group rolls its chance, even a group without buffs", () => {
  const fight = fightWith(
    {},
    {
      buffRate: [
        [1, 0.3],
        [2, 1],
        [1, 0.3],
      ],
    },
  )
  // A chance of 0.3 admits draws up to 3000, so the first entry hits and the last, with 3001,
  // fails. Group 2 has no buffs but uses up the 0; otherwise the last entry would draw it and hit
  // too.
  const draws = [3000, 0, 3001]
  fight.random.randomInt = () => draws.shift()!
  const use = fight.use(fight.a, 20)
  use.lockTarget = fight.b
  use.start()
  fight.run(1)
  expect(draws).toEqual([])
  expect(fight.b.data.currenHp).toBe(9900)
})

test("follow-up effects are rolled before the first hit, and an effect can't follow itself", () => {
  const next = { id: 31, buffGroup: [[1, 10, 0, 0]], buffRate: [[1, 1]] }
  const fight = fightWith(
    {},
    {
      effectDelay: 1,
      targetType: [Enemy, 2, 1],
      skillEffect_rate: [
        [31, 2500],
        [31, 2500],
      ],
    },
    { Skilleffcet: [next] },
  )
  // The first two draws decide the follow-ups: 2500 is within the rate of 2500, 2501 is not. The
  // four zeros cover one buff roll for each of two effects on each of two targets, so both enemies
  // lose 200.
  const draws = [2500, 2501, ...Array(4).fill(0)]
  fight.random.randomInt = () => draws.shift()!
  hitsOf(fight, 2)
  expect([fight.b, fight.unit("C")].map(unit => unit.data.currenHp)).toEqual([9800, 9800])

  const endless = fightWith({}, { skillEffect: [30] })
  expect(() => hitsOf(endless)).toThrow("技能效果死循环!!:30")
})

test("reactions to the same event share one counter", () => {
  const reaction = (id: number, param1: number) => ({
    id,
    action: "skill_effect",
    param1,
    param2: EffectTriggerType.USE_SKILL,
    param3: 2,
    param4: 1,
  })
  const fight = fightWith(
    { skillEffect1: [] },
    {},
    { Buff: [reaction(11, 21), reaction(12, 22)], Skill: [{ id: 21 }, { id: 22 }] },
  )
  fight.give(fight.a, 11)
  fight.give(fight.a, 12)
  const used: number[] = []
  fight.a.skillctr.addSkill = id => {
    used.push(id)
    return undefined
  }
  for (let i = 0; i < 3; i++) fight.use(fight.a, 20).start()
  // Each use advances the counter twice, once per buff, and every second count sets off a
  // reaction. Buff 12 comes second, so skill 22 is used each time; with separate counters, both
  // skills would be used once, at the second use.
  expect(used).toEqual([22, 22, 22])
})

test("a use_skill_add buff raises a skill's damage bonus with each use, up to a limit", () => {
  const grow = {
    id: 11,
    action: "use_skill_add",
    group: BuffGroupType.USE_SKILL_ADD,
    param1: 300,
    param2: 1000,
    param5: [20],
  }
  const fight = fightWith({ skillEffect1: [] }, {}, { Buff: [grow] })
  fight.give(fight.a, 11)
  const use = fight.use(fight.a, 20)
  use.useSkill.damage = 500
  const bonuses = [1, 2, 3].map(() => {
    const again = fight.use(fight.a, 20)
    // The uses must share one skill object, since the bonus is stored in it: 500 grows to 800,
    // then 1100 is cut to 1000.
    again.init(fight.a, use.useSkill, true)
    again.start()
    return use.useSkill.damage
  })
  expect(bonuses).toEqual([800, 1000, 1000])
})

test("a skill use lasts until its last bullet has arrived", () => {
  const fight = new QuietFight(
    { Skill: [{ ...SKILL, bullet: 1 }], Skilleffcet: [EFFECT], Bullet: [{ id: 1 }], Buff: [hit] },
    [{}, { x: 400 }],
  )
  const use = fight.use(fight.a, 20)
  use.start()
  fight.a.skillctr.addRunner(use)
  const { list } = fight.a.skillctr
  while (fight.lost(fight.b) === 0) expect(list.length).toBe(1)
  // The use is still listed in the frame of the hit and leaves with the next update.
  expect(list.length).toBe(1)
  fight.run(1)
  expect(list.length).toBe(0)
})

test("missing table rows are reported with their ids", () => {
  const fight = fightWith({ skillEffect1: [99] }, { trapId: [98] }, { Skill: [{ id: 21, action: "nonsense" }] })
  expect(() => fight.use(fight.a, 20).start()).toThrow("技能：20 效果ID：99 没找到!")
  expect(() => fight.use(fight.a, 21).start()).toThrow("技能id:21 action标记不存在！")
  const use = fight.use(fight.a)
  use.start()
  expect(() => use.addTask(30, fight.b.position, use)).toThrow("技能：2 陷阱ID：98 没找到!!")
  expect(() => use.addBullet(fight.b, 97)).toThrow("弹道配置不存在！！97")
})

test("an interrupted boss skill charges again", () => {
  const fight = fightWith({ action: "boss_effect", initialPower: 100, maxPower: 100 }, {})
  const skill = fight.unitMgr.newSkill(20, 0)!
  // `toSkill` sets just the skill and the priority, so the target is added by hand.
  fight.a.wantSkill = Object.assign(TargetSkill.toSkill(skill), { target: fight.b })
  fight.run(2)
  expect(skill.state).toBe(SkillState.Releasing)
  fight.a.throwHit(50, 0.1, 0)
  // No frame runs in between, so the knock-up itself ends the release. The power drops to 0, not
  // to the initial 100.
  expect([skill.state, skill.currenPower]).toEqual([SkillState.Charging, 0])
})
