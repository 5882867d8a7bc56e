/*
 * Runs seeded duels without a display and derives speed and garbage collection share from one
 * timed loop. A warm-up goes first, then the collection observer starts and the simulated time is
 * reset, so that the figures cover the same fights.
 */
import { PerformanceObserver, performance } from "node:perf_hooks"
import { BattleMainServer } from "../../src/battle/runner/BattleMainServer"
import { sampleDuel } from "../../src/battle/testing/sampleDuel"
import { sampleRows } from "../../src/battle/testing/sampleRows"
import { testTables } from "../../src/battle/testing/testTables"
import type { Figure } from "./Figure"

const WARM_UP = 150
const FIGHTS = 400

/** Measures headless duels between two heroes with five pets each and full skill bars. */
export async function benchBattle(): Promise<Figure[]> {
  const tables = testTables(sampleRows())
  /** Simulated time in seconds. */
  let simulated = 0
  // The seed goes to both the runner and the duel, so the timed loop begins with the same seeds as
  // the warm-up.
  const fight = (seed: number) => {
    const runner = new Quiet(tables, seed)
    runner.start(sampleDuel(tables, seed))
    runner.runToEnd()
    simulated += runner.frameCount * runner.frameTime
    runner.stop()
  }
  for (let seed = 0; seed < WARM_UP; seed++) fight(seed)

  let collected = 0
  const observer = new PerformanceObserver(list => {
    for (const { duration } of list.getEntries()) collected += duration
  })
  observer.observe({ entryTypes: ["gc"] })
  // The warm-up has already added its seconds, which would inflate the speed.
  simulated = 0
  const start = performance.now()
  for (let seed = 0; seed < FIGHTS; seed++) fight(seed)
  const took = performance.now() - start
  // Collection entries reach the observer asynchronously, so disconnecting at once would lose the
  // last ones. `took` is already fixed, so this wait doesn't count.
  await new Promise(done => setTimeout(done, 50))
  observer.disconnect()

  return [
    { name: "battle: headless duels", value: (1000 * FIGHTS) / took, unit: "a second" },
    { name: "battle: faster than real time", value: (1000 * simulated) / took, unit: "times" },
    { name: "battle: time in garbage collection", value: (100 * collected) / took, unit: "%" },
  ]
}

/** Logging is disabled, because it would take longer than the fight. */
class Quiet extends BattleMainServer {
  override printLog(): void {}
}
