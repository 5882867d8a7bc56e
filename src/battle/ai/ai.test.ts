/*
 * Runs short fights between unit A, whose table row selects the AI under test, and its enemy B,
 * then compares A's behaviour with exact expectations. `withAI` builds the fights and `casts`
 * extracts A's casts from the log, while the lane tests look at targets, positions and events.
 * Settings must be on the fight before `run`, because the AI reads them while choosing skills.
 */
import { expect, it } from "vitest"
import { V2 } from "../../base/V2"
import { BattleFlag, EventDefine, UnityType } from "../enums"
import { TargetUnit } from "../skill/TargetUnit"
import { plainRows } from "../testing/plainRows"
import { TestFight, type TestUnit } from "../testing/TestFight"
import type { TestRows } from "../testing/testTables"

const { Player, Monster } = UnityType

/**
 * Row ids follow the order of the names, from 20 for `common` to 25 for `tfplayer`. Skill 50
 * reaches only 100, so B at 500 is out of its range; 51 and 52 have no limit.
 */
const rows: TestRows = {
  ...plainRows,
  Unit: [
    ...plainRows.Unit!,
    ...["common", "boss", "t20boss", "t20player", "tfmonster", "tfplayer"].map((ai, i) => ({
      id: 20 + i,
      model: 1,
      type: Monster,
      ai,
    })),
  ],
  Skill: [
    { id: 1, action: "normal" },
    ...[50, 51, 52].map(id => ({ id, autoDis: id === 50 ? 100 : 0, initialPower: 100, maxPower: 100 })),
  ],
  Skill_level: [50, 51, 52].map(id => ({ id, level: 1 })),
}

function withAI(row: number, unit: Partial<TestUnit> = {}): TestFight {
  const fight = new TestFight(
    [
      { name: "A", team: 0, row, x: 0, skills: [50, 51, 52], ...unit },
      { name: "B", team: 1, row: Monster, x: 500, hp: 1e6, detection_range: 1 },
    ],
    rows,
  )
  // Skill 52 is missing in fights with `skills: []`. The delay tells apart the AIs that check
  // `isDelayOver` (frame 5) from those that ignore it.
  const late = fight.unit("A").data.getSkill(52)
  if (late) late.useDelay = 0.15
  return fight
}

/** Frame and skill of each cast. */
const casts = ({ events }: TestFight) =>
  events.flatMap(line => {
    // Lines that don't match, such as uses of skill 1, leave `skill` undefined and add nothing to
    // the list.
    const [, frame, skill] = /^(\d+) A uses skill (5\d)/.exec(line) ?? []
    return skill ? `${frame}:${skill}` : []
  })

it.each([
  ["a player waits for the start delays", Player, {}, ["2:51", "5:52"]],
  ["a player who casts by hand", Player, { playerAuto: false }, []],
  ["a common unit casts all ready skills", 20, {}, ["2:51", "2:52"]],
  ["a boss casts one skill at a time", 21, {}, ["1:51", "3:52"]],
  ["a boss in a fight that the server runs", 22, { battleFlag: BattleFlag.NOT_HURT }, []],
  ["a player in a team fight has a longer range", 23, {}, ["2:50", "2:51", "5:52"]],
  ["another player in a team fight, when only the local one casts", 23, { battleFlag: BattleFlag.LIMIT_SKILL }, []],
])("%s", (_, row, settings, expected) => {
  const fight = Object.assign(withAI(row), settings)
  fight.run(5)
  expect(casts(fight)).toEqual(expected)
})

it("a lane monster attacks units on its lane, else walks to the defence line and dies there", () => {
  const fight = withAI(24, { skills: [] })
  fight.run(2)
  expect(fight.unit("A").curTarget?.unit).toBe(fight.unit("B"))

  // At y 60 no enemy shares A's lane, so A walks and reaches the line in frame 17 or 18.
  const free = withAI(24, { skills: [], y: 60 })
  const through: number[] = []
  free.on(EventDefine.TFMonsterTriggerDef, (type: number) => through.push(type))
  free.run(16)
  expect(through).toEqual([])
  free.run(2)
  expect([free.unit("A").isDead, through]).toEqual([true, [Monster]])
})

it("a lane player targets enemies on its lane, then those well ahead", () => {
  const fight = withAI(25, { skills: [] })
  const unit = fight.unit("A")
  const other = fight.unit("B")
  const targets = [
    [500, 0],
    [500, 60],
    [90, 60],
  ].map(([x, y]) => {
    // Both units are put back because a frame may move them. From x 0, an enemy on another lane
    // counts only beyond 100, so 500 qualifies and 90 doesn't.
    other.position.set(x!, y)
    unit.position.set(0, 0)
    fight.run(1)
    return unit.wantTarget?.unit ?? unit.curTarget?.unit
  })
  expect(targets).toEqual([other, other, undefined])

  // Without a target, the player also cancels a requested walk.
  unit.wantTarget = TargetUnit.toPos(new V2(700, 0), TargetUnit.TP_ManualPoint)
  fight.run(5)
  expect(unit.position.x).toBe(0)
})

it("reports an unknown AI by name", () => {
  const Unit = [{ id: 1, model: 1, type: Player, ai: "genius" }]
  expect(() => new TestFight([{ name: "A", team: 0, row: 1, x: 0 }], { ...plainRows, Unit })).toThrow("genius")
})
