import { afterEach, expect, it } from "vitest"
import { grid, levels, solutions } from "../content/sakura/levels"
import { type Fitting, flowThrough, isLamp, type Pipe } from "../src/game/activity/sakura/pipes"
import { editionsOf } from "../world/activities"
import { enterAs } from "./harness/enter"
import { Play } from "./harness/Play"
import { isShown, nodeAt, tap, textOf, view } from "./harness/screen"

let play: Play
afterEach(() => play?.stop())

const list = view("ActivitySakuraGameMainView")
const game = view("ActivitySakuraGameView")

const pipesOf = (ids: readonly number[]): Pipe[] =>
  ids.map(id => ({ fitting: grid[id - 1]!.identifier as Fitting, arms: grid[id - 1]!.path_way.map(Boolean) }))
const dark = (ids: readonly number[]) => {
  const pipes = pipesOf(ids)
  const { lit } = flowThrough(pipes)
  return pipes.flatMap((pipe, cell) => (isLamp(pipe) && !lit.has(cell) ? [cell] : []))
}

it("lights every lamp of each puzzle as it is drawn, and not before", () => {
  expect(solutions.map(dark)).toEqual(levels.map(() => []))
  expect(levels.map(({ template }) => dark(template).length > 0)).toEqual(levels.map(() => true))
  // Without the red source on the right, blue alone doesn't light the third one's yellow lamps, but all the same its blue one.
  const third = pipesOf(solutions[2]!)
  third[6]!.arms = []
  const { flows, lit } = flowThrough(third)
  expect([15, 31, 48].map(cell => [flows[cell]!.light, lit.has(cell)])).toEqual([
    [1, false],
    [1, false],
    [1, true],
  ])
})

it("leads light to every lamp, opens the next puzzle and pays for this one", async () => {
  play = await Play.start()
  play.world.command(play.world.addHero("anna"), "event 5004 7")
  const client = await enterAs(play, "anna")
  const lamps = client.realm.ISN("ActivitySakuraDataCache")
  await play.until("news of the first puzzle", () => lamps.hasNewLevel)
  client.realm.uiMgr.openView("ActivitySakuraGameMainView")
  await play.until("the guide", () => isShown(client, view("ActivitySakuraGameGuideView")))
  await play.run(0.5)
  expect(lamps.hasNewLevel).toBe(false)
  tap(client, `${view("ActivitySakuraGameGuideView")}/view/btnClose`)
  await play.run(0.5)
  tap(client, `${list}/btnStart`)
  const cell = (i: number) => `${game}/board/${i}`
  await play.until("the board", () => isShown(client, cell(48)))
  await play.run(2)

  // Each piece takes as many taps as it is turned away, but for those that look alike.
  const { Connect_pipe_grid } = play.world.tables
  const [grid] = [levels[0]!.template, solutions[0]!].map(ids => ids.map(id => Connect_pipe_grid.getDataByKey(id)!))
  const wanted = solutions[0]!.map(id => Connect_pipe_grid.getDataByKey(id)!.path_way.join())
  for (const [i, { path_way }] of grid!.entries())
    for (let arms = [...path_way]; arms.join() !== wanted[i]; arms = [arms[3]!, ...arms.slice(0, 3)]) {
      expect(isShown(client, view("ActivitySakuraGameResultView"))).toBe(false)
      const { angle } = nodeAt(client, `${cell(i)}/pipe`)!
      tap(client, cell(i))
      // It turns once, however often it is tapped.
      tap(client, cell(i))
      await play.run(3)
      expect(nodeAt(client, `${cell(i)}/pipe`)!.angle).toBe(angle - 90)
    }
  await play.until("all lamps", () => isShown(client, view("ActivitySakuraGameResultView")))
  await play.run(0.5)
  tap(client, `${view("ActivitySakuraGameResultView")}/imgMask`)
  const claim = `${list}/prize/state/btnGet`
  await play.run(0.5)
  await play.until("the reward", () => isShown(client, claim))
  tap(client, claim)
  await play.until(
    "the next puzzle",
    () => isShown(client, `${list}/prize/state/imgUndone`) || isShown(client, `${list}/prize/state/imgReceived`),
  )
  expect(play.player.edition("lamps", 5004).stars).toEqual({ 1: 1 })
  // It opens tomorrow.
  tap(client, `${list}/scroll/view/content/1`)
  expect(textOf(client, `${list}/scroll/view/content/1/txtChapter`)).toBe("2")
  expect(isShown(client, `${list}/scroll/view/content/1/lock`)).toBe(true)

  // Whoever has chosen a puzzle keeps it while other events have news.
  play.world.command(play.player, "lamps 4")
  const third = `${list}/scroll/view/content/2`
  await play.until("the third puzzle", () => !isShown(client, `${third}/lock`))
  client.realm.uiMgr.close("GoodsGetView")
  await play.run(1)
  tap(client, third)
  play.world.command(play.player, "event 2007 5")
  await play.until("other news", () => !!client.realm.ISN("ActivityDataCache").GetActivityInfo(2007))
  await play.run(1)
  expect(isShown(client, `${third}/imgSelect`)).toBe(true)

  // What was solved still pays after the festival's end, when the realm lists no puzzles any more.
  editionsOf(play.world)[5004]!.show = play.world.seconds()
  await play.until("the end", () => client.realm.ISN("ActivityDataCache").GetActivityInfo(5004)?.state === 3)
  client.realm.uiMgr.close("ActivitySakuraGameMainView")
  await play.run(1)
  client.realm.uiMgr.openView("ActivitySakuraGameMainView")
  await play.until("the second reward", () => isShown(client, claim))
  await play.run(0.5)
  tap(client, claim)
  await play.until("it", () => isShown(client, `${list}/prize/state/imgReceived`))
})
