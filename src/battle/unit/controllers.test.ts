/*
 * Tests the parts that drive a unit: its animation clock, movement, hatred list and placement in a
 * group. Most tests start from `pair`, with A at 0 and B at 300. Their detection range of 1 is far
 * below that distance, so a test sets the target or the hatred itself and then runs a number of
 * frames.
 */
import { describe, expect, it } from "vitest"
import { V2 } from "../../base/V2"
import { AttribDefine } from "../../config/contract/attributes"
import { PathState, StateType, UnityType } from "../enums"
import { TargetUnit } from "../skill/TargetUnit"
import { plainRows } from "../testing/plainRows"
import { type TestAttribs, TestFight } from "../testing/TestFight"
import type { TestRows } from "../testing/testTables"
import { UnitGroupCtr } from "./UnitGroupCtr"

const { Player, Monster } = UnityType

function pair(a: TestAttribs = {}, b: TestAttribs = {}, rows: TestRows = plainRows): TestFight {
  return new TestFight(
    [
      { name: "A", team: 0, row: Player, x: 0, detection_range: 1, ...a },
      { name: "B", team: 1, row: Monster, x: 300, detection_range: 1, ...b },
    ],
    rows,
  )
}

describe("the animation clock", () => {
  // The clip ends at 30 and has marks at 10 and 20. The 5 of the second row reaches the listeners
  // as `payload[0]` with both marks.
  const table = [
    [30, 10, 20],
    [5, 6],
  ]
  const rows = { ...plainRows, UnitModel: [{ id: 1, skill2: table }] }

  // The frames fit a position of (n - 1) * speed at update n. At speed 15 the second update is at
  // 15 and fires the mark at 10. The third is at 30 and fires the mark at 20 and the end. At speed
  // 40 the second update is already past the end, so the second mark is dropped.
  it.each<[number, string[]]>([
    [1, ["11 action 5", "21 action 5", "31 end"]],
    [15, ["2 action 5", "3 action 5", "3 end"]],
    [40, ["2 action 5", "2 end"]],
  ])("at speed %i fires one mark per frame, and the end a frame after the last", (speed, heard) => {
    const clock = pair({}, {}, rows).unit("A").animatorctr
    const log: string[] = []
    let frame = 0
    clock.addEvent("OnAction", payload => log.push(`${frame} action ${payload?.[0]}`))
    clock.addEvent("OnEnd", () => log.push(`${frame} end`))
    clock.changeState("skill2", true, speed)
    for (frame = 1; frame < 40; frame++) clock.onUpdate(0.033)
    expect(log).toEqual(heard)
  })

  it("doesn't catch errors of listeners, so that they stop the fight", () => {
    const clock = pair({}, {}, rows).unit("A").animatorctr
    clock.addEvent("OnAction", () => {
      throw new Error("no such buff")
    })
    clock.changeState("skill2", true, 15)
    // This update is still at position 0 and reaches no mark. The next one fires the first mark,
    // and the error comes out of `onUpdate`.
    clock.onUpdate(0.033)
    expect(() => clock.onUpdate(0.033)).toThrow("no such buff")
  })
})

describe("movement", () => {
  it("stops in attack range and never passes the target", () => {
    const fight = pair()
    const unit = fight.unit("A")
    unit.wantTarget = TargetUnit.toUnit(fight.unit("B"))
    // 31 steps of 6.6 lead to 204.6, which is 95.4 from the target. The ten frames after that must
    // not move the unit, as it has begun its skill.
    fight.run(31)
    expect(unit.position.x).toBeCloseTo(6.6 * 31)
    fight.run(10)
    expect(unit.position.x).toBeCloseTo(204.6)
    expect(unit.statectr.currentStateType).toBe(StateType.Skill)
  })

  it.each<[string, V2, [number, number] | undefined, V2]>([
    ["takes the y of a place on arrival", new V2(20, 15), undefined, new V2(20, 15)],
    ["stops at the limit", new V2(50, 0), [0, 30], new V2(30, 0)],
  ])("%s", (_, place, limit, end) => {
    const fight = pair()
    const unit = fight.unit("A")
    unit.movectr.limitRangle = limit
    unit.wantTarget = TargetUnit.toPos(place, TargetUnit.TP_ManualPoint)
    fight.run(12)
    expect({ ...unit.position }).toEqual({ ...end })
    expect(unit.movectr.state).toBe(PathState.Stop)
  })

  it("keeps its y if the enemy is beyond the limit", () => {
    const fight = pair()
    const unit = fight.unit("A")
    unit.movectr.limitRangle = [0, 30]
    // Only an arrival changes y. The limit stops A at 30, long before B, so A must not take over
    // the 60.
    fight.unit("B").position = new V2(fight.unit("B").position.x, 60)
    unit.wantTarget = TargetUnit.toUnit(fight.unit("B"))
    fight.run(12)
    expect({ ...unit.position }).toEqual({ ...new V2(30, 0) })
  })

  it("needs a living target, speed, and no buff that binds the unit", () => {
    // Each change is made after the target is set, in a fight of its own. Three free frames would
    // move A by 19.8.
    for (const prevent of [
      (fight: TestFight) => fight.unit("A").statectr.bound++,
      (fight: TestFight) => fight.unit("A").data.getAttribMeta(AttribDefine.speed).addMultiples(-1),
      (fight: TestFight) => fight.unit("B").dead(),
    ]) {
      const fight = pair()
      fight.unit("A").wantTarget = TargetUnit.toUnit(fight.unit("B"))
      prevent(fight)
      fight.run(3)
      expect(fight.unit("A").position.x).toBe(0)
    }
  })
})

describe("threat", () => {
  it("the highest threat comes first, of equals the nearest, and taunts add to it", () => {
    const enemy = { team: 1, row: Monster, detection_range: 1 } as const
    const fight = new TestFight(
      [
        { name: "A", team: 0, row: Player, x: 0, detection_range: 400 },
        { ...enemy, name: "far", x: 300 },
        { ...enemy, name: "near", x: 200 },
        { ...enemy, name: "hidden", x: 900 },
      ],
      plainRows,
    )
    const { hatredCtr } = fight.unit("A")
    const first = () => hatredCtr.getMaxHatredUnit()?.data.name
    hatredCtr.onUpdate(0)
    // "hidden" is 900 away, beyond the detection range of 400. The other two start with equal
    // hatred, so the distance decides.
    expect([hatredCtr.length, first()]).toEqual([2, "near"])
    hatredCtr.addHurtHatred(fight.unit("far"), 0)
    expect(first()).toBe("far")
    fight.unit("near").tauntValue = 100
    expect(first()).toBe("near")
    hatredCtr.addHatred(fight.unit("near"), 10)
    fight.unit("near").tauntValue = 0
    // Both start at 1. The hit adds 1 to "far" even with 0 damage. "near" has 1 + 100 + 10, so the
    // taunt's 100 stays in the value after `tauntValue` is back at 0. The list isn't sorted by
    // value.
    expect(hatredCtr.getHatredList().map(({ value }) => value)).toEqual([2, 111])
    fight.unit("near").dead()
    // A dead unit is passed over at once, even before the next update.
    expect(first()).toBe("far")
    hatredCtr.onUpdate(0)
    expect(hatredCtr.length).toBe(1)
  })

  it("both units' `hatred_type` must allow it", () => {
    const fight = pair()
    const [a, b] = [fight.unit("A"), fight.unit("B")]
    // The owner needs both bits 4 and 16, and the other unit both 8 and 32. One bit of a pair is
    // not enough, even if the other side has all six bits of 63. The accepted pair must come last,
    // because its entry stays in the list.
    for (const [own, other, length] of [
      [63, 8, 0],
      [63, 32, 0],
      [4, 63, 0],
      [16, 63, 0],
      [20, 40, 1],
    ] as const) {
      a.hatredType = own
      b.hatredType = other
      a.hatredCtr.addHurtHatred(b, 500)
      expect(a.hatredCtr.length).toBe(length)
    }
  })
})

it("positions a side by its formation, mirrored on the right", () => {
  for (const [type, x] of [
    [0, 1230],
    [1, 770],
  ] as const) {
    const fight = pair()
    const unit = fight.unit("A")
    const side = Object.assign(new UnitGroupCtr(), { units: [unit], player: unit, offsetX: 10, offsetY: 5, type })
    // With `true` the unit is moved at once, to 230 on either side of 1000. The later call without
    // it only gives a place to walk to, 10 further on, which takes two steps of 6.6.
    side.positionSelected(1000, true)
    expect({ ...unit.position }).toEqual({ x, y: 5 })
    expect(unit.movectr.limitRangle).toEqual(type === 0 ? [10, x] : [x, 10])
    side.positionSelected(1010)
    unit.movectr.limitRangle = undefined
    expect(side.isIdle()).toBe(true)
    fight.run(1)
    expect(side.isIdle()).toBe(false)
    fight.run(4)
    expect([side.isIdle(), unit.position.x]).toEqual([true, x + 10])
  }
})
