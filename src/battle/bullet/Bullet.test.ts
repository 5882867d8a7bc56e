/*
 * Flies single bullets frame by frame, outside the fight's own loop, until they stop. The tests
 * compare the path, whether the bullet action was called, and how a bullet deals with a target
 * that moves, dies or is destroyed.
 */
import { expect, test } from "vitest"
import { V2 } from "../../base/V2"
import { QuietFight } from "../testing/QuietFight"

const Bullet = [
  { id: 1, type: 1, speed: 600 },
  { id: 2, type: 2, speed: 600, hegiht: 100 },
]

/** Returns whether the bullet has arrived, and its position in each frame. */
function fly(id: number, distance: number): { arrived: boolean; path: number[][] } {
  const fight = new QuietFight({ Bullet })
  const use = fight.use(fight.a)
  let arrived = false
  use.onBulletAction = () => {
    arrived = true
  }
  const bullet = use.addBulletToPos(new V2(distance, 0), V2.ZERO, id)
  const path: number[][] = []
  while (!bullet.isStop) {
    // One frame at speed 600 covers 600 * 0.033 = 19.8 units.
    bullet.onUpdate(0.033)
    const { x, y } = bullet._curPoint
    // Rounded to a tenth in x and to whole units in y, so float noise doesn't fail the comparison.
    path.push([Math.round(10 * x) / 10, Math.round(y)])
  }
  return { arrived, path }
}

test("a straight bullet arrives 20 units before its destination", () => {
  expect(fly(1, 100)).toEqual({
    arrived: true,
    path: [
      [19.8, 0],
      [39.6, 0],
      [59.4, 0],
      [79.2, 0],
      [80, 0],
    ],
  })
  // The end point is 10 - 20 = -10, so the bullet steps backwards.
  expect(fly(1, 10).path, "started within that distance").toEqual([[-10, 0]])
})

test.each([
  [250, 25],
  [1000, 50],
])("an arc of length %i is %i high", (distance, height) => {
  const { arrived, path } = fly(2, distance)
  expect(arrived).toBe(true)
  expect(Math.max(...path.map(([, y]) => y!))).toBe(height)
  // For 1000 units this demands more than 46 frames.
  expect(path.length).toBeGreaterThan(distance / 20 - 4)
})

test("a bullet follows its target, hits dead units and disappears with a destroyed one", () => {
  const hits = ["alive", "dead", "destroyed"].map(state => {
    const fight = new QuietFight({ Bullet })
    const use = fight.use(fight.a)
    let hit = false
    use.onBulletAction = () => {
      hit = true
    }
    const bullet = use.addBullet(fight.b, 1)!
    // Moved after the launch, so a destination of 300 proves that the bullet follows.
    fight.b.position = new V2(300, 50)
    if (state === "dead") fight.b.dead()
    if (state === "destroyed") fight.b.destroy()
    while (!bullet.isStop) bullet.onUpdate(0.033)
    return [hit, hit && Math.round(bullet.destination.x)]
  })
  expect(hits).toEqual([
    [true, 300],
    [true, 300],
    [false, false],
  ])
})
