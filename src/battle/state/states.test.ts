/*
 * Checks which state changes the controller allows, and follows knock-ups and stuns over a number
 * of frames. The tests start from two units 9000 apart with a detection range of 1, so unit A
 * stays in Idle until a test acts on it.
 */
import { expect, it } from "vitest"
import { StateType, UnityType } from "../enums"
import { plainRows } from "../testing/plainRows"
import { TestFight } from "../testing/TestFight"
import type { Unit } from "../unit/Unit"

const { Born, Idle, Move, Skill, Hit, Over, Dizz, Dead, HitThrow, HitBack } = StateType

function standing(): { fight: TestFight; unit: Unit } {
  const far = { row: UnityType.Player, detection_range: 1 }
  const fight = new TestFight(
    [
      { ...far, name: "A", team: 0, x: 0 },
      { ...far, name: "B", team: 1, x: 9000 },
    ],
    plainRows,
  )
  fight.run(1)
  return { fight, unit: fight.unit("A") }
}

// HitBack and the state itself are tried too, but are in none of the lists.
it.each([
  [Idle, false, [Born, Move, Skill, Hit, Over, Dizz, Dead, HitThrow]],
  [Idle, true, [Born, Move, Skill, Hit, Over, Dizz, Dead, HitThrow]],
  [Skill, true, [Born, Over, Dizz, Dead, HitThrow]],
  [Dizz, true, [Born, Over, Dead, HitThrow]],
  [HitThrow, true, [Born, Over, Dead]],
  [Over, true, []],
  [Dead, true, []],
])("state %i, locked: %s, can change to %j", (state, locked, others) => {
  const { unit } = standing()
  const { statectr } = unit
  statectr.currentState = statectr.getState(state)
  statectr.lockCurrenState = locked
  statectr.needChangeState = state !== Dead
  const all = [Born, Idle, Move, Skill, Hit, Over, Dizz, Dead, HitBack, HitThrow]
  expect(all.filter(type => statectr.checkStateType(type))).toEqual(others)
})

it("a knock-up lifts the unit and moves it by the distance", () => {
  const { fight, unit } = standing()
  expect(unit.throwHit(100, 1, 50)).toBe(true)
  expect(unit.throwHit(100, 1, 50)).toBe(false)
  const heights: number[] = []
  for (let i = 0; i < 33; i++) {
    fight.run(1)
    heights.push(Math.round(100 * unit.position.y) / 100)
  }
  // A position shows one frame after its update. With frames of 0.033 s, index 2 has p = 0.033 and
  // 100 × 0.033 × 1.967 ≈ 6.49. Index 16 has p = 0.495, still on the rising curve; index 17 has p
  // = 0.528 on the falling one, 100 × (1 − 0.2788) ≈ 72.12.
  expect(heights.slice(0, 4)).toEqual([0, 0, 6.49, 12.76])
  expect(heights.slice(16, 18)).toEqual([74.5, 72.12])
  expect(heights.slice(31)).toEqual([1.99, 0])
  expect(unit.position.x).toBeCloseTo(49.975)
  fight.run(1)
  expect([unit.statectr.currentStateType, unit.nextPoint]).toEqual([Idle, undefined])
})

it("a knock-up without a duration, or in a duel, doesn't move the unit", () => {
  // Without a duration p stays 0, so the only point is the start. In a duel the distance is set to
  // 0, and the unit has come down again within the ten frames.
  for (const [duration, inDuel] of [
    [0, false],
    [0.1, true],
  ] as const) {
    const { fight, unit } = standing()
    fight.hitThrowDis = !inDuel
    unit.throwHit(100, duration, 50)
    fight.run(10)
    expect({ ...unit.position }).toEqual({ x: 0, y: 0 })
  }
})

it("a stun during a knock-up starts when the unit has landed", () => {
  const { fight, unit } = standing()
  unit.throwHit(50, 0.2, 0)
  unit.statectr.dizz++
  fight.run(3)
  expect(unit.statectr.currentStateType).toBe(HitThrow)
  // Steps of 0.033 s pass 0.2 s at 0.231, in the eighth update, and the ninth leaves the knock-up.
  // The 3 + 8 frames cover that.
  fight.run(8)
  expect([unit.statectr.currentStateType, unit.canThink()]).toEqual([Dizz, false])
  unit.statectr.dizz--
  fight.run(1)
  expect([unit.statectr.currentStateType, unit.canThink()]).toEqual([Idle, true])
})

it("a unit that is immune to control can't be knocked up", () => {
  const { unit } = standing()
  unit.statectr.notControlled++
  expect(unit.throwHit(100, 1, 50)).toBe(false)
  expect(unit.statectr.currentStateType).toBe(Idle)
})
