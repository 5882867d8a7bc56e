/*
 * Checks the frame loop of `BattleMain` and the parts around it: seed, damage log, result and
 * cleanup. The tests drive a `TestFight` whose two units stand too far apart to notice each other,
 * so damage and results come from the test itself or from the time limit.
 */
import { expect, it, vi } from "vitest"
import { HealthType, RunState } from "../enums"
import { plainRows } from "../testing/plainRows"
import { TestFight } from "../testing/TestFight"
import { testTables } from "../testing/testTables"
import { BattleMainServer } from "./BattleMainServer"

function quietFight(): TestFight {
  const far = { row: 1, detection_range: 1 }
  return new TestFight(
    [
      { ...far, name: "A", team: 0, x: 0 },
      { ...far, name: "B", team: 1, x: 9000 },
    ],
    plainRows,
  )
}

// In the second case 0.1 seconds hold three frames of 0.033. Two run at once, and the remaining
// 0.034 are enough for the third in the next step, even though that adds no time.
it.each([
  ["one frame a step of its length", 1, [0.033, 0.033, 0.033], [1, 2, 3]],
  ["at most two frames a step, the rest later", 1, [0.1, 0, 0], [2, 3, 3]],
  ["twice as many at double speed", 2, [0.033, 0.017], [2, 3]],
  ["none beyond double speed", 2.5, [0.1, 0.1], [0, 0]],
  ["none while it is paused", 0, [0.1, 0.1], [0, 0]],
])("runs %s", (_, speed, steps, frames) => {
  const fight = quietFight()
  fight.timeScale = speed
  const shown = vi.spyOn(fight, "onGameLogicUpdate")
  expect(
    steps.map(step => {
      fight.update(step)
      return fight.frameCount
    }),
  ).toEqual(frames)
  // Above double speed the step returns before this hook. At speed 0 it still runs, just without
  // frames.
  expect(shown).toHaveBeenCalledTimes(speed > 2 ? 0 : steps.length)
})

it("uses the given seed, or a random one", () => {
  const tables = testTables({})
  expect(new BattleMainServer(tables, "77").random.seed).toBe(77)
  vi.spyOn(Math, "random").mockReturnValueOnce(0.1234)
  expect(new BattleMainServer(tables).random.seed).toBe(1234)
})

it("logs damage if enabled", () => {
  const fight = quietFight()
  fight.openLogCount = true
  fight.run(1)
  fight.unit("A").hit(fight.unit("B"), 30, HealthType.Hurt, 7)
  fight.unit("A").hit(undefined, 0, HealthType.Miss)
  fight.run(1)
  // Hits made after frame 1 are logged in frame 2. The second line has 0 as its attacker because
  // none was given.
  expect(fight.getLogCountStr()).toBe("2\t1\t1\t0\t1\t30\t7\n2\t0\t1\t0\t6\t0\t0\n")
  fight.openLogCount = false
  expect(fight.getLogCountStr()).toBe("")
})

it("keeps the first result, and removes all objects at the end", () => {
  const log = vi.spyOn(console, "info").mockImplementation(() => {})
  const fight = quietFight()
  fight.run(1)
  expect([fight.toResult(1), fight.toResult(0), fight.result, fight.runState]).toEqual([true, false, 1, RunState.Pause])
  fight.stop()
  expect([fight.unitMgr.entityList.length, fight.runState]).toEqual([0, RunState.Stop])
  expect(log).toHaveBeenCalledOnce()
  log.mockRestore()
})

it("ends a fight that nobody can win", () => {
  const fight = quietFight()
  // 18000 frames of 0.033 seconds are 594 seconds. Result 1 means that side 1 has lost.
  expect([fight.runToEnd(), fight.frameCount]).toEqual([1, 18000])
})
