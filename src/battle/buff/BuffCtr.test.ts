/*
 * Checks through small fights how buffs stack, replace each other, expire and are refused. Most
 * tests give buffs to one unit and read its attack, which is 100 without buffs, so each running
 * `raise` buff shows up as 10 more.
 */
import { expect, test } from "vitest"
import { AttribDefine } from "../../config/contract/attributes"
import { QuietFight } from "../testing/QuietFight"

/** A buff that raises the attack by 10. */
const raise = (id: number, row: object) => ({ id, action: "attrib", param1: AttribDefine.att, param3: 10, ...row })

/**
 * Rows 10 to 14 differ only in `mutex` and `add_max`, so these alone explain the different sums.
 * Row 14 shows that `mutex` 3 without `add_max` sets no limit that six buffs would reach.
 */
const Buff = [
  raise(10, { mutex: 0 }),
  raise(11, { mutex: 1 }),
  raise(12, { mutex: 2 }),
  raise(13, { mutex: 3, add_max: 3 }),
  raise(14, { mutex: 3 }),
  { id: 20, action: "dizz" },
  { id: 21, action: "ban_skill" },
  { id: 22, action: "invincible" },
  { id: 23, action: "ignore_buff", group: 330, param5: [10] },
  { id: 24, action: "nonsense" },
]

const attack = (fight: QuietFight) => fight.b.data.getAttrib(AttribDefine.att)

test.each([
  [10, "all", 160],
  [11, "the last one", 110],
  [12, "the first one", 110],
  [13, "the last three", 130],
  [14, "all", 160],
])("after adding buff %i six times the unit keeps %s", (id, _, expected) => {
  const fight = new QuietFight({ Buff })
  for (let i = 0; i < 6; i++) fight.give(fight.b, id, 1)
  // Replaced buffs still count until an update removes them, so the sum is read after one. The
  // longer run below outlasts the buffs' time of 1 and shows that each takes back its 10.
  fight.run(1)
  expect(attack(fight)).toBe(expected)
  fight.run(31)
  expect(attack(fight)).toBe(100)
})

test("adding a buff with mutex 3 again resets the time of the first", () => {
  const fight = new QuietFight({ Buff })
  fight.give(fight.b, 14, 0.1)
  fight.give(fight.b, 14, 1)
  fight.run(10)
  // Had the first buff kept its own time of 0.1, only the second would be left and the attack
  // would be 110.
  expect(attack(fight)).toBe(120)
})

test("a replaced buff ends after the new one has started", () => {
  const fight = new QuietFight({ Buff })
  fight.give(fight.b, 11)
  fight.give(fight.b, 11)
  // No update has run yet, so both buffs count: 100 + 10 + 10.
  expect(attack(fight)).toBe(120)
})

test("a buff with time 0 lasts until the next update", () => {
  const fight = new QuietFight({ Buff })
  fight.give(fight.b, 10, 0)
  expect(attack(fight)).toBe(110)
  fight.run(1)
  expect(attack(fight)).toBe(100)
})

test("control resistance shortens a stun", () => {
  const fight = new QuietFight({ Buff }, [{}, { CONTROL_RES: 2500 }])
  // A resistance of 2500 ten-thousandths takes a quarter off the time: 2 * 0.75 = 1.5.
  expect(fight.give(fight.b, 20, 2)?.currenTime).toBe(1.5)
})

test("an invincible unit refuses a stun but accepts ban_skill", () => {
  const fight = new QuietFight({ Buff })
  fight.give(fight.b, 22)
  expect(fight.give(fight.b, 20, 2)).toBeUndefined()
  expect(fight.give(fight.b, 21, 2)).toBeDefined()
})

test("an ignore_buff buff refuses the listed buffs", () => {
  const fight = new QuietFight({ Buff })
  fight.give(fight.b, 23)
  expect(fight.give(fight.b, 10)).toBeUndefined()
  expect(fight.give(fight.b, 11)).toBeDefined()
})

test("death ends all buffs, and dead units accept none", () => {
  const fight = new QuietFight({ Buff })
  fight.give(fight.b, 10)
  fight.b.dead()
  // Read without an update in between: death must take the bonus back at once.
  expect(attack(fight)).toBe(100)
  expect(fight.give(fight.b, 10)).toBeUndefined()
})

test("errors in the tables are reported with their ids", () => {
  const fight = new QuietFight({ Buff })
  expect(() => fight.give(fight.b, 99)).toThrow("技能：2 BuffID：99 没找到!!")
  // The unknown action is reported only when the buff is given, which is why the other tests can
  // share this table.
  expect(() => fight.give(fight.b, 24)).toThrow("Buff 24 has an unknown action: nonsense")
  expect(() => fight.use(fight.a).addBuffByPos(fight.b.position, 10, 1)).toThrow(
    "技能：2 BuffID：10 必须为立即生效删除类型!!",
  )
})
