import { afterEach, beforeEach } from "vitest"
import type { ViewName } from "../../src/ui/view/enterViews"
import { amountOf } from "../../world/economy"
import type { Player } from "../../world/Player"
import { enterAs } from "./enter"
import { Play } from "./Play"
import { isShown, tap, view } from "./screen"
import type { TestClient } from "./TestClient"

/** The world of the running test. */
export let play: Play
/** The client in it, and the hero whom it plays. */
export let client: TestClient
export let player: Player

/** Begins each test of a file with a new world and a hero in the running game, who may bring goods along. */
export function enterEachTest(name = "anna", goods?: Record<number, number>): void {
  beforeEach(async () => {
    play = await Play.start()
    if (goods) Object.assign(play.world.addHero(name).saved.goods, goods)
    client = await enterAs(play, name)
    player = play.player
  })
  afterEach(() => play.stop())
}

/** The hero comes back on a new device, once the client before has been closed. */
export async function logInAgain(): Promise<void> {
  client = await enterAs(play, player.saved.uid)
}

/** Waits until a view is open and at rest, and tells where it stands in the scene. */
export async function opened(name: ViewName): Promise<string> {
  await play.until(name, () => isShown(client, view(name)))
  await play.run(0.5)
  return view(name)
}

/** Taps something as soon as it is there and at rest. */
export async function press(path: string, who = client): Promise<void> {
  await play.until(path, () => isShown(who, path))
  await play.run(0.5)
  tap(who, path)
  await play.run(0.2)
}

export async function close(...names: ViewName[]): Promise<void> {
  for (const name of names) client.realm.uiMgr.close(name)
  await play.run(0.5)
}

/** How much of something the hero has. */
export function owned(gtid: number): number {
  return amountOf(player, gtid)
}
