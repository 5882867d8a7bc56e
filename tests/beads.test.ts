import { afterEach, expect, it } from "vitest"
import { ActivityType } from "../src/config/contract/activities"
import type { Sprite } from "../src/engine/components/Sprite"
import { PITCH, placeOf } from "../src/game/activity/halloween/beadLayout"
import { CELLS, refill, runsOf, SIDE, targetOf } from "../src/game/activity/halloween/beads"
import { enterAs } from "./harness/enter"
import { Play } from "./harness/Play"
import { isShown, nodeAt, part, tap, view } from "./harness/screen"
import type { TestClient } from "./harness/TestClient"

let play: Play
afterEach(() => play?.stop())

/** A board without runs, except for those that `changes` make. */
function board(...changes: readonly (readonly [cell: number, bead: number])[]): number[] {
  const beads = Array.from({ length: CELLS }, (_, cell) => 10 + (((cell % SIDE) + 2 * Math.floor(cell / SIDE)) % 5))
  for (const [cell, bead] of changes) beads[cell] = bead
  return beads
}

it.each([
  ["no run on a mixed board", [], []],
  ["four in a row", [1, 2, 3, 4], [1, 2, 3, 4]],
  ["an L", [0, 6, 12, 13, 14], [0, 6, 12, 13, 14]],
  ["no run across the edge", [4, 5, 6], []],
])("finds %s", (_, cells, found) => {
  expect(runsOf(board(...cells.map(cell => [cell, 1] as const)))).toEqual(found)
})

it("refills a column from below, without a run among the new beads", () => {
  const { from, beads } = refill(board(), [0, 6, 12], excluded => (excluded.length ? 3 : 2))
  const column = [0, 6, 12, 18, 24, 30]
  expect(column.map(cell => from[cell])).toEqual([18, 24, 30, 36, 42, 48])
  // Three equal new beads would be cleared at once.
  expect(column.slice(3).map(cell => beads[cell])).toEqual([2, 2, 3])
  expect(from.filter((_, cell) => cell % SIDE)).toEqual(board().flatMap((_, cell) => (cell % SIDE ? [cell] : [])))
})

it("hits the monster above, or the inner one once the outer one is beaten", () => {
  const at = (beaten: readonly number[]) => [0, 1, 2, 3, 4, 5].map(column => targetOf(column, i => beaten.includes(i)))
  expect(at([])).toEqual([0, 0, 1, 2, 3, 3])
  expect(at([0, 3])).toEqual([0, 1, 1, 2, 2, 3])
})

const chapters = view("ActivityHalloweenGameMainView")
const game = view("ActivityHalloweenGamePlayView")
const result = view("ActivityHalloweenGameResultView")

/** The picture of the bead in each cell. */
function look(client: TestClient): string[] {
  // The node also contains the effects of cleared beads.
  const pieces = nodeAt(client, `${game}/map/beads`)!.children.filter(piece => piece.find("icon"))
  return Array.from({ length: CELLS }, (_, cell) => {
    const { x, y } = placeOf(cell)
    const piece = pieces.find(piece => Math.abs(piece.x - x) + Math.abs(piece.y - y) < 1)!
    return part<Sprite>(client, `${game}/map/beads/${piece.name}/icon`, "picture")!.frame!.path
  })
}

/** Drags a bead over its neighbour to the right or below. */
async function swap(client: TestClient, cell: number, step: number): Promise<void> {
  const { input } = client.realm.shared["engine/input"]
  const { x, y } = nodeAt(client, `${game}/map/beads`)!.toWorld(placeOf(cell))
  input.touchStart(0, x, y)
  input.touchMove(0, x + (step === 1 ? PITCH : 0), y - (step === SIDE ? PITCH : 0))
  input.touchEnd(0, x, y)
  // Runs are cleared every 0.4 s: the board has settled if nothing moves for longer.
  const places = () =>
    nodeAt(client, `${game}/map/beads`)!
      .children.map(({ x, y }) => `${x} ${y}`)
      .join()
  for (let before = ""; before !== places(); await play.run(0.5)) before = places()
}

it("wins a chapter with many runs, and loses it without any", async () => {
  play = await Play.start()
  const client = await enterAs(play, "anna")
  play.world.command(play.player, "event 52 7")
  await play.run(2)
  client.realm.uiMgr.openView("ActivityHalloweenGameMainView")
  await play.until("the chapters", () => isShown(client, `${chapters}/btnStart`))
  await play.run(0.5)

  /** Plays a chapter to its end. `choose` gets all possible swaps, with the number of beads that each clears. */
  const finish = async (
    choose: (swaps: { cell: number; step: number; count: number }[]) => { cell: number; step: number },
  ) => {
    tap(client, `${chapters}/btnStart`)
    await play.until("the board", () => isShown(client, `${game}/map/beads`))
    await play.run(0.5)
    // The phone's back key asks before it ends the chapter. Pressed again, it closes the question.
    for (const asks of [true, false]) {
      client.realm.shared["engine/input"].input.keyDown("GoBack")
      await play.run(0.2)
      expect([client.realm.ISN("MessageView").isBoxOpen, isShown(client, game)]).toEqual([asks, true])
    }
    while (!isShown(client, result)) {
      const beads = look(client)
      const ids = beads.map(bead => beads.indexOf(bead))
      const swaps = ids.flatMap((_, cell) =>
        [1, SIDE].flatMap(step => {
          if ((step === 1 && cell % SIDE === SIDE - 1) || cell + step >= CELLS) return []
          const after = [...ids]
          ;[after[cell], after[cell + step]] = [after[cell + step]!, after[cell]!]
          return [{ cell, step, count: runsOf(after).length }]
        }),
      )
      const { cell, step } = choose(swaps)
      await swap(client, cell, step)
    }
    await play.run(0.5)
  }

  await finish(swaps => swaps.find(({ count }) => !count)!)
  expect(isShown(client, `${result}/card/lose`)).toBe(true)
  tap(client, `${result}/imgMask`)
  await play.run(0.5)
  expect(isShown(client, `${chapters}/task0/btnGet`)).toBe(false)

  // The swap that clears the most beads usually beats the weak monsters of the first chapter in time.
  for (let round = 0; round < 4 && !play.player.edition("beads", ActivityType.HalloweenGame).stars[1]; round++) {
    await finish(swaps => swaps.reduce((best, swap) => (swap.count > best.count ? swap : best)))
    tap(client, `${result}/imgMask`)
    await play.run(0.5)
  }
  expect(play.player.edition("beads", ActivityType.HalloweenGame).stars[1]).toBeGreaterThan(0)
  expect(isShown(client, `${chapters}/task0/btnGet`)).toBe(true)
})
