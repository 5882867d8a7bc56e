/*
 * Starts a world and a browser, lets measureIn time the script work of 600 frames, and reports
 * their median. The callback it passes switches the main view, and the function this returns adds
 * the walkers during the first measured frame, so that frame's time includes adding them.
 */
import { prepare } from "../../src/game/people/guild/samples"
import { World } from "../../world/World"
import { openBrowser } from "../browser"
import { buildOrExit } from "../build"
import { clientDir } from "../files"
import type { Figure } from "./Figure"
import { measureIn } from "./measureIn"

const FRAMES = 600

/** Measures the script time of a frame on the guild's grounds with sixty walking members. */
export async function benchGrounds(): Promise<Figure[]> {
  await buildOrExit({ minify: true })
  const world = await World.start({ clientDir })
  world.levers.set({ tutorial: false, offers: false })
  prepare(world.addHero("gardener"))
  const browser = await openBrowser()
  const times = await measureIn(browser, world, "gardener", FRAMES, () => {
    uiMgr.getView("MainView")!.setIndex(6)
    return () => {
      const { grounds } = ISN("GuildDataCache")
      const own = ISN("RoleDataCache").GetRoleId()
      const [sample] = grounds.roleMap.values()
      // Spreads points from -450 to 449 on both axes without randomness, so that runs are
      // comparable: at(10) has x = 970 % 900 - 450 = -380 and y = 610 - 450 = 160.
      const at = (i: number) => ({ x: ((i * 97) % 900) - 450, y: ((i * 61) % 900) - 450 })
      for (let i = 0; i < 60; i++) {
        // The path ends at its first point, which is also where the member arrives.
        const pos_list = [at(i), at(i + 7), at(i + 23), at(i + 31), at(i)]
        const role = { ...sample!, role_id: 900_000 + i, pos_list: [pos_list[0]!] }
        // 1: a member arrives. 3: a member walks.
        grounds.applyUpdate(1, role, [pos_list[0]!], own)
        grounds.applyUpdate(3, role, pos_list, own)
      }
    }
  })
  await browser.close()
  await world.stop()
  const value = times.sort((a, b) => a - b)[times.length >> 1]!
  return [{ name: "grounds with 60 walking members: script of a frame (4 ms at most)", value, unit: "ms" }]
}
