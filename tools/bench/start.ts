import { World } from "../../world/World"
import { openBrowser } from "../browser"
import { buildOrExit } from "../build"
import { clientDir } from "../files"
import { openGame } from "../gamePage"
import type { Figure } from "./Figure"

/** Measures a new player's compressed download up to the login screen. */
export async function benchStart(): Promise<Figure[]> {
  await buildOrExit({ minify: true })
  const world = await World.start({ clientDir })
  const browser = await openBrowser()
  const page = await openGame(browser, world.address)
  const files = await page.evaluate(() =>
    [...performance.getEntriesByType("navigation"), ...performance.getEntriesByType("resource")].map(entry => ({
      name: entry.name,
      bytes: (entry as PerformanceResourceTiming).transferSize,
    })),
  )
  await browser.close()
  await world.stop()
  // Leaves out files that are loaded while the login screen is open.
  const before = files.filter(({ name }) => !/\/(laterArt|screens|laterDatas)\./.test(name))
  const bytes = before.reduce((sum, file) => sum + file.bytes, 0)
  return [{ name: "download before the login", value: bytes / 1024, unit: "KB", limit: 900 }]
}
