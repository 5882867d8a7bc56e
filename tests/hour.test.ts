import { getHeapCodeStatistics, setFlagsFromString } from "node:v8"
import { runInNewContext } from "node:vm"
import { afterEach, expect, it } from "vitest"
import { enterAs, keepAwake } from "./harness/enter"
import { growTo } from "./harness/grow"
import { Play } from "./harness/Play"
import type { TestClient } from "./harness/TestClient"

/** Frame time in seconds. Large steps simulate an hour within seconds. */
const STEP = 1 / 15
/** The hero's level. */
const LEVEL = 60
/** The first part of the main chapter that a hero of this level can't win. */
const BOSS = 270

setFlagsFromString("--expose-gc")
const collectGarbage = runInNewContext("gc") as () => void

let play: Play
afterEach(() => play.stop())

/** Returns the largest numbers of nodes and listeners at full minutes, and the memory of the process after the last one. */
async function heldFor(minutes: number, { realm }: TestClient) {
  let nodes = 0
  let listeners = 0
  for (let minute = 0; minute < minutes; minute++) {
    await play.run(60, STEP)
    let count = 0
    realm.shared["engine/scene"].sceneRoot.visit(() => count++)
    nodes = Math.max(nodes, count)
    listeners = Math.max(listeners, realm.normalEvent.listenedEvents.length + realm.battleEvent.listenedEvents.length)
  }
  collectGarbage()
  // Code that is compiled later also uses memory. That isn't a leak.
  const { code_and_metadata_size: machineCode } = getHeapCodeStatistics()
  return { nodes, listeners, megabytes: (process.memoryUsage().heapUsed - machineCode) / 1e6 }
}

it("doesn't use more memory after an hour of fights than after a few minutes", async () => {
  play = await Play.start()
  // Chat messages are kept up to a limit.
  play.sendBotsOffline()
  const hero = play.world.addHero("anna")
  growTo(hero, LEVEL, 5)
  hero.data("mainChapter").part = BOSS
  const client = await enterAs(play, "anna")
  keepAwake(client)
  // The hero loses against the boss. Then the fight on the road before it never ends.
  await play.run(600, STEP)
  const early = await heldFor(10, client)
  await play.run(1800, STEP)
  const late = await heldFor(10, client)
  expect(late.nodes - early.nodes).toBeLessThan(20)
  expect(late.listeners).toBe(early.listeners)
  expect(late.megabytes - early.megabytes).toBeLessThan(1.5)
}, 180_000)
