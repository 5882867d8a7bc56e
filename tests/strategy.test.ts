import { afterEach, expect, it } from "vitest"
import { planOrder } from "../src/game/activity/strategy/plans"
import { enterAs } from "./harness/enter"
import { Play } from "./harness/Play"
import { isShown, tap, view } from "./harness/screen"
import type { TestClient } from "./harness/TestClient"

it("lists the next plan first, then later ones, then those that are won, up to the first of a later day", () => {
  const rows = [1, 1, 2, 3, 4, 3].map((level, i) => ({ id: i + 1, level }))
  expect(planOrder(rows, 2, 3).map(({ id }) => id)).toEqual([2, 3, 4, 1])
  expect(planOrder(rows, 7, 9).map(({ id }) => id)).toEqual([1, 2, 3, 4, 5, 6])
})

let play: Play
let client: TestClient
afterEach(() => play?.stop())

const shown = async (path: string) => {
  await play.until(path, () => isShown(client, path))
  await play.run(0.5)
}
const hub = view("ActivityStrategyView")
const plans = view("ActivityStrategyDungeonView")
const go = `${plans}/scroll/view/content/0/plan/btnGo`

it("wins plans with a hero of the event's own, loses those that it isn't built for, and pays", async () => {
  play = await Play.start()
  client = await enterAs(play, "anna")
  const { player } = play
  play.world.command(player, "event 40 7")
  const icon = `${view("MainView")}/iconRoot/icon40`
  await shown(icon)
  tap(client, icon)
  await shown(hub)
  tap(client, `${hub}/btnDungeon`)
  await shown(go)
  tap(client, go)
  const win = view("ActivityStrategyRewardView")
  await play.until("the win", () => isShown(client, win), 120)
  await play.run(0.5)
  tap(client, `${win}/btnOk`)
  await shown(go)
  expect(player.saved.goods[1039]).toBe(10)

  // On the last day a newcomer finds the sixth plan, without having built anything.
  play.world.command(player, "plans 4")
  await play.run(1)
  client.realm.uiMgr.closeAllView(["MainView", "BattleHubView", "ActivityStrategyView"])
  await play.run(1)
  tap(client, `${hub}/btnDungeon`)
  await shown(go)
  tap(client, go)
  await play.until("the fight", () => client.realm.battleMain.data.chapterType === 16)
  await play.until("the loss", () => isShown(client, plans), 150)
  await play.run(0.5)
  expect(player.data("dungeon").records[16]!.best).toBe(6)

  client.realm.uiMgr.close("ActivityStrategyDungeonView")
  await play.run(0.5)
  tap(client, `${hub}/btnMilestone`)
  const step = `${view("ActivityStrategyMilestoneView")}/scroll/view/content/0`
  await shown(`${step}/btnGet`)
  tap(client, `${step}/btnGet`)
  await play.until("the next milestone", () => player.data("strategy").step === 2)
  expect(client.errors.filter(text => /error/i.test(text))).toEqual([])
})
