/*
 * Checks the buffs through whole small fights instead of calling their classes directly. Each test
 * describes config rows, gives the buffs to units of a `QuietFight`, advances it by frames and
 * compares hit points, attributes or states. The expected numbers build on units with 100 attack
 * and 1000 hit points unless a test sets others. Where chance matters, `fight.random.randomInt` is
 * replaced, so the order in which the code draws numbers is part of what is tested.
 */
import { expect, test } from "vitest"
import { AttribDefine } from "../../config/contract/attributes"
import { BuffGroupType, EffectTriggerType, HealthType, StateTrigerType, StateType } from "../enums"
import { SkillState } from "../skill/Skill"
import { QuietFight } from "../testing/QuietFight"

type Row = Readonly<Record<string, unknown>>

/** A fight in which buff 10 is the one under test. */
function withBuff(row: Row, units?: ConstructorParameters<typeof QuietFight>[1], ...others: Row[]): QuietFight {
  // The tested row may override nothing but its id by accident: `row` is spread after `id`, so an
  // `id` inside it would win.
  return new QuietFight({ Buff: [{ id: 10, ...row }, ...others] }, units)
}

/**
 * Kind 4 is attack minus defence, so a default unit deals 100 times the strength: strength 4 means
 * 400, strength 50 means 5000.
 */
const damage = { id: 11, type: 0, action: "skill_value", param2: 4 }
/**
 * Makes a triggered buff visible as attack: 110 after one, 120 after two.
 */
const raiseAttack = { id: 12, action: "attrib", param1: AttribDefine.att, param3: 10 }

// ---- damage and healing

test.each([
  ["a normal hit", { param2: 4 }, { att: 1100, def: 100 }, 2, 2000],
  ["a critical hit", { param2: 4 }, { att: 10000, skill_crit_rate: 10000, skill_crit_dam: 5000 }, 1, 12375],
  [
    "critical hits switched off",
    { param2: 4, param4: 1 },
    { att: 10000, skill_crit_rate: 10000, skill_crit_dam: 5000 },
    1,
    10000,
  ],
  ["a resisted hit", { param2: 4 }, { att: 1000, skill_resist: 2500, resist: 1000 }, 1, 675],
  ["a share of the remaining hit points", { param2: 3, param5: [1, 100] }, { att: 100 }, 0.1, 5000],
  ["the upper limit", { param2: 3, param5: [1, 10] }, { att: 100 }, 0.1, 1000],
  ["the lower limit", { param2: 3, param5: [1, 100] }, { att: 100 }, 0.0001, 100],
  ["none without limits", { param2: 3 }, { att: 100 }, 0.1, 0],
  ["an unknown kind", { param2: 9 }, { att: 100 }, 1, 1],
])(
  "skill damage: %s",
  (_, row, { att, def = 0, skill_resist = 0, resist = 0, ...crit }: Record<string, number>, strength, lost) => {
    // Attack and crit values go to the attacker, the defensive ones to the target. Rates are in
    // ten-thousandths: `skill_resist` 2500 and `resist` 1000 leave 1000 * 0.75 * 0.9 = 675. The
    // target's 50000 hit points outlast the largest hit and give the limit cases their base: a
    // tenth is 5000, which the limit of ten normal hits cuts to 1000, and a ten-thousandth is 5,
    // which is raised to 100.
    const fight = withBuff({ ...damage, id: 10, ...row }, [
      { att, ...crit },
      { hp: 50000, def, skill_resist, resist },
    ])
    fight.give(fight.b, 10, 0, strength)
    expect(fight.lost(fight.b)).toBe(lost)
  },
)

test("healing is a multiple of the caster's attack", () => {
  const fight = withBuff({ ...damage, id: 10, param1: 1, param2: 0, param3: AttribDefine.att }, [{ att: 200 }, {}])
  // Leaves room for the heal, as 300 + 300 stays below the maximum.
  fight.b.data.currenHp = 300
  fight.give(fight.b, 10, 0, 1.5)
  // 200 * 1.5 = 300, and a gain counts as a negative loss.
  expect(fight.lost(fight.b)).toBe(-300)
})

test("bleed damages a unit that is immune to damage", () => {
  const fight = withBuff({ type: 0, action: "bleed" }, undefined, damage, { id: 13, action: "not_get_damage" })
  // The immunity must be in place before either damage buff. The ordinary hit shows that it works,
  // and only then does the bleed have something to get past.
  fight.give(fight.b, 13)
  fight.give(fight.b, 11)
  expect(fight.lost(fight.b)).toBe(0)
  fight.give(fight.b, 10)
  expect(fight.lost(fight.b)).toBe(100)
})

test.each([
  [200, true],
  [201, false],
])("direct_kill with a threshold of 20 % at %i of 1000 hit points kills: %s", (hp, dies) => {
  // 2000 ten-thousandths of 1000 hit points are 200, and a unit with exactly that many dies.
  const fight = withBuff({ type: 0, action: "direct_kill", param2: 2000 })
  fight.b.data.currenHp = hp
  fight.give(fight.b, 10)
  fight.run(1)
  expect(fight.b.isDead).toBe(dies)
})

test("dotdamage never deals its last part", () => {
  const fight = withBuff({ action: "dotdamage", param1: 1 })
  fight.give(fight.b, 10, 3, 900)
  // Each call of `lost` advances the fight by a frame and returns the loss in it, so the list
  // holds the numbers of the frames with damage.
  const hits = Array.from({ length: 100 }, (_, i) => (fight.lost(fight.b) > 0 ? i + 1 : 0)).filter(Boolean)
  // The 900 is split into three parts of 300, due once per second. Two arrive, and 1000 - 600
  // leaves 400.
  expect(hits).toEqual([32, 63])
  expect(fight.b.data.currenHp).toBe(400)
})

test("delaydamage spreads a hit over time", () => {
  // The delayed damage is paid out by this second buff, at an interval of half a second.
  const later = { id: 13, action: "dotdamage", param1: 0.5 }
  const delay = { action: "delaydamage", group: BuffGroupType.DELAY_DEMAGE, param1: 13, param2: 2 }
  const fight = withBuff(delay, undefined, later, damage)
  fight.give(fight.b, 10)
  fight.give(fight.b, 11, 0, 4)
  expect(fight.lost(fight.b)).toBe(0)
  // The hit of 400 becomes four parts of 100 over two seconds. Since the last part is never dealt,
  // 300 arrive.
  expect(fight.lost(fight.b, 60)).toBe(300)
})

test("sharedamage deals the full damage to each enemy in range", () => {
  const share = { action: "sharedamage", group: BuffGroupType.SHARE_DAMAGE, param5: [3, 200] }
  const fight = withBuff(share, [{}, {}, {}, {}, {}], damage)
  fight.give(fight.a, 10)
  // Only C is hit directly. B and D lose the same 100, not a share of it, and E shows that the
  // number of victims is limited.
  fight.give(fight.unit("C"), 11)
  fight.run(1)
  expect(["B", "C", "D", "E"].map(name => fight.unit(name).data.currenHp)).toEqual([900, 900, 900, 1000])
})

// ---- protection

test("shields absorb damage one after another, and break_shield removes the rest", () => {
  const shield = { action: "shield", group: BuffGroupType.SHIELD, param3: AttribDefine.hp }
  const fight = withBuff(shield, undefined, damage, { id: 13, type: 0, action: "break_shield" })
  fight.give(fight.b, 10, -1, 0.3)
  fight.give(fight.b, 10, -1, 0.3)
  // Each shield holds 0.3 * 1000 = 300. The hit of 400 empties the first and takes 100 from the
  // second, which leaves 200.
  fight.give(fight.b, 11, 0, 4)
  expect(fight.lost(fight.b)).toBe(0)
  expect(fight.b.data.shieldHp).toBe(200)
  fight.give(fight.b, 13)
  fight.run(1)
  expect(fight.b.data.shieldHp).toBe(0)
})

test.each([
  [5, 500],
  [15, 1200],
  [40, 2000],
])("with a block buff a hit of %i00 deals %i damage", (strength, through) => {
  // Each step pairs a threshold with a reduction. The hit of 500 is below both and passes whole,
  // 1500 loses 20 % and becomes 1200, and 4000 loses 50 % and becomes 2000.
  const steps = [
    [1000, 2000],
    [3000, 5000],
  ]
  const block = { action: "block", group: BuffGroupType.BLOCK, param5: steps }
  const fight = withBuff(block, [{}, { hp: 10000 }], damage)
  fight.give(fight.b, 10)
  fight.give(fight.b, 11, 0, strength)
  expect(fight.lost(fight.b)).toBe(through)
})

test("immune_death keeps a unit at 1 hit point for its time, heals it, and then lets it die", () => {
  const immune = { action: "immune_death", group: BuffGroupType.IMMUNE_DEATH, param1: 2000, param2: 1000, param3: 1 }
  const fight = withBuff({ ...immune, param4: 1 }, undefined, damage)
  fight.give(fight.b, 10)
  for (let i = 0; i < 2; i++) {
    // Deals 5000, far more than the unit has. The second round proves that the protection isn't
    // used up by one deadly hit.
    fight.give(fight.b, 11, 0, 50)
    fight.run(1)
    expect(fight.b.data.currenHp).toBe(1)
  }
  // A little over the one second of `param3`. The heal of 20 % then adds 200 to the remaining hit
  // point.
  fight.run(31)
  expect(fight.b.data.currenHp).toBe(201)
  fight.give(fight.b, 11, 0, 50)
  fight.run(1)
  expect(fight.b.isDead).toBe(true)
})

test("two immune_death buffs start with the same hit, and the longer one protects to its end", () => {
  const immune = { action: "immune_death", group: BuffGroupType.IMMUNE_DEATH, param2: 1000, param4: 1 }
  // The protections last two seconds and one second.
  const fight = withBuff({ ...immune, param3: 2 }, undefined, damage, { ...immune, id: 13, param3: 1 })
  fight.give(fight.b, 10)
  fight.give(fight.b, 13)
  const lives = [1, 2, 3].map(() => {
    fight.give(fight.b, 11, 0, 50)
    // Slightly more than a second passes between hits, so the third comes after two seconds. If
    // the buffs ran one after the other, their three seconds would still cover it and the last
    // value would be true.
    fight.run(33)
    return !fight.b.isDead
  })
  expect(lives).toEqual([true, true, false])
})

// ---- attributes

test("attrib_continue raises an attribute in steps, keeps it, and reverts it at the end", () => {
  const row = { action: "attrib_continue", param1: AttribDefine.att, param3: 100, param4: 1, param5: [3] }
  const fight = withBuff(row)
  // The first raise, to 200, happens here and so is missing from the recorded steps.
  fight.give(fight.b, 10, 4)
  const attack = () => fight.b.data.getAttrib(AttribDefine.att)
  const steps: number[][] = []
  for (let i = 0; i < 130; i++) {
    const before = attack()
    fight.run(1)
    if (attack() !== before) steps.push([i + 1, attack()])
  }
  // Raises follow about every 31 frames until the limit of three is reached at 400. That value
  // holds until the four seconds are over, when all 300 are taken back at once.
  expect(steps).toEqual([
    [32, 300],
    [63, 400],
    [123, 100],
  ])
})

test("attrib_condition follows the lost hit points up to a limit", () => {
  const row = { action: "attrib_condition", group: BuffGroupType.ATTRIB_CONDITION, param1: AttribDefine.att }
  const fight = withBuff({ ...row, param3: 2, param4: 0.5, param5: [0.25] }, undefined, damage)
  fight.give(fight.b, 10)
  const attacks = [900, 400].map(hp => {
    fight.b.data.currenHp = hp
    // This real hit follows the assigned hit points and lowers them by 1 more, to 899 and 399,
    // which doesn't change the rounded results.
    fight.b.hit(fight.a, 1, HealthType.Hurt)
    fight.run(1)
    return fight.b.data.getAttrib(AttribDefine.att)
  })
  // About 10 % lost times 0.5 adds 5 %. About 60 % lost would add 30 %, but `param5` stops it at
  // 25 %.
  expect(attacks).toEqual([105, 125])
})

test("attrib_convert adds a share of one attribute to another", () => {
  const row = { action: "attrib_convert", param2: AttribDefine.double_hit, param3: AttribDefine.crit_rate }
  const fight = withBuff(row, [{}, { double_hit: 3000, crit_rate: 1000 }])
  fight.give(fight.b, 10, -1, 0.5)
  // 0.1 of its own plus half of the 0.3 `double_hit`.
  expect(fight.b.data.getAttrib(AttribDefine.crit_rate)).toBe(0.25)
})

// ---- skills

/** B has three skills: the first is ready, the others are charging. */
function withSkills(row: Row): QuietFight {
  // Without recovery no skill charges by itself, so a change of state comes from the buff under
  // test.
  const skill = { maxPower: 100, powerRecovery: 0 }
  const Skill = [
    { id: 21, ...skill, initialPower: 100 },
    { id: 22, ...skill },
    { id: 23, ...skill },
  ]
  const Skill_level = Skill.map(({ id }) => ({ id, level: 1 }))
  return new QuietFight({ Buff: [{ id: 10, ...row }], Skill, Skill_level }, [{}, { skills: [21, 22, 23] }])
}

test("pause_cd pauses charging skills and draws a random number for each skill it checks", () => {
  const fight = withSkills({ action: "pause_cd", param1: 1 })
  let draws = 0
  // Returns 0 and then 1 while counting the calls.
  fight.random.randomInt = () => draws++
  fight.give(fight.b, 10, 0.1)
  const states = () => fight.b.data.skillList!.map(skill => skill.state)
  // The ready skill costs no draw. Both charging ones do, although only one gets paused; leaving
  // out the second draw would shift the random numbers of everything after it.
  expect(draws).toBe(2)
  expect(states()).toEqual([SkillState.Ready, SkillState.Paused, SkillState.Charging])
  fight.run(5)
  expect(states()[1]).toBe(SkillState.Charging)
})

test("reset_cd makes skills ready, and skills in use when the use ends", () => {
  const fight = withSkills({ type: 0, action: "reset_cd", param1: 5 })
  const skills = fight.b.data.skillList!
  // Fixed picks for three skills. `param1` asks for five, more than the unit has, so all of them
  // are covered.
  const picks = [1, 2, 2]
  fight.random.randomInt = () => picks.shift()!
  // Stands for a skill in mid-use, whose state the buff must not overwrite.
  skills[1]!.state = SkillState.Releasing
  fight.give(fight.b, 10)
  // The skill in use keeps its state and only gets the `resetCd` mark, while the charging one
  // becomes ready at once.
  expect(skills.map(skill => [skill.state, skill.resetCd])).toEqual([
    [SkillState.Ready, false],
    [SkillState.Releasing, true],
    [SkillState.Ready, false],
  ])
})

test("a reaction stays until the last buff that added it has ended", () => {
  const reaction = { action: "skill_effect", param1: 30, param2: EffectTriggerType.HIT }
  const fight = withBuff(reaction)
  const [first, second] = [fight.give(fight.b, 10), fight.give(fight.b, 10)]
  const entries = fight.b.skillctr.skillEffects
  first!.stop()
  fight.run(1)
  // Both buffs share a single entry, and `num` counts how many still need it. Removing the entry
  // with the first buff would break the second.
  expect(entries).toMatchObject([{ id: 30, num: 1 }])
  second!.stop()
  fight.run(1)
  expect(entries).toEqual([])
})

test.each([
  ["ends with a normal hit", [0, 0, 0, 0, 9999], 3],
  ["has a limit", [], 101],
])("a chain of critical skill hits and reactions %s", (_, draws, hits) => {
  const reaction = { id: 10, action: "skill_effect", param1: 30, param2: EffectTriggerType.SKILL_CRIT }
  // Closes the loop: a critical hit sets off this effect, which gives buff 11, which hits again.
  const effect = { id: 30, buffGroup: [[1, 11, 0, 0]], buffRate: [[1, 1]] }
  const fight = new QuietFight({ Buff: [reaction, damage], Skilleffcet: [effect] }, [{ skill_crit_rate: 5000 }, {}])
  const use = fight.use(fight.a)
  use.start()
  use.addBuff(fight.a, 10, -1)
  // Each hit draws once for the crit, and each reaction once for its rate. With the listed draws
  // two hits are critical and react, and 9999 makes the third a normal one. When the list is
  // empty, 0 keeps every draw successful.
  fight.random.randomInt = () => draws.shift() ?? 0
  const amounts: number[] = []
  // Records hits without taking hit points, so the target can't die however long the chain gets.
  fight.b.hit = (_attacker, amount) => amounts.push(amount)
  use.addBuff(fight.b, 11, 0, 1)
  expect(amounts.length).toBe(hits)
})

test("call_unit copies attributes, moves both units by the random offset, and ends after its time", () => {
  const scales = [
    [AttribDefine.att, 0.5, 1],
    [AttribDefine.hp, 0.5, 0],
  ]
  const fight = withBuff({ type: 0, action: "call_unit", param1: 6, param5: scales }, [{ att: 300, hp: 2000 }, {}])
  fight.random.randomInt = () => 20
  fight.give(fight.a, 10, 1, 2)
  const summoned = fight.unitMgr.entityList.find(unit => unit.parent === fight.a)!
  // Only the attack row is multiplied by the strength: 300 * 0.5 * 2 = 300, but 2000 * 0.5 = 1000.
  expect([summoned.data.getAttrib(AttribDefine.att), summoned.data.currenHp]).toEqual([300, 1000])
  // The caster is moved as well as the summoned unit.
  expect([summoned.position.y, fight.a.position.y]).toEqual([20, 20])
  fight.run(32)
  expect(summoned.isDead).toBe(true)
})

// ---- triggers

const attackOf = (fight: QuietFight, name = "B") => fight.unit(name).data.getAttrib(AttribDefine.att)

test("state_triger gives its buffs on every third miss, regardless of hits in between", () => {
  const row = { action: "state_triger", group: BuffGroupType.STATE_TRIGER, param1: StateTrigerType.Miss, param2: 3 }
  // Buff 12 is listed twice, so each trigger adds 20 attack.
  const fight = withBuff({ ...row, param3: -1, param5: [12, 12] }, undefined, raiseAttack)
  fight.give(fight.b, 10)
  const use = fight.use(fight.a)
  const attacks = [1, 2, 3, 4, 5, 6].map(() => {
    use.healthTarget(fight.b, 0, HealthType.Miss)
    use.healthTarget(fight.b, 1, HealthType.Hurt)
    return attackOf(fight)
  })
  // Hits don't count: the steps come with the third and sixth miss. Counting them would trigger in
  // the second round already.
  expect(attacks).toEqual([100, 100, 120, 120, 120, 140])
})

test("addbuff_trigger gives its buffs the time of the watched buff", () => {
  const row = { action: "addbuff_trigger", group: BuffGroupType.AddBuffTrigger, param1: 13, param2: 2, param5: [12] }
  const fight = withBuff(row, undefined, raiseAttack, { id: 13, action: "bound" })
  fight.give(fight.a, 10)
  fight.give(fight.b, 13, 5)
  expect(fight.b.buffCtr.getBuff(12)).toBeUndefined()
  // The second watched buff completes the count, and its time of 7 is passed on, not the 5 of the
  // first.
  fight.give(fight.b, 13, 7)
  expect(fight.b.buffCtr.getBuff(12)?.currenTime).toBe(7)
})

test("a buff that triggers itself without end is reported with its id", () => {
  // Buff 10 both watches and gives itself, so `giveBuffs` nests until its depth limit throws.
  const fight = withBuff({ action: "addbuff_trigger", group: BuffGroupType.AddBuffTrigger, param1: 10, param5: [10] })
  expect(() => fight.give(fight.a, 10)).toThrow("Buff 10 gives")
})

test("buffs from addbuff_to_target end together with it", () => {
  // `param3` limits the targets to two, which is why D keeps its 100 attack.
  const row = { action: "addbuff_to_target", param1: 4, param2: 12, param3: 2 }
  const fight = withBuff(row, [{}, {}, {}, {}], raiseAttack)
  fight.give(fight.a, 10, 1)
  const attacks = () => ["B", "C", "D"].map(name => attackOf(fight, name))
  expect(attacks()).toEqual([110, 110, 100])
  fight.run(34)
  expect(attacks()).toEqual([100, 100, 100])
})

test("hpchange_trigger gives its buff below a threshold, and again after its cooldown", () => {
  const row = { action: "hpchange_trigger", group: BuffGroupType.HP_CHANGE_TRIGER, param1: 1, param2: 5000, param3: 12 }
  const fight = withBuff({ ...row, param4: 100, param5: [1] }, undefined, raiseAttack)
  fight.give(fight.b, 10)
  const attackAfterHit = (amount: number) => {
    fight.b.hit(fight.a, amount, HealthType.Hurt)
    fight.run(1)
    return attackOf(fight)
  }
  // Exactly 500 of 1000 hit points isn't below the threshold yet. The next hit triggers, and the
  // third falls into the cooldown.
  expect([500, 1, 1].map(attackAfterHit)).toEqual([100, 110, 110])
  // Together with the frames already run, this outlasts the cooldown of one second.
  fight.run(31)
  expect(attackAfterHit(1)).toBe(120)
})

test("total_damage_trigger gives its buffs once", () => {
  const row = { action: "total_damage_trigger", group: BuffGroupType.TOTAL_DAMAGE_TRIGGER, param1: 1, param2: 3000 }
  const fight = withBuff({ ...row, param3: 1, param4: -1, param5: [12] }, undefined, raiseAttack)
  fight.give(fight.b, 10)
  // The threshold is 30 % of 1000 hit points. A total of 299 misses it, 300 meets it, and doubling
  // that to 600 has no further effect. The attacker A is checked because `param3` is 1.
  const attacks = [299, 1, 300].map(amount => {
    fight.b.hit(fight.a, amount, HealthType.Hurt)
    fight.run(1)
    return attackOf(fight, "A")
  })
  expect(attacks).toEqual([100, 110, 110])
})

// ---- control

test("a unit stays stunned until its last stun has ended", () => {
  const fight = withBuff({ action: "dizz" })
  fight.give(fight.b, 10, 0.2)
  fight.give(fight.b, 10, 0.3)
  // The frames add up to 1, 9 and 13. At 9 the stun of 0.2 seconds is over and the longer one
  // still holds, so ending one must not free the unit.
  const states = [1, 8, 4].map(frames => {
    fight.run(frames)
    return fight.b.statectr.currentStateType
  })
  expect(states).toEqual([StateType.Dizz, StateType.Dizz, StateType.Idle])
})

test("a knock-up with time 0 doesn't move the unit", () => {
  const fight = withBuff({ type: 0, action: "throw_hit", param1: 100, param2: 50 })
  fight.give(fight.b, 10, 0)
  fight.run(5)
  // This is where B starts, so neither height nor distance had an effect.
  expect([fight.b.position.x, fight.b.position.y]).toEqual([50, 0])
})
