import { afterEach, beforeEach } from "vitest"
import type { ViewArgs, ViewName } from "../../src/ui/view/enterViews"
import { amountOf } from "../../world/economy"
import type { Player } from "../../world/Player"
import { enterAs } from "./enter"
import { Play } from "./Play"
import { isShown, tap, view } from "./screen"
import type { TestClient } from "./TestClient"

/** The world of the running test. */
export let play: Play
/** The client of the running test, and its hero. */
export let client: TestClient
export let player: Player

/** Starts a new world and logs a hero in before each test of a file. `goods` are the hero's amounts by id. */
export function enterEachTest(name = "anna", goods?: Record<number, number>): void {
  beforeEach(async () => {
    play = await Play.start()
    if (goods) Object.assign(play.world.addHero(name).saved.goods, goods)
    client = await enterAs(play, name)
    player = play.player
  })
  afterEach(() => play.stop())
}

/** Logs the hero in with a new client. Close the previous one first. */
export async function logInAgain(): Promise<void> {
  client = await enterAs(play, player.saved.uid)
}

/** Opens a view and waits until its animation has ended. Returns the view's path in the scene. */
export async function open<K extends ViewName>(name: K, ...args: ViewArgs<K>): Promise<string> {
  client.realm.uiMgr.openView(name, ...args)
  return opened(name)
}

/** Waits until a view is open and its animation has ended. Returns the view's path in the scene. */
export async function opened(name: ViewName): Promise<string> {
  await play.until(name, () => isShown(client, view(name)))
  await play.run(0.5)
  return view(name)
}

/** Waits until a node is shown and its animation has ended, then taps it. */
export async function press(path: string, on = client): Promise<void> {
  await play.until(path, () => isShown(on, path))
  await play.run(0.5)
  tap(on, path)
  await play.run(0.2)
}

export async function close(...names: ViewName[]): Promise<void> {
  for (const name of names) client.realm.uiMgr.close(name)
  await play.run(0.5)
}

/** Returns the amount of an item that the hero owns. */
export function owned(gtid: number): number {
  return amountOf(player, gtid)
}

/** Returns the amount of an item in the client's bag. */
export function inBag(gtid: number): number {
  return client.realm.ISN("BagModel").getGoodsCountByGoodsGtid(gtid)
}

/** Returns the number of a red dot. 0 hides it. */
export function redDot(path: string): number {
  return client.realm.ISN("RedPointMgr").getRedNum(path)
}

/** Collects the texts of tips from now on, instead of showing them. */
export function collectTips(on = client): string[] {
  const tips: string[] = []
  on.realm.ISN("MessageView").showFlyTip = text => void tips.push(text)
  return tips
}
