/*
 * Plays short fights on plain table rows and checks what becomes of a unit's queued hp changes,
 * its regeneration, hit animation, death and target requests. Most tests begin with `undisturbed`,
 * queue something on unit A, run a number of frames and then read the result. Running at least one
 * frame after `hit` is essential, since `hit` alone changes no hp.
 */
import { describe, expect, it } from "vitest"
import { V2 } from "../../base/V2"
import { EventDefine, HealthType, RunState, StateType } from "../enums"
import { TargetUnit } from "../skill/TargetUnit"
import { plainRows } from "../testing/plainRows"
import { TestFight, type TestUnit } from "../testing/TestFight"
import type { Unit } from "./Unit"

const { Hurt, Hurt_Bleed, Treat, Treat_Crit, Miss } = HealthType

/** A fight in which unit A is left alone: its enemy is out of range. */
function undisturbed(unit: Partial<TestUnit> = {}): TestFight {
  // With 9000 between the units and a detection range of 1, neither disturbs the other, so that hp
  // changes come from the test alone.
  const far = { row: 1, x: 9000, detection_range: 1 }
  const fight = new TestFight(
    [
      { ...far, name: "A", team: 0, ...unit, x: 0 },
      { ...far, name: "B", team: 1 },
    ],
    plainRows,
  )
  // Uses up frame 1, in which the queue of hp changes isn't worked off. Without it, a test's first
  // `run(1)` would leave the hp as it was.
  fight.run(1)
  return fight
}

describe("hp changes", () => {
  // Name, hp before, queued changes in order, hp after, and whether the unit has died. The order
  // matters: 100 + 50 - 120 leaves 30, but with the damage first the unit would be dead before the
  // healing.
  const cases: [string, number, [number, HealthType][], number, boolean][] = [
    [
      "dead units aren't healed",
      80,
      [
        [100, Hurt],
        [50, Treat],
      ],
      0,
      true,
    ],
    ["healing stops at the maximum", 900, [[500, Treat]], 1000, false],
    [
      "healing applies before later damage",
      100,
      [
        [50, Treat_Crit],
        [120, Hurt],
      ],
      30,
      false,
    ],
    ["damage is at least 1", 100, [[0.2, Hurt]], 99, false],
    ["a miss does no damage", 100, [[0, Miss]], 100, false],
    ["bleeding does damage", 100, [[40, Hurt_Bleed]], 60, false],
  ]
  it.each(cases)("%s", (_, before, actions, after, dies) => {
    const fight = undisturbed()
    const unit = fight.unit("A")
    // Set directly, past the queue, so each case starts from an exact value.
    unit.data.currenHp = before
    for (const [amount, kind] of actions) unit.hit(undefined, amount, kind)
    fight.run(1)
    expect([unit.data.currenHp, unit.isDead]).toEqual([after, dies])
  })

  it("the fight's factors scale damage and normal healing", () => {
    const fight = undisturbed()
    const { data } = fight.unit("A")
    fight.injuryReduce = 2
    fight.treatDecay = 0.3
    data.currenHp = 500
    fight.unit("A").hit(undefined, 101, Hurt)
    fight.unit("A").hit(undefined, 100, Treat)
    fight.unit("A").hit(undefined, 100, Treat_Crit)
    fight.run(1)
    // Damage is 101 / 2, which counts as 50. The normal healing is 100 * 0.3 = 30, and the
    // critical one isn't scaled.
    expect(data.currenHp).toBe(500 - 50 + 30 + 100)
    expect(data.totalDamage).toBe(50)
  })

  it("damage is applied from the second frame on, and ignored while the sides walk to the next part", () => {
    const fight = new TestFight(
      [
        { name: "A", team: 0, row: 1, x: 0 },
        { name: "B", team: 1, row: 1, x: 9000 },
      ],
      plainRows,
    )
    const unit = fight.unit("A")
    unit.hit(undefined, 100, Hurt)
    // The hit stays queued in frame 1 and takes effect in the next one.
    fight.run(1)
    expect(unit.data.currenHp).toBe(1000)
    fight.run(1)
    expect(unit.data.currenHp).toBe(900)
    fight.runningToPart = true
    unit.hit(undefined, 100, Hurt)
    fight.run(1)
    fight.runningToPart = false
    // A second frame without the flag shows that the damage was dropped, not postponed.
    fight.run(1)
    expect(unit.data.currenHp).toBe(900)
  })

  it("the winner of a stored fight keeps 1 hp in its replay", () => {
    const fight = undisturbed({ roleId: 2 })
    // The stored winner equals the `roleId` of unit A, which is what spares it.
    Object.assign(fight.data, { recordType: 1, recordWin: 2 })
    fight.unit("A").hit(undefined, 5000, Hurt)
    fight.run(1)
    expect(fight.unit("A").data.currenHp).toBe(1)
  })

  it("several changes in a frame send one event", () => {
    const fight = undisturbed()
    const received: [Unit, number][] = []
    fight.on(EventDefine.UnitHpChange, (unit: Unit, change: number) => received.push([unit, change]))
    fight.unit("A").hit(undefined, 30, Hurt)
    fight.unit("A").hit(undefined, 50, Hurt)
    fight.run(1)
    expect(received).toEqual([[fight.unit("A"), -80]])
  })
})

it("a unit regenerates a share of its hp every second", () => {
  // The recovery is stored in ten-thousandths, so 100 means 1 % of 5000 hp, or 50 per
  // regeneration.
  const fight = undisturbed({ hp: 5000, hp_recovery: 100 })
  const { data } = fight.unit("A")
  data.currenHp = 4000
  fight.run(29)
  expect(data.currenHp).toBe(4000)
  fight.run(1)
  expect(data.currenHp).toBe(4050)
  fight.run(31)
  expect(data.currenHp).toBe(4100)
})

it("a normal attack triggers the hit animation of a unit that has been idle for a while", () => {
  // Frames to wait, skill of the hit, expected state. Skill 2 never asks for the hit animation,
  // and with 0 frames the unit hasn't been idle long enough.
  for (const [frames, skillId, state] of [
    [3, 1, StateType.Hit],
    [3, 2, StateType.Idle],
    [0, 1, StateType.Idle],
  ] as const) {
    const fight = undisturbed()
    const unit = fight.unit("A")
    unit.statectr.changeStateType(StateType.Move)
    fight.run(frames)
    unit.hit(undefined, 10, Hurt, skillId)
    fight.run(1)
    expect(unit.statectr.currentStateType, `${frames} ${skillId}`).toBe(state)
  }
})

it("a unit dies once, is hidden after a while and then removed", () => {
  const fight = undisturbed()
  const unit = fight.unit("A")
  unit.visible = true
  unit.position = new V2(7, 8)
  unit.dead()
  unit.dead()
  expect(fight.events.filter(line => line.includes("A dies"))).toHaveLength(1)
  fight.runState = RunState.Running
  fight.chapter = undefined
  fight.run(16)
  expect(unit.visible).toBe(true)
  fight.run(1)
  expect([unit.visible, unit.isDestroy]).toEqual([false, false])
  fight.run(2)
  expect([unit.isDestroy, fight.unitMgr.getUnit(unit.unitId)]).toEqual([true, undefined])
  // The position was cloned before the model was freed, so the place of death can still be read.
  expect({ ...unit.position }).toEqual({ x: 7, y: 8 })
})

it("a target request of higher priority stays", () => {
  const unit = undisturbed().unit("A")
  // The second request beats the first with 1 against 0, and the third loses to it.
  const [first, urgent, last] = [0, 1, 0].map(priority => TargetUnit.toPos(unit.position, priority))
  unit.wantTarget = first
  unit.wantTarget = urgent
  unit.wantTarget = last
  expect(unit.wantTarget).toBe(urgent)
})
