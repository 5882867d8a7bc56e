/*
 * Runs `makeRoom` on three stub units for two simulated seconds at a time and checks the offsets
 * that build up in `aside` after each change of mount or position.
 */
import { expect, it } from "vitest"
import { V2 } from "../../../../base/V2"
import type { Unit } from "../../../../battle/unit/Unit"
import { makeRoom } from "./makeRoom"

/** Creates a unit with only the values that `makeRoom` reads. */
function standAt(x: number, y: number, direction: number): Unit & { modelObj: { aside: V2; mount: number } } {
  return {
    position: new V2(x, y),
    direction,
    radiusSize: 24,
    isDead: false,
    modelObj: { visible: true, aside: new V2(), mount: 0 },
  } as never
}

it("moves overlapping units apart smoothly, and back again", () => {
  const [one, two, far] = [standAt(300, 0, 1), standAt(300, 0, -1), standAt(500, 0, -1)]
  const units = [one, two, far]
  const settle = () => {
    for (let i = 0; i < 120; i++) makeRoom(units, 1.6, 1 / 60)
    return units.map(({ modelObj }) => modelObj.aside)
  }
  const [left, right, alone] = settle()
  // The pull back balances the push at about 83 of 100 units across and 32 of 38 in height, so the
  // bounds are lower.
  expect([Math.abs(left!.y - right!.y) > 25, right!.x - left!.x > 60, { ...alone }]).toEqual([
    true,
    true,
    { x: 0, y: 0 },
  ])
  // `aside` is changed in place, so only a copy keeps the old value.
  const before = { ...left }
  makeRoom(units, 1.6, 1 / 60)
  expect(left!.x).toBeCloseTo(before.x!, 1)

  const onFoot = right!.x - left!.x
  for (const { modelObj } of [one, two]) modelObj.mount = 1
  const [rider, rival] = settle()
  expect(rival!.x - rider!.x).toBeGreaterThan(onFoot + 80)
  // Still mounted, the two would overlap at a distance of 60: their reach is 48 on foot, but 188
  // with both necks.
  for (const { modelObj } of [one, two]) modelObj.mount = 0

  two.position.x = 360
  expect(settle().every(({ x, y }) => Math.hypot(x, y) < 1)).toBe(true)
})
