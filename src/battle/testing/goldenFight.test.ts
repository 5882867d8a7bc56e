/*
 * Compares the log and result of one fixed fight with a single snapshot file: run normally, in
 * uneven steps at double time scale, and interleaved with a second fight. Any way of running that
 * changes an event breaks its test.
 */
import { expect, test } from "vitest"
import { goldenFight } from "./goldenFight"
import type { TestFight } from "./TestFight"

function logOf(fight: TestFight): string {
  return `${fight.events.join("\n")}\nresult ${fight.result}\n`
}

test("the stored fight gives the same log", async () => {
  const fight = goldenFight()
  fight.runToEnd()
  await expect(logOf(fight)).toMatchFileSnapshot("goldenFight.txt")
})

test("the log doesn't depend on the length of the steps", async () => {
  const fight = goldenFight()
  fight.timeScale = 2
  fight.runUnevenly()
  await expect(logOf(fight)).toMatchFileSnapshot("goldenFight.txt")
})

test("two fights that run side by side don't affect each other", async () => {
  const fights = [goldenFight(), goldenFight()]
  for (const fight of fights) fight.run(1)
  // Taking turns after each frame would reveal data that the fights share, such as a scratch
  // vector kept between frames.
  while (fights.some(fight => fight.isRunning)) for (const fight of fights) fight.run(1)
  for (const fight of fights) await expect(logOf(fight)).toMatchFileSnapshot("goldenFight.txt")
})
