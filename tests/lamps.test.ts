import { afterEach, expect, it } from "vitest"
import { levels, solutions } from "../content/sakura/levels"
import { enterAs } from "./harness/enter"
import { Play } from "./harness/Play"
import { isShown, nodeAt, tap, textOf, view } from "./harness/screen"

let play: Play
afterEach(() => play?.stop())

const list = view("ActivitySakuraGameMainView")
const game = view("ActivitySakuraGameView")

it("leads light to every lamp, opens the next puzzle and pays for this one", async () => {
  play = await Play.start()
  const client = await enterAs(play, "anna")
  play.world.command(play.player, "event 5004 7")
  await play.run(2)
  client.realm.uiMgr.openView("ActivitySakuraGameMainView")
  await play.until("the guide", () => isShown(client, view("ActivitySakuraGameGuideView")))
  await play.run(0.5)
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
  expect(play.player.data("lamps").stars).toEqual({ 1: 1 })
  // It opens tomorrow.
  tap(client, `${list}/scroll/view/content/1`)
  expect(textOf(client, `${list}/scroll/view/content/1/txtChapter`)).toBe("2")
  expect(isShown(client, `${list}/scroll/view/content/1/lock`)).toBe(true)
})
