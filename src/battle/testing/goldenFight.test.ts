import { expect, test } from "vitest"
import { goldenFight } from "./goldenFight"
import type { TestFight } from "./TestFight"

function endOf(fight: TestFight): string {
  return `${fight.events.join("\n")}\nresult ${fight.result}\n`
}

test("the known fight goes as written down", async () => {
  const fight = goldenFight()
  fight.runToEnd()
  await expect(endOf(fight)).toMatchFileSnapshot("goldenFight.txt")
})

test("however the steps are timed", async () => {
  const fight = goldenFight()
  fight.timeScale = 2
  fight.runUnevenly()
  await expect(endOf(fight)).toMatchFileSnapshot("goldenFight.txt")
})

test("beside another fight", async () => {
  const fights = [goldenFight(), goldenFight()]
  for (const fight of fights) fight.run(1)
  while (fights.some(fight => fight.isRunning)) for (const fight of fights) fight.run(1)
  for (const fight of fights) await expect(endOf(fight)).toMatchFileSnapshot("goldenFight.txt")
})
