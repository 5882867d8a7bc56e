/*
 * Plays a sample duel to its end and compares result, frame count and remaining hit points between
 * a reused fight with graphics enabled and a new headless one. It also checks that an error during
 * the fight reaches the caller.
 */
import { expect, it } from "vitest"
import { BattleFlag, RunState } from "../enums"
import { sampleDuel } from "../testing/sampleDuel"
import { sampleRows } from "../testing/sampleRows"
import { testTables } from "../testing/testTables"
import { BattleMainServer } from "./BattleMainServer"

const tables = testTables(sampleRows())

class Quiet extends BattleMainServer {
  override printLog(): void {}
}

function endOf(fight: Quiet): object {
  const hp = fight.playerCtrs.map(({ units }) => units.map(({ data }) => data.currenHp))
  return { result: fight.result, frames: fight.frameCount, hp }
}

it("has the same result on the screen as in the headless calculation, also for a second duel", () => {
  const screen = new Quiet(tables, 1)
  screen.start(sampleDuel(tables, 1))
  screen.runToEnd()

  for (const seed of [2, 1_700_000_000_000]) {
    const headless = new Quiet(tables, seed)
    headless.start(sampleDuel(tables, seed))
    headless.runToEnd()

    screen.stop()
    // The first duel has advanced the generator, so it needs the headless fight's seed before the
    // next start.
    screen.random.seed = seed
    screen.battleFlag = BattleFlag.OPEN_GRAPHIC
    screen.timeScale = 2
    screen.start(Object.assign(sampleDuel(tables, seed), { playerImage: true }))
    // The steps cycle from 0.01 to 0.05, so equal ends show that the result doesn't depend on the
    // frame rate.
    for (let i = 0; screen.runState === RunState.Running; i++) screen.update(0.01 + (i % 5) / 100)
    expect(endOf(screen)).toEqual(endOf(headless))
  }
})

it("throws the error that stops a fight", () => {
  const rows = sampleRows()
  // Starting still works without this buff row; the error comes up only while the fight runs.
  const broken = testTables({ ...rows, Buff: rows.Buff!.filter(({ id }) => id !== 10) })
  const fight = new Quiet(broken, 1)
  fight.start(sampleDuel(broken, 1))
  expect(() => fight.runToEnd()).toThrow(/BuffID：10 没找到/)
})
