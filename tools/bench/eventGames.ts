import type { Browser } from "playwright-core"
import { ActivityType } from "../../src/config/contract/activities"
import { World } from "../../world/World"
import { openBrowser } from "../browser"
import { buildOrExit } from "../build"
import { clientDir } from "../files"
import type { Figure } from "./Figure"
import { measureIn } from "./measureIn"

/** Measures the script time of a frame in the event games with the most moving objects. */
export async function benchEventGames(): Promise<Figure[]> {
  await buildOrExit({ minify: true })
  const world = await World.start({ clientDir })
  world.levers.tutorial = false
  const browser = await openBrowser()
  const figures = [
    { name: "mine, 20 pickaxes in the air: script of a frame (4 ms at most)", times: await mine(browser, world) },
    { name: "beads, a chain of 8: script of a frame (4 ms at most)", times: await beads(browser, world) },
  ]
  await browser.close()
  await world.stop()
  // The median ignores single frames that were disturbed by other processes.
  return figures.map(({ name, times }) => {
    const value = times.sort((a, b) => a - b)[Math.floor(times.length / 2)]!
    return { name, value, unit: "ms" }
  })
}

/** A mine full of pickaxes, with ore that is hard enough to keep them moving. */
async function mine(browser: Browser, world: World): Promise<number[]> {
  const player = world.addHero("miner")
  world.command(player, "event 70 7")
  world.command(player, "shaft 5")
  const shovel_list = Array.from({ length: 20 }, (_, i) => ({ level: 6, row: Math.floor(i / 5), column: i % 5 }))
  Object.assign(player.edition("mining", ActivityType.Mining).levels[5]!, { round: 23, gift: 0, shovel_list })
  return measureIn(browser, world, "miner", 120, () => {
    const game = "UIRoot/NormalView/ActivityMiningGameView/map/shaft/buttons/miningBtn"
    uiMgr.openView("ActivityMiningGameView", 5)
    return () => shared["engine/input"].tap(game)
  })
}

/** A chain of eight matches. All new beads are of the same kind, so that the chain continues. */
async function beads(browser: Browser, world: World): Promise<number[]> {
  world.command(world.addHero("beads"), "event 52 7")
  return measureIn(browser, world, "beads", 8 * 24 + 12, () => {
    uiMgr.openView("ActivityHalloweenGamePlayView", 5)
    return () => {
      const board = shared["engine/scene"].findInScene("UIRoot/NormalView/ActivityHalloweenGamePlayView/map/beads")!
      const { input } = shared["engine/input"]
      Math.random = () => 0.45
      // The second bead of the second row.
      const { x, y } = board.toWorld({ x: -178, y: 176 })
      input.touchStart(0, x, y)
      input.touchMove(0, x + 120, y)
      input.touchEnd(0, x + 120, y)
    }
  })
}
