/*
 * Checks the pipe puzzles first as plain data and then by playing one in a client. The data tests
 * turn piece ids into pipes, let `flowThrough` spread the light, and look at which lamps are lit
 * and which light each source shows. The last test turns the first puzzle's pipes into its stored
 * solution, claims the reward, and watches how later puzzles unlock. It depends on real animation
 * times, so its waits must not be shortened freely.
 */
import { afterEach, expect, it } from "vitest"
import { grid, levels, solutions } from "../content/sakura/levels"
import { ActivityType } from "../src/config/contract/activities"
import { type Fitting, type Flows, flowThrough, isLamp, Light, type Pipe } from "../src/game/activity/sakura/pipes"
import { enterAs } from "./harness/enter"
import { Play } from "./harness/Play"
import { isShown, nodeAt, tap, textOf, view } from "./harness/screen"

let play: Play
// The first two tests never start a world, so `play` may still be undefined here.
afterEach(() => play?.stop())

const list = view("ActivitySakuraGameMainView")
const game = view("ActivitySakuraGameView")

/**
 * Piece ids count from 1, so id 1 is the first row of the grid. Each call builds new pipe objects,
 * so a test may change them without touching the puzzles.
 */
const pipesOf = (ids: readonly number[]): Pipe[] =>
  ids.map(id => ({ fitting: grid[id - 1]!.identifier as Fitting, arms: grid[id - 1]!.path_way.map(Boolean) }))
/** The lamps that aren't lit. */
const darkLamps = (ids: readonly number[]) => {
  // Returns cell indexes, so a failing puzzle shows which of its lamps stayed dark.
  const pipes = pipesOf(ids)
  const { lit } = flowThrough(pipes)
  return pipes.flatMap((pipe, cell) => (isLamp(pipe) && !lit.has(cell) ? [cell] : []))
}

it("has puzzles that start unsolved and whose solutions light every lamp", () => {
  // Both lists must have the same length and order, because solutions belong to levels by their
  // index.
  expect(solutions.map(darkLamps)).toEqual(levels.map(() => []))
  expect(levels.map(({ template }) => darkLamps(template).length > 0)).toEqual(levels.map(() => true))
})

it("lights lamps only in their own colour, and shows mixed light in the arms of sources", () => {
  // Index 2 is the third puzzle.
  const third = pipesOf(solutions[2]!)
  const blueSources = [0, 35]
  const redSource = 6
  const lightsOf = ({ sourceLights }: Flows) => [...blueSources, redSource].map(cell => sourceLights.get(cell))
  // The blue source in cell 0 and the red one in cell 6 share connected pipes, so both show the
  // mixed yellow. The source in cell 35 meets no red light and stays blue.
  expect(lightsOf(flowThrough(third))).toEqual([Light.Yellow, Light.Blue, Light.Yellow])
  // Without the red source, the yellow lamps get only blue light.
  third[redSource]!.arms = []
  const after = flowThrough(third)
  const { flows, lit } = after
  expect(lightsOf(after)).toEqual([Light.Blue, Light.Blue, Light.Red])
  // Blue light reaches all three lamps, but lights only the blue one in cell 48. The yellow lamps
  // in cells 15 and 31 stay dark.
  expect([15, 31, 48].map(cell => [flows[cell]!.light, lit.has(cell)])).toEqual([
    [Light.Blue, false],
    [Light.Blue, false],
    [Light.Blue, true],
  ])
})

it("solves a puzzle, claims its reward, and opens the next one on its day", async () => {
  play = await Play.start()
  // The hero is created before anyone logs in, because the command needs a hero to start the event
  // for.
  play.world.command(play.world.addHero("anna"), "event 5004 7")
  const client = await enterAs(play, "anna")
  const lamps = client.realm.ISN("ActivitySakuraDataCache")
  await play.until("the mark for the first puzzle", () => lamps.hasNewLevel)
  client.realm.uiMgr.openView("ActivitySakuraGameMainView")
  await play.until("the guide", () => isShown(client, view("ActivitySakuraGameGuideView")))
  await play.run(0.5)
  // Opening the list is enough to clear the mark; the puzzle needn't be started.
  expect(lamps.hasNewLevel).toBe(false)
  tap(client, `${view("ActivitySakuraGameGuideView")}/view/btnClose`)
  await play.run(0.5)
  tap(client, `${list}/btnStart`)
  const cell = (i: number) => `${game}/board/${i}`
  await play.until("the board", () => isShown(client, cell(48)))
  await play.run(2)

  // Turn each pipe until it has the arms of the solution.
  const { Connect_pipe_grid } = play.world.tables
  const pipes = levels[0]!.template.map(id => Connect_pipe_grid.getDataByKey(id)!)
  // Arms are joined into strings, since arrays can't be compared by content with `!==`.
  const wanted = solutions[0]!.map(id => Connect_pipe_grid.getDataByKey(id)!.path_way.join())
  for (const [i, { path_way }] of pipes.entries())
    for (let arms = [...path_way]; arms.join() !== wanted[i]; arms = [arms[3]!, ...arms.slice(0, 3)]) {
      // Before every turn the puzzle must still count as unsolved.
      expect(isShown(client, view("ActivitySakuraGameResultView"))).toBe(false)
      const { angle } = nodeAt(client, `${cell(i)}/pipe`)!
      // A tap on an empty cell doesn't delay the next one.
      tap(client, cell(48))
      tap(client, cell(i))
      // The second tap is ignored, because the pipe still turns.
      await play.run(0.5)
      tap(client, cell(i))
      // The light takes up to half a second to cross a cell.
      await play.run(8)
      // One quarter turn in spite of two taps: an accepted second tap would have given −180.
      expect(nodeAt(client, `${cell(i)}/pipe`)!.angle).toBe(angle - 90)
    }
  await play.until("the solved puzzle", () => isShown(client, view("ActivitySakuraGameResultView")))
  await play.run(0.5)
  tap(client, `${view("ActivitySakuraGameResultView")}/imgMask`)
  const claim = `${list}/prize/state/btnGet`
  await play.run(0.5)
  await play.until("the reward", () => isShown(client, claim))
  tap(client, claim)
  // After the claim, the prize area may show either the finished puzzle as received or the next
  // one as undone.
  await play.until(
    "the next puzzle",
    () => isShown(client, `${list}/prize/state/imgUndone`) || isShown(client, `${list}/prize/state/imgReceived`),
  )
  // Only level 1 has an entry, with one star.
  expect(play.player.edition("lamps", ActivityType.SakuraGame).stars).toEqual({ 1: 1 })
  // The second puzzle opens on the second day.
  tap(client, `${list}/scroll/view/content/1`)
  // Entries of the list count from 0, so entry 1 carries the number 2.
  expect(textOf(client, `${list}/scroll/view/content/1/txtChapter`)).toBe("2")
  expect(isShown(client, `${list}/scroll/view/content/1/lock`)).toBe(true)

  // Updates of other events keep the selected level.
  play.world.command(play.player, "lamps 4")
  const level = (i: number) => `${list}/scroll/view/content/${i}`
  await play.until("the third puzzle", () => !isShown(client, `${level(2)}/lock`))
  // The reward window would otherwise still be open when the entry is tapped.
  client.realm.uiMgr.close("GoodsGetView")
  await play.run(1)
  tap(client, level(2))
  expect(isShown(client, `${level(2)}/imgSelect`)).toBe(true)
  play.world.command(play.player, "event 2007 5")
  // The info exists only once the other event has reached the client. Checking the selection
  // earlier would prove nothing.
  await play.until(
    "the other event",
    () => !!client.realm.ISN("ActivityDataCache").GetActivityInfo(ActivityType.AccRechargeTotal2),
  )
  await play.run(1)
  expect(isShown(client, `${level(2)}/imgSelect`)).toBe(true)
})
