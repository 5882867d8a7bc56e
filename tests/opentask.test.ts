/*
 * Follows the dots of the event for new realms from the main screen into its window and back. The
 * count on the icon starts at 1 for the free pack, rises to 2 with a finished task and has to be 0
 * once both are claimed.
 */
import { expect, it } from "vitest"
import { client, close, enterEachTest, play, player } from "./harness/game"
import { isShown, tap, textOf, view } from "./harness/screen"

enterEachTest()

it("rewards a finished task and gives the free pack of a new realm's event", async () => {
  await play.run(1)
  const RedPointMgr = client.realm.ISN("RedPointMgr")
  // The free pack can be claimed from the start.
  expect(RedPointMgr.getRedNum("MainIcon/1")).toBe(1)
  // Reaching level 10 finishes a task, which adds its own dot to that of the pack.
  player.world.command(player, "level 10")
  await play.until("the task", () => RedPointMgr.getRedNum("MainIcon/1") === 2)
  tap(client, `${view("MainView")}/iconRoot/icon1`)
  const window = view("ActivityOpenTaskView")
  await play.until("the tasks", () => isShown(client, `${window}/pages/page0/scroll/view/content/0/btnGet`))
  await play.run(0.5)
  const diamonds = () => player.saved.goods[2] ?? 0
  const before = diamonds()
  tap(client, `${window}/pages/page0/scroll/view/content/0/btnGet`)
  const rewards = view("GoodsGetView")
  await play.until("the reward", () => isShown(client, rewards))
  expect(diamonds()).toBe(before + 50)
  await close("GoodsGetView")
  // Only the dot of the tasks goes here. The other tab keeps its dot until the pack is claimed.
  expect(isShown(client, `${window}/tabs/tab0/red`)).toBe(false)
  tap(client, `${window}/tabs/tab1`)
  await play.run(0.5)
  tap(client, `${window}/pages/page1/scroll/view/content/0/pack/btnBuy`)
  await play.until("the reward of the pack", () => isShown(client, rewards))
  await play.run(0.2)
  // The claimed pack keeps its place, and has a mark instead of its button.
  const pack = `${window}/pages/page1/scroll/view/content/0/pack`
  expect([textOf(client, `${pack}/txtOpens`), isShown(client, `${pack}/btnBuy`)]).toEqual(["Claimed", false])
  expect(isShown(client, `${window}/tabs/tab1/red`)).toBe(false)
  expect(RedPointMgr.getRedNum("MainIcon/1")).toBe(0)
})
