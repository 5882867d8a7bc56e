/*
 * Runs the fight of each seed twice, headless and drawn, and requires the same end state. By
 * default these are the seeds 1 to 150, after those in KNOWN.
 */
import { expect, test } from "vitest"
import { AttribDefine } from "../../config/contract/attributes"
import { randomFight } from "./randomFight"
import type { TestFight } from "./TestFight"

/** For a longer search: `FIGHTS=5000 npx vitest run randomFight`. */
const FIGHTS = Number(process.env.FIGHTS ?? 150)

/** Seeds of fights that once failed. */
const KNOWN: readonly number[] = []

/**
 * Frame count and hp are included because two fights can have the same winner and still have gone
 * differently.
 */
function stateOf(fight: TestFight): object {
  return {
    result: fight.result,
    frames: fight.frameCount,
    seed: fight.random.seed,
    hp: [...fight.units.values()].map(({ data }) => data.currenHp),
  }
}

test("random fights end, have finite values, and go the same way headless and rendered", () => {
  const seeds = [...KNOWN, ...Array.from({ length: FIGHTS }, (_, i) => i + 1)]
  for (const seed of seeds) {
    const headless = randomFight(seed, false)
    headless.runToEnd()
    const drawn = randomFight(seed, true)
    drawn.runUnevenly()
    expect(stateOf(drawn), `seed ${seed}`).toEqual(stateOf(headless))
    // toEqual treats NaN as equal to NaN, so two fights that break in the same way would pass the
    // comparison above.
    for (const { position, data } of headless.units.values()) {
      const numbers = [position.x, position.y, data.currenHp, data.shieldHp, data.getAttrib(AttribDefine.att)]
      expect(numbers.every(Number.isFinite), `seed ${seed}: ${numbers}`).toBe(true)
    }
  }
}, 600_000)
