/*
 * Lets unit B step on and off a trap at chosen frames and compares the frames at which it loses
 * hit points with the expected ones. `hitsOf` merges the columns of a case into one trap row,
 * places the trap, moves B before each frame and records the losses.
 */
import { expect, test } from "vitest"
import { V2 } from "../../base/V2"
import { QuietFight } from "../testing/QuietFight"

const place = new V2(300, 0)

/** Returns the frames at which the trap hits B, who stands in it during the frames of `stay`. */
function hitsOf(row: object, stay: readonly (readonly [from: number, to: number])[]): number[] {
  const fight = new QuietFight(
    {
      Trap: [{ id: 5, triggerRange: 20, triggerTarget: 4, target: [4, 5, 1], range: 20, buffId: [[10, 0]], ...row }],
      Buff: [{ id: 10, type: 0, action: "skill_value", param2: 4 }],
    },
    [{}, { hp: 100000 }],
  )
  const use = fight.use(fight.a)
  use.start()
  use.addTrap(5, place, 1)
  fight.a.skillctr.addRunner(use)
  const hits: number[] = []
  for (let i = 1; i <= 200; i++) {
    fight.b.position = stay.some(([from, to]) => i >= from && i <= to) ? place : V2.ZERO
    if (fight.lost(fight.b) > 0) hits.push(i)
  }
  return hits
}

// The trap carries over the time beyond each interval, so the hits at 20, 51, 81 and 111 are 31,
// 30 and 30 frames apart. In the last case nobody sets the trap off between the two stays, so its
// list still holds B at frame 60.
test.each<[string, object, [number, number][], number[]]>([
  ["triggers once", { type: 0, duration: 3 }, [[20, 60]], [20]],
  ["expires after its duration", { type: 0, duration: 1 }, [[40, 60]], []],
  ["repeats at its interval", { type: 2, duration: 3, execute: [1, 3] }, [[20, 200]], [20, 51, 81, 111]],
  ["of the repeating kind triggers once without an interval", { type: 2, duration: 3 }, [[20, 200]], [20]],
  [
    "of the once-per-unit kind ignores a unit that has its buffs",
    { type: 1, duration: 5 },
    [
      [20, 40],
      [60, 80],
    ],
    [20],
  ],
])("a trap %s", (_, row, stay, hits) => {
  expect(hitsOf(row, stay)).toEqual(hits)
})
