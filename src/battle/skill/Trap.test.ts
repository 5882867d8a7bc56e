import { expect, test } from "vitest"
import { V2 } from "../../base/V2"
import { QuietFight } from "../testing/QuietFight"

const place = new V2(300, 0)

/** Who stands in the trap at which frames, and at which of them the trap hits. */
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

test.each<[string, object, [number, number][], number[]]>([
  ["goes off once", { type: 0, duration: 3 }, [[20, 60]], [20]],
  ["waits no longer than it should", { type: 0, duration: 1 }, [[40, 60]], []],
  ["goes off again and again", { type: 2, duration: 3, execute: [1, 3] }, [[20, 200]], [20, 51, 81, 111]],
  ["goes off once when it has nothing to repeat", { type: 2, duration: 3 }, [[20, 200]], [20]],
  [
    "waits for newcomers",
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
